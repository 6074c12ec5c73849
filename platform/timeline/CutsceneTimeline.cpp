/*
 * Walks through events sorted by time, with an index and a playhead, and triggers on each frame
 * those that have come due. Play begins anew only while ended is set, as it is at first and after
 * the finish; otherwise it goes on where a pause left the playhead.
 */
#include "platform/timeline/CutsceneTimeline.h"

#include <algorithm>

#include "platform/core/Guard.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/timeline/TimelineEvent.h"

namespace Platform {

REGISTER_COMPONENT(CutsceneTimeline)

void CutsceneTimeline::Optimize() {
    events.clear();
    for (TimelineEvent* event : Owner().GetAllBelow<TimelineEvent>()) events.emplace_back(event);
    // Events of equal time keep the order in which they were gathered.
    std::stable_sort(events.begin(), events.end(), [](const auto& a, const auto& b) { return a->time < b->time; });
}

void CutsceneTimeline::Play() {
    if (ended) Begin();
    playing = true;
}

void CutsceneTimeline::Begin() {
    if (events.empty()) Optimize();
    started = true;
    ended = false;
    playhead = 0;
    next = 0;
    for (const auto& event : events)
        if (event) Guard(Owner().Path(), [&] { event->Initialize(event->Actor()); });
}

void CutsceneTimeline::Pause(PauseReason reason) {
    if (!playing) return;
    playing = false;
    Paused(reason);  // whose listeners may play on at once
}

void CutsceneTimeline::OnFrame() {
    if (!playing) return;
    const Ref<CutsceneTimeline> self(this);
    const double now = playhead + Time::Delta();
    while (next < events.size()) {
        const Ref<TimelineEvent> event = events[next];
        if (event && event->time > now) break;
        ++next;
        if (!event) continue;
        playhead = event->time;  // where it stays if this one pauses
        Guard(Owner().Path(), [&] { event->Trigger(event->Actor()); });
        // The event may have paused the timeline or destroyed it, so self is asked before any
        // member is read.
        if (!self || !playing) return;
    }
    playhead = now;
    // With a length of 5 and a last event at 7, it finishes at 7.
    if (next < events.size() || playhead < length) return;
    playing = false;
    ended = true;
    Finished();
}

}  // namespace Platform
