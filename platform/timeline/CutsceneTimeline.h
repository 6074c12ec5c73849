#pragma once

#include <vector>

#include "platform/scene/ComponentType.h"

namespace Platform {

class TimelineEvent;

// Plays a scene of the story: its events happen to their actors at their times. It is named like its object, and never starts by itself.
// docs/effects-and-cutscenes.md shows a file.
class CutsceneTimeline : public Component {
public:
    enum class PauseReason { Invalid = -1, PausedToTalk = 0 };

    float length = 0;  // seconds; the last event has its turn in any case

    Event<PauseReason> Paused;
    Event<> Finished;

    void Optimize();  // gathers the events beforehand, so that playing begins without delay
    void Play();      // from the start, or on from a pause
    void Pause(PauseReason reason = PauseReason::Invalid);
    bool Started() const { return started; }  // also after its end
    bool Playing() const { return playing; }

    void OnFrame() override;

    COMPONENT(CutsceneTimeline, Component, length, Play)

private:
    void Begin();

    std::vector<Ref<TimelineEvent>> events;  // in order of time
    std::size_t next = 0;
    double playhead = 0;
    bool started = false, playing = false, ended = true;
};

}  // namespace Platform
