#pragma once

#include <functional>

#include "engine/framework/game/Screen.h"
#include "game/tutorial/ComponentGrabber.h"
#include "game/ui/OnboardingContinueButton.h"
#include "platform/screen/Canvas.h"

namespace Game {

// On the root of a hint that is to be read before its button goes on.
class TutorialScreenContinue : public OnboardingContinueButton {
public:
    COMPONENT(TutorialScreenContinue, OnboardingContinueButton)
};

struct TutorialHandCanvasControllerArgs : Engine::Args {
    TutorialHandCanvasControllerArgs(int phase, std::string trigger, std::function<void()> onFinishCallback = {},
                                     std::shared_ptr<AbstractComponentGrabber> target = {})
        : Phase(phase), Trigger(std::move(trigger)), OnFinishCallback(std::move(onFinishCallback)), Target(std::move(target)) {}
    int Phase;                                         // 3 to 10: each has a canvas of its own
    std::string Trigger;                               // of the hand's animation
    std::function<void()> OnFinishCallback;            // what the continue button does
    std::shared_ptr<AbstractComponentGrabber> Target;  // what the hand points at; none: its place on the canvas
};

// A hand that shows what to press, or a hint with a button of its own.
class TutorialHandCanvasController : public Engine::Screen<Platform::Canvas, TutorialHandCanvasControllerArgs> {
public:
    TutorialHandCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent) : Screen(gameManager, parent, {}) {}

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameLateUpdate(float dt) override;

private:
    void SetupUI() override;
    void ActivateUI() override;
    void Point();

    Platform::Ref<Platform::Object> hand, place;  // where it points; a hint has one
};

}  // namespace Game
