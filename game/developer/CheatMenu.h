/*
 * Declares a menu for testers and the concealed way into it. The accessor's component counts the
 * presses and knows nothing of the menu; its controller listens for the event and switches to the
 * state that shows the menu. Both screens can thus change without touching each other.
 */
#pragma once

#include "engine/framework/game/ScreenState.h"
#include "game/developer/AbstractDebugMenuController.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID CheatMenuAccessorCanvas = "Prefabs/UI/Canvas/CheatMenuAccessorCanvas";
}

namespace Game {

// A short menu for testers.
class CheatMenuCanvasController : public AbstractDebugMenuController {
public:
    using AbstractDebugMenuController::AbstractDebugMenuController;

protected:
    void SetupUI() override;
    // Replaces the base's exit handling, which would only close the menu.
    void ActivateUI() override;
};

class CheatMenuState : public Engine::ScreenState<CheatMenuCanvasController> {
public:
    using ScreenState::ScreenState;
};

// Invisible buttons: pressed in their order, they open the cheat menu.
class CheatMenuAccessorCanvasElements : public Platform::Component {
public:
    // The order in this list is the order in which they must be pressed.
    std::vector<Platform::Ref<Platform::Button>> buttons;
    int currentIndex = 0;  // of the button that is due
    // Raised on the press that brings currentIndex up to the number of buttons.
    Platform::Event<> OnCheatSequenceActivated;

    void OnStart() override;

    COMPONENT(CheatMenuAccessorCanvasElements, Platform::Component, buttons)

private:
    void PressedButton(int index);
};

class CheatMenuAccessorCanvasController : public Engine::Screen<CheatMenuAccessorCanvasElements> {
public:
    CheatMenuAccessorCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::CheatMenuAccessorCanvas) {}

private:
    void SetupUI() override;
    // Serves one time: it takes itself off the event before it changes the state.
    void OpenMenu();
};

}  // namespace Game
