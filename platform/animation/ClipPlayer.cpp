/*
 * Steps named clips forward in time and blends them into a puppet's pose. GoOn moves the current
 * clip and the one being faded out, takes the next from the queue when one ends, and calls the
 * operations of the events it passed; WritePose mixes both clips into the puppet. They share
 * `ended`: GoOn sets it when the last clip is through, and WritePose writes that final pose before
 * it stops.
 */
#include "platform/animation/ClipPlayer.h"

#include <algorithm>
#include <cmath>

#include "platform/animation/Animations.h"
#include "platform/core/Log.h"
#include "platform/scene/BoundEvent.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(ClipPlayer)

void ClipPlayer::OnCreated() {
    if (clips) puppet.Bind(Owner(), *clips);
}

void ClipPlayer::OnRunningChanged() {
    Animations::Get().ClipPlayers.Set(*this, number, Running());
    if (Running() && !automatic.empty() && !Playing()) Play(automatic);
}

std::shared_ptr<const AnimationClip> ClipPlayer::Find(const std::string& name) const {
    auto clip = clips ? clips->Find(name) : nullptr;
    if (!clip) Log::Error(Owner().Path() + ": there is no clip " + name);
    return clip;
}

void ClipPlayer::Play(const std::string& name) {
    const auto clip = Find(name);
    if (!clip) return;
    Stop();
    current = {clip};
}

void ClipPlayer::CrossFade(const std::string& name, float seconds) {
    // Copied first, because Play goes through Stop, which empties `current` and `old`.
    const Standing before = current;
    Play(name);
    if (!before.Clip || seconds <= 0) return;
    old = before;
    faded = 0;
    fadeLength = seconds;
}

void ClipPlayer::Queue(const std::string& name) {
    const auto clip = Find(name);
    if (!clip) return;
    if (Playing())
        queue.push_back(clip);
    else
        Play(name);
}

void ClipPlayer::Stop() {
    current = old = {};
    queue.clear();
    ended = false;
}

void ClipPlayer::GoOn(float seconds) {
    seconds *= speed;
    if (!Playing() || seconds <= 0) return;
    events.clear();
    if (old.Clip) {
        // A copy, so that the old clip doesn't use up the time that the current one still needs.
        float same = seconds;
        GoOn(old, same, false);
        faded += seconds;
        if (faded >= fadeLength) old = {};
    }
    std::vector<std::shared_ptr<const AnimationClip>> played;  // keeps the events until they are called
    while (seconds > 0 && !ended) {
        played.push_back(current.Clip);
        if (!GoOn(current, seconds, !queue.empty())) break;
        ended = queue.empty();
        if (ended) break;
        // `ended` is still false here, so this can't stop the player and empty the queue.
        WritePose();  // the next clip may leave these nodes as they are
        current = {queue.front()};
        queue.erase(queue.begin());
    }
    for (const ClipEvent* event : std::vector(events))
        if (Running()) CallOperation(Owner(), event->Operation, event->Text);
}

bool ClipPlayer::GoOn(Standing& standing, float& seconds, bool endsWithRound) {
    const AnimationClip& clip = *standing.Clip;
    // Places count rounds, not seconds. With a length of 2, a place of 0.75 and 1 second, `to` is
    // 1.25; a clip that doesn't loop halts at 1 and leaves 0.25 * 2 = 0.5 seconds for the next in
    // the queue.
    const double from = standing.Place, to = from + seconds / clip.Length;
    const double end = clip.Loop && !endsWithRound ? to : clip.Loop ? std::floor(from) + 1 : 1;
    standing.Place = std::min(to, end);
    clip.EventsBetween(from, standing.Place, events);
    seconds = static_cast<float>((to - standing.Place) * clip.Length);
    return standing.Place >= end && (!clip.Loop || endsWithRound);
}

void ClipPlayer::WritePose() {
    if (!current.Clip) return;
    puppet.Begin();
    // After 0.1 of 0.3 seconds the new clip weighs a third and the old one two thirds. CrossFade
    // lets no fade length of 0 through to this division.
    const float share = old.Clip ? std::min(faded / fadeLength, 1.0f) : 1;
    if (old.Clip) old.Clip->AddTo(puppet, old.Place, 1 - share);
    current.Clip->AddTo(puppet, current.Place, share);
    puppet.EndLayer(1);
    puppet.Write(false);
    if (ended) Stop();
}

}  // namespace Platform
