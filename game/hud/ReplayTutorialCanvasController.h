#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID ReplayTutorialCanvas = "Prefabs/UI/Canvas/ReplayTutorialCanvas";
}

namespace Game {

class ReplayTutorialCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> acceptButton, declineButton;
    COMPONENT(ReplayTutorialCanvasElements, Platform::Component, acceptButton, declineButton)
};

// Would the player like to be shown round once more?
class ReplayTutorialCanvasController : public Engine::Screen<ReplayTutorialCanvasElements> {
public:
    ReplayTutorialCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::ReplayTutorialCanvas) {}

private:
    void ActivateUI() override;
    void RestartTutorial();
};

}  // namespace Game
