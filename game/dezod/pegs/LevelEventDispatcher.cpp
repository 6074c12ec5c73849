/*
 * Turns a contact, a death or the end of a clock into one report, with TriggerEvent as the common
 * way out, where the limit is kept.
 */
#include "game/dezod/pegs/LevelEventDispatcher.h"

#include "game/dezod/pegs/PegHealth.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::Dezod {

REGISTER_COMPONENT(LevelEventDispatcher)
REGISTER_COMPONENT(TimedEventDispatcher)

void LevelEventDispatcher::OnStart() {
    // Death is bound once, here, while the contact types are compared at each contact.
    if (triggerEventType != TriggerEventType::Death) return;
    if (auto* health = Owner().Get<PegHealth>()) health->OnDeath += Platform::Bind(this, [this] { TriggerEvent(); });
}

void LevelEventDispatcher::TriggerEvent() {
    if (limit < 1) return;
    // Lowered before raising, so a listener that triggers this again meets the new count.
    --limit;
    OnEventTriggered.Raise(eventType);
}

void LevelEventDispatcher::OnCollisionEnter2D(const Platform::Collision2D&) {
    if (triggerEventType == TriggerEventType::Collision) TriggerEvent();
}

void LevelEventDispatcher::OnTriggerEnter2D(Platform::Collider2D&) {
    if (triggerEventType == TriggerEventType::Trigger) TriggerEvent();
}

void TimedEventDispatcher::OnStep() {
    if (!Active) return;
    // The clock stops once the time is up, and the report follows in a later step. More duration
    // lets it run again, but dispatchedEvent keeps OnStep from reporting twice.
    if (RemainingTime() > 0)
        Elapsed += Platform::Loop::STEP;
    else if (!dispatchedEvent)
        DispatchEvent();
}

void TimedEventDispatcher::DispatchEvent() {
    dispatchedEvent = true;
    TriggerEvent();
}

}  // namespace Game::Dezod
