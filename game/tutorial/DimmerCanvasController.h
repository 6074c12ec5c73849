#pragma once

#include "engine/framework/game/Screen.h"
#include "game/ui/UICanvasNames.h"
#include "platform/screen/Canvas.h"

namespace Game {

// Darkens what lies beneath, and takes its touches.
class DimmerCanvasController : public Engine::Screen<Platform::Canvas> {
public:
    DimmerCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::DimmerCanvas) {}
};

}  // namespace Game
