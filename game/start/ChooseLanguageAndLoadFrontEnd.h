#pragma once

#include <string>
#include <vector>

#include "game/start/DatabaseTransfer.h"
#include "platform/scene/Object.h"

namespace Game {

// One language that is offered.
struct SelectableLanguages {
    std::string languageNameId;      // one of the five names below
    std::string languageId;          // as the device calls it: "cy"
    std::string languageNativeName;  // on its button
    BOOST_DESCRIBE_CLASS(SelectableLanguages, (), (languageNameId, languageId, languageNativeName), (), ())
};

// The first screen: the player picks a language while the texts are read. Both done, the game goes on.
class ChooseLanguageAndLoadFrontEnd : public DatabaseTransfer {
public:
    static constexpr const char* ENGLISH_NAME = "English";
    static constexpr const char* WELSH_NAME = "Welsh";
    static constexpr const char* SERBIAN_NAME = "Serbian";
    static constexpr const char* ALBANIAN_NAME = "Albanian";
    static constexpr const char* BRAZILIAN_NAME = "Brazilian_Portuguese";

    Platform::Ref<Platform::Object> languageButtonContainer;  // hidden until the buttons are there
    Platform::Ref<Platform::Object> languageButton;           // what each of them is copied from: a button with a label
    std::vector<SelectableLanguages> languages;

    void ChooseLanguage(const std::string& language);

    void OnStart() override;

    COMPONENT(ChooseLanguageAndLoadFrontEnd, DatabaseTransfer, languageButtonContainer, languageButton, languages)

protected:
    void OnDatabaseTransferComplete() override;

private:
    void PopulateLanguageSelections();
    void LoadFrontEnd();

    bool isLanguageSelected = false;
    bool isDBTransferComplete = false;
};

}  // namespace Game
