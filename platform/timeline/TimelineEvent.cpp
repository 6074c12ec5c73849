#include "timeline/TimelineEvent.h"

#include "scene/RegisterComponent.h"
#include "timeline/CutsceneTimeline.h"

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
