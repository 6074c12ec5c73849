#pragma once

#include "game/quiz/MissionPromptCanvasController.h"

namespace Game {

// The card with a question about the open story. It lies on a panel of the scene, the object that it is initialised with, and whoever owns
// it takes that out of view before it closes.
class PromptCanvasController : public MissionPromptCanvasController {
public:
    PromptCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<Callback> OnCloseRequested;  // calls what it is given once the card is out of view
    Platform::Event<> OnPromptClosed;

    std::string CurrentPromptID() const { return args ? args->PromptDefinition->ID : std::string(); }
    void ResetPromptId() { args = nullptr; }
    void ClosePrompt();

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;

private:
    void SetupUI() override;
    void ActivateUI() override;
    void HandlePromptClosed();

    Platform::Ref<Platform::Object> promptContainerTransform;
};

}  // namespace Game
