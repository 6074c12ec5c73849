#pragma once

#include "engine/framework/game/AbstractController.h"
#include "engine/framework/game/AbstractGameManager.h"

namespace Engine {

// The root of everything on screen at one time. Exactly one is current; the game manager switches to the next on request.
class AbstractGameState : public AbstractController {
public:
    using AbstractController::AbstractController;

    float LoadingScreenDelay = 0;         // seconds that the loading screen stays after this state has become active
    float LoadingScreenFadeTime = 0.25f;  // seconds that it then takes to fade out

    template <class T>
    void SetNextState(Data args = {}) {
        gameManager.SetNextState<T>(std::move(args));
    }

    // Gives back the memory that only loading needed, when the loading screen has gone. A state that holds all that it will need may let
    // go of unused assets, too.
    virtual void ReleaseLeftovers();

    virtual void OnLoadingScreenFadeStarted() {}
    virtual void OnLoadingScreenFadeComplete() {}
};

// The state registered under this name; without a name, the first one. An unknown name is an error.
ControllerType GameStateNamed(const std::string& name);
bool HasGameState(const std::string& name);
bool RegisterGameState(ControllerType type);

}  // namespace Engine

// Lets a scene name this state as the game's first one. Stands in its source file.
#define REGISTER_GAME_STATE(Class) \
    [[maybe_unused]] static const bool registered##Class = ::Engine::RegisterGameState(::Engine::ControllerType::Of<Class>());
