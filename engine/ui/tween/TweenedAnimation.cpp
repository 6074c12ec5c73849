/*
 * Keeps the play state and the clock of animations. For timed ones, Play resets the time and
 * applies the first value, GameUpdate moves on, and the update that reaches the duration completes
 * the step.
 */
#include "engine/ui/tween/TweenedAnimation.h"

namespace Engine {

void TweenedAnimation::Begin(Callback onComplete) {
    IsPlaying = true;
    callback = std::move(onComplete);
}

void TweenedAnimation::Complete() {
    const AnimationPointer keep = weak_from_this().lock();
    IsPlaying = false;
    // A copy, since the callback may play the animation again and so replace the member while it
    // runs.
    const Callback told = callback;
    told();
    OnComplete.Raise();
}

void TweenedAnimation::Loop() {
    IsLooping = true;
    // A step of no duration would complete inside Play and recurse without end.
    Play(Platform::Bind(this, [this] {
        if (IsLooping) Loop();
    }));
}

void TweenedAnimation::Abort() {
    IsPlaying = IsLooping = false;
}

void TimedAnimation::Play(Callback onComplete) {
    Begin(std::move(onComplete));
    currentTime = 0;
    Apply(duration == 0 ? 1 : 0);
    if (duration == 0) Complete();
}

void TimedAnimation::GameUpdate(float dt) {
    if (!IsPlaying) return;
    currentTime += dt;
    Apply(Progress());
    if (IsCompleted()) Complete();
}

void TimedAnimation::End() {
    Apply(1);
    Complete();
}

void TimedAnimation::Apply(float progress) {
    // An empty Ref means that there never was a target, as for a wait, so the update still runs; a
    // target that is gone fails both tests.
    if (TargetObject || TargetObject == Platform::Ref<Platform::Object>()) Update(progress);
}

int EasedAnimation::InterpolateEased(int from, int to, float ease) {
    return static_cast<int>(std::nearbyint(static_cast<float>(from) + static_cast<float>(to - from) * ease));
}

}  // namespace Engine
