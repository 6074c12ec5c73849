/*
 * Shows a button for each offered language while the base class copies and reads the texts, then
 * loads the front end. The choice and the transfer may end in either order: each sets its flag and
 * calls LoadFrontEnd, which does nothing until both are set. The choice is stored, so that its
 * button is bold at the next start.
 */
#include "game/start/ChooseLanguageAndLoadFrontEnd.h"

#include <algorithm>
#include <array>

#include "engine/services/localisation/Localisation.h"
#include "platform/core/Device.h"
#include "platform/core/Guard.h"
#include "platform/core/Preferences.h"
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

constexpr const char* LAST_LANGUAGE = "Language";  // among the preferences
constexpr int NONE = -1;

// The name must match exactly, case included; an unknown one gives null. The pointer leads into
// the constant table, so it stays valid.
const Language* Find(std::string_view name) {
    const auto found = std::ranges::find(LANGUAGES, name, &std::pair<std::string_view, Language>::first);
    return found == LANGUAGES.end() ? nullptr : &found->second;
}

// The language chosen last; before the first choice, the device's.
bool IsLikely(const SelectableLanguages& language) {
    const int last = Platform::Preferences::Single::Get().Get(LAST_LANGUAGE, NONE);
    if (last == NONE) return language.languageId == Platform::Device::Get().Language;
    const Language* offered = Find(language.languageNameId);
    // The stored number is the enum's value: if Language were renumbered, an old choice would mean
    // another language.
    return offered && static_cast<int>(*offered) == last;
}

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
        if (IsLikely(language)) label->style = Platform::FontStyle::Bold;
        // The id is copied into the handler, so that a later tap does not depend on the loop's
        // variable.
        button.Get<Platform::Button>()->Clicked += Platform::Bind(this, [this, id = language.languageNameId] { ChooseLanguage(id); });
        button.SetActive(true);
    }
}

void ChooseLanguageAndLoadFrontEnd::ChooseLanguage(const std::string& language) {
    // The exchange sets the flag and returns its former value: the first tap gets false and goes
    // on, a second gets true and stops here.
    if (std::exchange(isLanguageSelected, true)) return;
    // With an unknown name the language is left as it is, but the game still goes on.
    if (const Language* chosen = Find(language)) {
        Engine::Localisation::Get().SetLanguage(*chosen);
        Platform::Guard("the language chosen last",
                        [&] { Platform::Preferences::Single::Get().Set(LAST_LANGUAGE, static_cast<int>(*chosen)); });
    }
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
