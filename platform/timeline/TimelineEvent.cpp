/*
 * Finds an event's actor through the track on the same object, none without a track, and its
 * timeline, which must stand above it.
 */
#include "platform/timeline/TimelineEvent.h"

#include "platform/scene/RegisterComponent.h"
#include "platform/timeline/CutsceneTimeline.h"

namespace Platform {

REGISTER_COMPONENT(TimelineTrack)
REGISTER_COMPONENT(TimelineEvent)

Object* TimelineEvent::Actor() const {
    const auto* track = Owner().Get<TimelineTrack>();
    return track ? track->actor.Get() : nullptr;
}

CutsceneTimeline& TimelineEvent::Timeline() const {
    return *Owner().GetAbove<CutsceneTimeline>();
}

}  // namespace Platform
