#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Canvas.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID DimmerCanvas = "Prefabs/UI/Canvas/DimmerCanvas";
}

namespace Game {

// Darkens what lies beneath, and takes its touches.
class DimmerCanvasController : public Engine::Screen<Platform::Canvas> {
public:
    DimmerCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::DimmerCanvas) {}
};

}  // namespace Game
