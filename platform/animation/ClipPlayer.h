#pragma once

#include <memory>
#include <string>
#include <vector>

#include "platform/animation/ClipSet.h"
#include "platform/animation/Puppet.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/RunningList.h"

namespace Platform {

// Plays clips by name on what has no states: gates, pickups, scenery. It moves only what the playing clips move, and leaves it as they end.
class ClipPlayer : public Component {
public:
    std::shared_ptr<ClipSet> clips;
    std::string automatic;  // starts by itself whenever the object is shown
    float speed = 1;

    void Play(const std::string& clip);  // at once; what was queued is forgotten
    void CrossFade(const std::string& clip, float seconds = 0.3f);
    void Queue(const std::string& clip);  // after those before it; a loop ends with its present round
    void Stop();                          // everything stays as it is at this moment
    bool Playing() const { return current.Clip && !ended; }

    void OnCreated() override;
    void OnRunningChanged() override;

    COMPONENT(ClipPlayer, Component, clips, automatic, speed, Play, Queue, Stop)

private:
    friend class Animations;

    struct Standing {
        std::shared_ptr<const AnimationClip> Clip;
        double Place = 0;  // see AnimationClip
    };

    std::shared_ptr<const AnimationClip> Find(const std::string& clip) const;
    void GoOn(float seconds);
    // Plays a clip for so long, at most to its end; true when it is there. What is left of the seconds stays in them.
    bool GoOn(Standing& standing, float& seconds, bool endsWithRound);
    void WritePose();

    Standing current, old;            // old: what is faded out
    float faded = 0, fadeLength = 0;  // seconds
    bool ended = false;               // the last pose is still to be written
    std::vector<std::shared_ptr<const AnimationClip>> queue;
    std::vector<const ClipEvent*> events;
    Puppet puppet;
    const RunningList<ClipPlayer>::Number number;
};

}  // namespace Platform
