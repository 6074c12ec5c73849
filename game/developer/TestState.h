/*
 * Opens an otherwise empty canvas as a state of its own: the state adds no code, and its
 * controller only hands the base screen the asset to load.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/framework/game/ScreenState.h"
#include "platform/screen/Canvas.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID TestScreen = "Prefabs/UI/Canvas/TestCanvas";
}

namespace Game {

// A bare screen, to try something on.
class TestController : public Engine::Screen<Platform::Canvas> {
public:
    // The canvas is fixed here, so whoever makes the controller passes only the manager and the
    // parent.
    TestController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::TestScreen) {}
};

class TestState : public Engine::ScreenState<TestController> {
public:
    using ScreenState::ScreenState;
};

}  // namespace Game
