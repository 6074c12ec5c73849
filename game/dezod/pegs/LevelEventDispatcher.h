#pragma once

#include "game/dezod/rules/LevelEvents.h"
#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Game::Dezod {

// Reports something to the rules of the level: that its object was touched, has died, or has run out of time.
class LevelEventDispatcher : public Platform::Component {
public:
    TriggerEventType triggerEventType = TriggerEventType::Collision;
    EventType eventType = EventType::None;
    int limit = 1;  // how many more times

    Platform::Event<EventType> OnEventTriggered;

    virtual void TriggerEvent();

    void OnStart() override;
    void OnCollisionEnter2D(const Platform::Collision2D&) override;
    void OnTriggerEnter2D(Platform::Collider2D&) override;
    COMPONENT(LevelEventDispatcher, Platform::Component, triggerEventType, eventType, limit)
};

// Reports when its time is up. Time only counts while the game runs.
class TimedEventDispatcher : public LevelEventDispatcher {
public:
    float duration = 0;  // seconds
    float Elapsed = 0;
    bool Active = false;

    float RemainingTime() const { return duration - Elapsed; }
    void SetActive(bool active) { Active = active; }
    void IncreaseDuration(float increase) { duration += increase; }
    void DispatchEvent();

    void OnStep() override;
    COMPONENT(TimedEventDispatcher, LevelEventDispatcher, duration)

private:
    bool dispatchedEvent = false;
};

}  // namespace Game::Dezod
