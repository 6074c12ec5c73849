/*
 * Moves, turns, shows or hides an actor when a timeline triggers the event. Moving and turning
 * start routines that run on over the following frames, so the timeline doesn't wait for them;
 * showing is done at once.
 */
#include "platform/timeline/StageEvents.h"

#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(MoveEvent)
REGISTER_COMPONENT(TurnEvent)
REGISTER_COMPONENT(ShowEvent)

static float Eased(float part) {
    return part * part * (3 - 2 * part);
}

void MoveEvent::Trigger(Object* actor) {
    if (actor) StartRoutine([this, actor = Ref<Object>(actor)] { return Glide(actor); });
}

// Step by step, so that what else moves the actor goes on.
Routine MoveEvent::Glide(Ref<Object> actor) {
    for (float past = 0, part = 0; part < 1;) {
        co_await NextFrame();
        if (!actor) co_return;
        past += Time::Delta();
        const float now = seconds > 0 ? std::min(past / seconds, 1.0f) : 1;
        // Only the eased progress since the last frame is added: from a part of 0.25 to 0.5 that
        // is 0.5 - 0.15625 of the way. The steps add up to the whole way.
        actor->Transform.SetLocalPosition(actor->Transform.LocalPosition() + way * (Eased(now) - Eased(part)));
        part = now;
    }
}

void TurnEvent::Trigger(Object* actor) {
    if (actor) StartRoutine([this, actor = Ref<Object>(actor)] { return Turn(actor); });
}

Routine TurnEvent::Turn(Ref<Object> actor) {
    const Quaternion start = actor->Transform.LocalRotation();
    for (float past = 0; actor;) {
        past += Time::Delta();
        const float part = seconds > 0 ? std::min(past / seconds, 1.0f) : 1;
        // Reckoned from the start each time, so other turns made meanwhile are overwritten.
        actor->Transform.SetLocalRotation(start * glm::angleAxis(glm::radians(degrees * Eased(part)), Vector3(0, 1, 0)));
        if (part >= 1) co_return;
        co_await NextFrame();
    }
}

void ShowEvent::Trigger(Object* actor) {
    if (actor) actor->SetActive(shown);
}

}  // namespace Platform
