#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/dialogs/DialogCanvases.h"
#include "platform/screen/Canvas.h"

namespace Engine {

struct FadeCanvasControllerArgs : Args {
    explicit FadeCanvasControllerArgs(float duration = 1, Platform::Color color = {0, 0, 0, 0}) : Duration(duration), FadeColor(color) {}
    float Duration;             // seconds of each fade
    Platform::Color FadeColor;  // for the caller; the canvas has its own
};

// Covers the screen on request, so that what lies under it can change.
class FadeCanvasController : public Screen<Platform::Canvas, FadeCanvasControllerArgs> {
public:
    FadeCanvasController(AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, DialogCanvases::FadeCanvas) {}

    void FadeIn(Callback onComplete = {}) { Fade(0, 1).Play(std::move(onComplete)); }
    void FadeOut(Callback onComplete = {}) { Fade(1, 0).Play(std::move(onComplete)); }

    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;

private:
    AnimationSequence& Fade(float from, float to);
};

// A white screen that waits, then fades away by itself.
class WhiteCanvasController : public AbstractCanvasController {
public:
    struct WhiteCanvasArgs : Args {
        float Delay = 1;     // seconds
        float FadeTime = 2;  // seconds
    };

    WhiteCanvasController(AbstractGameManager& gameManager, AbstractController* parent) : AbstractCanvasController(gameManager, parent) {}

    Platform::Event<> OnFadeStarted;

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;

private:
    void GetArgs(const Data& data);
    void StartFade();
    void NotifyFadeStarted() { OnFadeStarted.Raise(); }

    std::shared_ptr<WhiteCanvasArgs> args;
};

}  // namespace Engine
