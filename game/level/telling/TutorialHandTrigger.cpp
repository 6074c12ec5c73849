/*
 * Shows a pointing hand once the player has stayed for the delay. The sensors' enter event starts
 * the timer, OnStep counts it up, and ShowHand places and shows the hand; the exit event stops the
 * timer and hides the canvas.
 */
#include "game/level/telling/TutorialHandTrigger.h"

#include "game/level/sensors/StaticSensor.h"
#include "game/level/telling/FadingCanvas.h"
#include "platform/animation/Animator.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Pointer.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(TutorialHandTrigger)

void TutorialHandTrigger::OnCreated() {
    for (StaticSensor* sensor : Owner().GetAllBelow<StaticSensor>()) {
        sensor->OnPlayerEnterEvent += Bind<&TutorialHandTrigger::OnPlayerEnter>(this);
        sensor->OnPlayerExitEvent += Bind<&TutorialHandTrigger::OnPlayerExit>(this);
    }
}

void TutorialHandTrigger::OnPlayerEnter() {
    // hasCome is set on each entry, but it blocks later ones only with onOffTrigger.
    if (std::exchange(hasCome, true) && onOffTrigger) return;
    waiting = true;
    delayTimer = 0;
}

void TutorialHandTrigger::OnPlayerExit() {
    waiting = false;
    tutorialHandCanvas->Hide(*this);
}

void TutorialHandTrigger::OnStep() {
    if (waiting && (delayTimer += Time::Delta()) > delay) ShowHand();
}

void TutorialHandTrigger::ShowHand() {
    // Without this OnStep would show the hand again in every step.
    waiting = false;
    tutorialHandAnimator->SetTrigger(tutorialHandState == TutorialHandState::Tap ? "Tap" : "Hold");
    // Copies the local position, so both need parents with the same space to end up at the same
    // spot.
    tutorialHand->Transform.SetLocalPosition(target->Transform.LocalPosition());
    if (key) key->SetActive(!Pointer::Get().HasMetFinger());
    tutorialHandCanvas->Show(*this);
}

}  // namespace Game
