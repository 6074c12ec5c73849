#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/players/creation/AvatarSelection.h"

namespace Game {

class CharacterButton;
class CreateAvatarCanvasElements;
class CreateAvatarWorldElements;

// "Who would you like to be?": a new player picks one of the ready-made characters, and turns it with a finger.
class CreateAvatarCanvasController : public Engine::AbstractCanvasController {
public:
    static constexpr Engine::NamedEvent<AvatarSelection> AVATAR_SELECTED_EVENT{"AvatarSelected"};
    static constexpr Engine::NamedEvent PARENTS_CLICKED_EVENT{"ParentPageButtonClicked"};

    CreateAvatarCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

private:
    void SetupUI();
    void TakePortraits();
    void AddListeners();
    void ActivateUI();
    void ResetButtons();
    void HandleCharacterChosen(CharacterButton* button);
    void HandleNextButtonClicked();
    void HandleLoginButtonClicked();

    Platform::Ref<CreateAvatarCanvasElements> elements;
    Platform::Ref<CreateAvatarWorldElements> world;
    Platform::Ref<CharacterButton> chosenCharacter;
};

}  // namespace Game
