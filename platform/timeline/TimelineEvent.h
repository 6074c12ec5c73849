#pragma once

#include "platform/scene/ComponentType.h"

namespace Platform {

class CutsceneTimeline;

// A cutscene's events for one actor are components of one object below it, beside this one.
class TimelineTrack : public Component {
public:
    Ref<Object> actor;

    COMPONENT(TimelineTrack, Component, actor)
};

// Something that happens in a cutscene. Derive one class for each kind of event.
class TimelineEvent : public Component {
public:
    float time = 0;  // seconds from the start

    virtual void Initialize(Object*) {}       // before the cutscene begins
    virtual void Trigger(Object* actor) = 0;  // once, when its time has come; the actor may be none
    Object* Actor() const;
    CutsceneTimeline& Timeline() const;

    COMPONENT(TimelineEvent, Component, time)
};

}  // namespace Platform
