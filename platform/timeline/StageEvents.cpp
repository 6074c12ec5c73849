#include "platform/timeline/StageEvents.h"

#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(MoveEvent)
REGISTER_COMPONENT(ShowEvent)

void MoveEvent::Trigger(Object* actor) {
    if (actor) StartRoutine([this, actor = Ref<Object>(actor)] { return Glide(actor); });
}

// Step by step, so that what else moves the actor goes on.
Routine MoveEvent::Glide(Ref<Object> actor) {
    const auto eased = [](float part) { return part * part * (3 - 2 * part); };
    for (float past = 0, part = 0; part < 1;) {
        co_await NextFrame();
        if (!actor) co_return;
        past += Time::Delta();
        const float now = seconds > 0 ? std::min(past / seconds, 1.0f) : 1;
        actor->Transform.SetLocalPosition(actor->Transform.LocalPosition() + way * (eased(now) - eased(part)));
        part = now;
    }
}

void ShowEvent::Trigger(Object* actor) {
    if (actor) actor->SetActive(shown);
}

}  // namespace Platform
