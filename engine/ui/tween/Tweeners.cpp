/*
 * Times a move between two ends without writing to any object. Begin stores the ends and restarts
 * the timer, Update advances it and calls the completion when the duration is reached, and LerpVal
 * tells how far the move has come.
 */
#include "engine/ui/tween/Tweeners.h"

#include <utility>

namespace Engine {

void AbstractTweener::Begin(float duration, Completion onComplete, EasingFunction easing) {
    tweenMoveDuration = duration;
    tweenMoveTimer = 0;
    tweenMoveFinishedCallback = std::move(onComplete);
    easingFunction = std::move(easing);
    active = true;
}

void AbstractTweener::Update(float dt) {
    if (!active) return;
    tweenMoveTimer += dt;
    if (tweenMoveTimer < tweenMoveDuration) return;
    // Moved out first, so that a Cancel from inside the completion does not destroy the function
    // while it runs.
    if (const Completion completion = std::exchange(tweenMoveFinishedCallback, nullptr)) completion();
    Cancel();
}

// Tells nobody. The timer stays as it is, so LerpVal keeps its value.
void AbstractTweener::Cancel() {
    tweenMoveFinishedCallback = nullptr;
    active = false;
}

float AbstractTweener::LerpVal() const {
    // Also keeps a duration of 0 away from the division, and leaves the easing out at the end.
    if (tweenMoveTimer >= tweenMoveDuration) return 1;
    const float progress = tweenMoveTimer / tweenMoveDuration;
    return easingFunction ? easingFunction(progress) : progress;
}

void PositionTweener::Begin(Platform::Vector3 start, Platform::Vector3 end, float duration, Completion onComplete, EasingFunction easing) {
    from = start;
    to = end;
    AbstractTweener::Begin(duration, std::move(onComplete), std::move(easing));
}

void RotationTweener::Begin(Platform::Quaternion start, Platform::Quaternion end, float duration, Completion onComplete,
                            EasingFunction easing) {
    from = start;
    to = end;
    AbstractTweener::Begin(duration, std::move(onComplete), std::move(easing));
}

}  // namespace Engine
