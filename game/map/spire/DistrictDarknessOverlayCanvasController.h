#pragma once

#include "engine/framework/game/Screen.h"
#include "game/ui/UICanvasNames.h"
#include "platform/screen/OpacityGroup.h"

namespace Game {

// Lies over the district, as dark as the spire has become.
class DistrictDarknessOverlayCanvasController : public Engine::Screen<Platform::OpacityGroup> {
public:
    DistrictDarknessOverlayCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::DarknessOverlayCanvas) {}

    void IncreaseLight(float duration);  // all light is back after so many seconds

private:
    void SetupUI() override;
};

}  // namespace Game
