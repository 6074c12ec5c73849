#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Image.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID CameraFeedbackCanvas = "Prefabs/UI/Canvas/CameraFeedbackCanvas";
}

namespace Game {

class CameraFeedbackCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> top, bottom, left, right;
    COMPONENT(CameraFeedbackCanvasElements, Platform::Component, top, bottom, left, right)
};

// An edge of the screen glows when the player pushes the view against it.
class CameraFeedbackCanvasController : public Engine::Screen<CameraFeedbackCanvasElements> {
public:
    CameraFeedbackCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::CameraFeedbackCanvas) {}

    void GameUpdate(float dt) override;

private:
    struct Side {
        std::string ScopeKey;  // under which DistrictCameraController tells how hard it is pushed
        Platform::Ref<Platform::Image> Glow;
        float FadeoutTimeRemaining = 0;
    };

    void SetupUI() override;
    void UpdateSide(Side& side, float dt);

    std::vector<Side> sides;
};

}  // namespace Game
