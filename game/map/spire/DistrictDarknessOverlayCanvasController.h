#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/render/Camera.h"
#include "platform/screen/OpacityGroup.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID DarknessOverlayCanvas = "Prefabs/UI/Canvas/DarknessOverlayCanvas";
}

namespace Game {

// Lies over the district, as dark as the spire has become.
class DistrictDarknessOverlayCanvasController : public Engine::Screen<Platform::OpacityGroup> {
public:
    DistrictDarknessOverlayCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::DarknessOverlayCanvas) {}

    // It lies over all that the camera sees, but for what is nearer than this: names, and what people say.
    static constexpr float DISTANCE_FROM_CAMERA = 6;
    void Cover(const Platform::Camera& camera);
    void IncreaseLight(float duration);  // all light is back after so many seconds

private:
    void SetupUI() override;
};

}  // namespace Game
