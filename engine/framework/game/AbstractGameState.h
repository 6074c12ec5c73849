#pragma once

#include "framework/game/AbstractController.h"
#include "framework/game/AbstractGameManager.h"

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

    virtual void OnLoadingScreenFadeStarted() {}
    virtual void OnLoadingScreenFadeComplete() {}
};

}  // namespace Engine
