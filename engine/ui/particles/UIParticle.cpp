/*
 * Moves, turns, scales and fades one picture over its life. Init stores the values at birth, and
 * each UpdateParticle derives the current ones from them and the share of life that is over.
 */
#include "engine/ui/particles/UIParticle.h"

#include "platform/scene/Object.h"

namespace Engine {

using Platform::Vector2;
using Platform::Vector3;

UIParticle::UIParticle(Platform::Object& emitter) {
    Platform::Object& made = Platform::Object::MakeElement("Particle", &emitter);
    made.Tag = "UnselectableUI";
    Picture = &made.Add<Platform::Image>();
    Picture->preserveAspect = true;
}

UIParticle::~UIParticle() {
    // Takes the whole element along, not just the image on it.
    if (Picture) Picture->Owner().Destroy();
}

void UIParticle::Init(float life, Vector2 velocity, Vector2 scale, float rotation) {
    Life = StartLife = life;
    StartVelocity = Velocity = velocity;
    StartScale = scale;
    SetScale(scale);
    Picture->Owner().Transform.Turn({0, 0, 1}, rotation);
}

void UIParticle::SetScale(Vector2 scale) {
    Picture->Owner().Transform.SetLocalScale(Vector3(scale, 1));
}

void UIParticle::UpdateParticle(float dt) {
    // Also keeps LifePercent from dividing by a StartLife of 0.
    if (Life <= 0 || !Picture) return;
    // Life is reduced at the end of the step, so the first update sees 0.
    const float t = LifePercent();
    Platform::Object& object = Picture->Owner();
    Platform::RectTransform& rect = *object.Rect();

    // A curve gives the value itself, or what is added to that of the birth; anything else is where it ends.
    if (LifetimeScale)
        SetScale(LifetimeScale.FollowsCurve ? StartScale + LifetimeScale.GetValue(t) : glm::mix(StartScale, LifetimeScale.GetValue(1), t));
    if (LifetimeAlpha) {
        float& alpha = Picture->color.A;
        alpha = LifetimeAlpha.FollowsCurve ? LifetimeAlpha.GetValue(t) : Platform::Maths::Lerp(alpha, LifetimeAlpha.GetValue(1), t);
    }
    if (LifetimeVelocity)
        Velocity = LifetimeVelocity.FollowsCurve ? StartVelocity + LifetimeVelocity.GetValue(t)
                                                 : glm::mix(StartVelocity, LifetimeVelocity.GetValue(1), t);
    // Comes after the lifetime velocity, which would otherwise overwrite the slowing.
    if (VelocityLimit) Slow(VelocityLimit.GetValue(t));

    // A velocity of 0.5 in an emitter 400 wide moves the picture 4 in a step of 0.02 seconds.
    rect.SetAnchoredPosition(rect.AnchoredPosition() + Velocity * object.Parent()->Rect()->Size() * dt);
    object.Transform.Turn({0, 0, 1}, AngularVelocity.GetValue(t));
    Life -= dt;
}

void UIParticle::Slow(Vector2 limit) {
    // Takes off a fixed amount each step, towards zero on either side. With a limit of 2 and a
    // dampening of 0.5, a speed of 3 becomes 2.5, then 2, and stays there.
    for (const int axis : {0, 1})
        if (std::abs(Velocity[axis]) > limit[axis]) Velocity[axis] -= std::copysign(VelocityDampen, Velocity[axis]);
}

}  // namespace Engine
