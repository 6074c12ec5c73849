#pragma once

#include "engine/framework/game/AbstractCanvasController.h"

namespace Engine {

struct LoadingArgs : Args {
    explicit LoadingArgs(bool isIntro) : IsIntro(isIntro) {}
    bool IsIntro;  // the variant of the game's start
};

// What the game manager asks of the loading screen; the game brings the screen itself.
class AbstractLoadingController : public AbstractCanvasController {
public:
    using AbstractCanvasController::AbstractCanvasController;

    virtual void UpdateProgress(float progress) = 0;  // never moves back
    virtual void ForceToTop() = 0;
    // Stays for `delay` seconds, then fades out.
    virtual void FadeOut(float delay, float fadeTime, Callback onFadeStarted, Callback onComplete) = 0;
};

}  // namespace Engine
