#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/Routine.h"
#include "platform/timeline/TimelineEvent.h"

// What can happen to any thing in a cutscene.
namespace Platform {

// The actor glides to another place: a boat rows out, a net comes up.
class MoveEvent : public TimelineEvent {
public:
    Vector3 way = {0, 0, 0};  // in units, as its parent sees it
    float seconds = 1;

    void Trigger(Object* actor) override;
    COMPONENT(MoveEvent, TimelineEvent, way, seconds)

private:
    Routine Glide(Ref<Object> actor);
};

// The actor turns about its own upright axis: a door opens.
class TurnEvent : public TimelineEvent {
public:
    float degrees = 90, seconds = 1;

    void Trigger(Object* actor) override;
    COMPONENT(TurnEvent, TimelineEvent, degrees, seconds)

private:
    Routine Turn(Ref<Object> actor);
};

// The actor comes, or is gone.
class ShowEvent : public TimelineEvent {
public:
    bool shown = true;

    void Trigger(Object* actor) override;
    COMPONENT(ShowEvent, TimelineEvent, shown)
};

}  // namespace Platform
