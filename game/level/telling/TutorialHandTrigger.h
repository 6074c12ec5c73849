#pragma once

#include "platform/scene/ComponentType.h"

namespace Platform {
class Animator;
}

namespace Game {

class FadingCanvas;

// A place where a hand shows what to touch, for a player who hasn't gone on by then. It goes when the player leaves the sensors on this
// object or below.
class TutorialHandTrigger : public Platform::Component {
public:
    enum class TutorialHandState { Tap = 0, Hold = 1 };
    BOOST_DESCRIBE_NESTED_ENUM(TutorialHandState, Tap, Hold)

    TutorialHandState tutorialHandState = TutorialHandState::Tap;
    Platform::Ref<Platform::Object> target, tutorialHand;  // the hand goes where the target is, beside it
    Platform::Ref<Platform::Object> key;                   // shown below it to who plays without a finger
    Platform::Ref<FadingCanvas> tutorialHandCanvas;
    Platform::Ref<Platform::Animator> tutorialHandAnimator;  // has a trigger for each state
    bool onOffTrigger = false;                               // only the first time
    float delay = 0;                                         // seconds

    void OnCreated() override;
    void OnStep() override;

    COMPONENT(TutorialHandTrigger, Platform::Component, tutorialHandState, target, tutorialHand, key, tutorialHandCanvas,
              tutorialHandAnimator, onOffTrigger, delay)

private:
    void OnPlayerEnter();
    void OnPlayerExit();
    void ShowHand();

    float delayTimer = 0;
    bool waiting = false, hasCome = false;
};

}  // namespace Game
