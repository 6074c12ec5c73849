/*
 * Changes turn, size or alpha of objects in the fixed steps, without an end. The shared base
 * counts time, turns it into a fraction with the function chosen for the easing, and calls
 * OnAnimationUpdate, where rotator and scaler apply the blend. The fader and ObjectRotateAround do
 * without that base and work in their own OnStep.
 */
#include "game/dezod/level/ObjectAnimators.h"

#include "engine/ui/tween/Ease.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(AbstractObjectAnimator)
REGISTER_COMPONENT(ObjectRotator)
REGISTER_COMPONENT(ObjectScaler)
REGISTER_COMPONENT(ObjectFader)
REGISTER_COMPONENT(ObjectRotateAround)

void AbstractObjectAnimator::OnCreated() {
    SetFractionFunction();
    // The delay is a negative start: with 0.5 the object is left alone until half a second has
    // been counted.
    animationTime -= delay;
}

void AbstractObjectAnimator::SetFractionFunction() {
    // OnStep calls through this pointer, so it has to be set before the first step, and again if
    // easeType changes.
    getFractionThrough = easeType == EaseType::None ? &AbstractObjectAnimator::Linear : &AbstractObjectAnimator::SineInOut;
}

void AbstractObjectAnimator::OnStep() {
    animationTime += Loop::STEP;
    if (animationTime < 0) return;
    fractionThrough = (this->*getFractionThrough)();
    OnAnimationUpdate();
}

float AbstractObjectAnimator::Linear() {
    const float time = animationTime;
    // Only the next step starts anew. This one still uses the old time, so the end is reached, or
    // passed by a fraction of a step.
    if (duration <= time) animationTime = 0;
    return time / duration;
}

float AbstractObjectAnimator::SineInOut() {
    const float fraction = Engine::Ease::SineInOut(animationTime / duration);
    // One round lasts twice the duration: with 2 seconds, the end is reached after 2 and the start
    // again after 4.
    if (animationTime >= 2 * duration) animationTime = 0;
    return fraction;
}

// On the bow between two directions, while the length changes evenly.
static Vector3 OnBow(Vector3 start, Vector3 end, float t) {
    const float from = glm::length(start), to = glm::length(end);
    // A zero vector has no direction and would divide by zero below, so the way is straight then.
    if (from <= 0 || to <= 0) return Maths::Lerp(start, end, t);
    // Rounding can push the product just past 1, where acos gives no number.
    const float angle = std::acos(std::clamp(glm::dot(start / from, end / to), -1.0f, 1.0f));
    // Equal or opposite directions make the sine almost zero, and the bow divides by it.
    if (std::sin(angle) < 1e-4f) return Maths::Lerp(start, end, t);
    const Vector3 way = (start / from * std::sin((1 - t) * angle) + end / to * std::sin(t * angle)) / std::sin(angle);
    return way * Maths::Lerp(from, to, t);
}

Vector3 AbstractObjectAnimator::Interpolation(Vector3 start, Vector3 end, float t) const {
    return slerp ? OnBow(start, end, std::clamp(t, 0.0f, 1.0f)) : Maths::Lerp(start, end, t);
}

Quaternion AbstractObjectAnimator::Interpolation(Quaternion start, Quaternion end, float t) const {
    return slerp ? Maths::Slerp(start, end, t) : Maths::NormalisedLerp(start, end, t);
}

void ObjectRotator::OnAnimationUpdate() {
    Owner().Transform.SetRotation(Interpolation(StartQuaternion(), EndQuaternion(), fractionThrough));
}

void ObjectScaler::OnAnimationUpdate() {
    Owner().Transform.SetLocalScale(Interpolation(startScale, endScale, fractionThrough));
}

void ObjectFader::OnStep() {
    timer += Loop::STEP;
    if (auto* picture = Owner().Get<SpriteRenderer>()) picture->color.A = Maths::PingPong(timer * speed, 1);
}

void ObjectRotateAround::OnStep() {
    // With an angle of 90 and a speed of 2 this makes 180 degrees a second, whatever the length of
    // a step.
    Owner().Transform.Turn({0, 0, 1}, angle * speed * Loop::STEP);
}

}  // namespace Game::Dezod
