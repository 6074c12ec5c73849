#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "platform/screen/Button.h"

namespace Game {

class RecoveryCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> BackButton, ParentsButton;
    COMPONENT(RecoveryCanvasElements, Platform::Component, BackButton, ParentsButton)
};

// For who has forgotten name or password: a parent can look it up on the parents' page.
class RecoveryCanvasController : public Engine::AbstractCanvasController {
public:
    RecoveryCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    Platform::Event<> ShowParentPage;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void SetupUI();
    void FadeIn();
    void HandleBack();
    void HandleParents();
};

}  // namespace Game
