#include "game/start/ChooseLanguageAndLoadFrontEnd.h"

#include <array>

#include "engine/services/localisation/Localisation.h"
#include "platform/core/Device.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Button.h"
#include "platform/screen/Text.h"

namespace Game {
namespace {

using Engine::Language;
using Choice = ChooseLanguageAndLoadFrontEnd;

constexpr std::array<std::pair<std::string_view, Language>, 5> LANGUAGES = {{{Choice::ENGLISH_NAME, Language::English},
                                                                             {Choice::WELSH_NAME, Language::Welsh},
                                                                             {Choice::SERBIAN_NAME, Language::Serbian},
                                                                             {Choice::ALBANIAN_NAME, Language::Albanian},
                                                                             {Choice::BRAZILIAN_NAME, Language::BrazilianPortuguese}}};

}  // namespace

REGISTER_COMPONENT(ChooseLanguageAndLoadFrontEnd)

void ChooseLanguageAndLoadFrontEnd::OnStart() {
    DatabaseTransfer::OnStart();
    PopulateLanguageSelections();
}

void ChooseLanguageAndLoadFrontEnd::PopulateLanguageSelections() {
    languageButtonContainer->SetActive(true);
    for (const SelectableLanguages& language : languages) {
        Platform::Object& button = languageButton->Clone(languageButtonContainer.Get());
        button.Name = language.languageNameId;
        auto* label = button.GetBelow<Platform::Text>();
        label->text = language.languageNativeName;
        if (language.languageId == Platform::Device::Get().Language) label->style = Platform::FontStyle::Bold;
        button.Get<Platform::Button>()->Clicked += Platform::Bind(this, [this, id = language.languageNameId] { ChooseLanguage(id); });
        button.SetActive(true);
    }
}

void ChooseLanguageAndLoadFrontEnd::ChooseLanguage(const std::string& language) {
    if (std::exchange(isLanguageSelected, true)) return;
    for (const auto& [name, value] : LANGUAGES)
        if (name == language) Engine::Localisation::Get().SetLanguage(value);
    LoadFrontEnd();
}

void ChooseLanguageAndLoadFrontEnd::OnDatabaseTransferComplete() {
    isDBTransferComplete = true;
    LoadFrontEnd();
}

void ChooseLanguageAndLoadFrontEnd::LoadFrontEnd() {
    if (isLanguageSelected && isDBTransferComplete) Platform::Scenes::Get().Load("frontend");
}

}  // namespace Game
