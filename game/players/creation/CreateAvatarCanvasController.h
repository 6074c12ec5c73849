#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/services/audio/AudioDefines.h"
#include "game/players/creation/AvatarSelection.h"
#include "game/players/creation/CreateAvatarElements.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID SelectAvatarCanvas = "Prefabs/UI/Canvas/CreateAvatarCanvas";
}

namespace Game {

// "Who would you like to be?": a new player picks one of the ready-made characters, and turns it with a finger.
class CreateAvatarCanvasController : public Engine::Screen<CreateAvatarCanvasElements> {
public:
    static constexpr Engine::NamedEvent<AvatarSelection> AVATAR_SELECTED_EVENT{"AvatarSelected"};
    static constexpr Engine::NamedEvent PARENTS_CLICKED_EVENT{"ParentPageButtonClicked"};

    CreateAvatarCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::SelectAvatarCanvas, {Engine::AudioDefines::Music::OlvaneTheme}) {}

    // What the chosen character wears.
    const Engine::ClothingItemConfigModel& ActiveBody() const { return chosenCharacter->bodyConfig; }
    const Engine::ClothingItemConfigModel& ActiveClothes() const { return chosenCharacter->clothesConfig; }
    const Engine::ClothingItemConfigModel& ActiveHead() const { return chosenCharacter->headConfig; }
    const Engine::ClothingItemConfigModel& ActiveHair() const { return chosenCharacter->hairConfig; }

    void SetChosenCharacter(CharacterButton* button) { chosenCharacter = button; }
    void PlayMusic();  // in place of the birds, if somebody wants it

    void Deactivate() override;

private:
    void SetupUI() override;
    void ActivateUI() override;
    void TakePortraits();
    void ResetButtons();
    void HandleCharacterChosen(CharacterButton* button);
    void HandleNextButtonClicked();
    void HandleLoginButtonClicked();

    Platform::Ref<CreateAvatarWorldElements> world;
    Platform::Ref<CharacterButton> chosenCharacter;
};

}  // namespace Game
