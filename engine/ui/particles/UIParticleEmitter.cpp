/*
 * Creates particles at a fixed interval, sets them up from the emitter's settings and runs them
 * until their life is over. OnStep drives it all: Emit keeps the time and calls Spawn, then every
 * particle is updated and the spent ones are taken out. The settings reach a particle in two
 * forms: numbers settled at birth, and value objects that it asks again in each step.
 */
#include "engine/ui/particles/UIParticleEmitter.h"

#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(UIParticleBirth)
REGISTER_COMPONENT(UIParticleEmitter)

using Platform::Curve;
using Platform::Vector2;

namespace {

using Settings = UIParticleBirth::Settings;

float Draw(float from, float to) {
    return Platform::Random::Get().Range(from, to);
}

// At birth a curve gives one place of it; later all of it.
UIParticleFloatValues Values(Settings setting, float min, float max, const Curve& curve, bool atBirth = false) {
    // The same curve serves both uses, so atBirth decides between a single pick and a value that
    // follows the particle's age.
    if (setting == Settings::Curve) return atBirth ? RandomCurveFloat(curve) : CurveFloatValueAtTime(curve);
    // A constant is read from the min field; max then has no effect.
    return setting == Settings::Random ? RandomFloatValue(min, max) : ConstantFloatValue(min);
}

// The same choice for two axes, with a curve for each; lockAxis is passed on in every case.
UIParticleVector2Values Values(Settings setting, Vector2 min, Vector2 max, const Curve& x, const Curve& y, bool lockAxis,
                               bool atBirth = false) {
    if (setting == Settings::Curve) return atBirth ? RandomCurveVector(x, y, lockAxis) : CurveVectorValueAtTime(x, y, lockAxis);
    return setting == Settings::Random ? RandomVector2Value(min, max, lockAxis) : ConstantVector2Value(min, lockAxis);
}

}  // namespace

void UIParticleEmitter::OnStep() {
    const float dt = Platform::Time::Delta();
    // Emitting comes first, so a new particle gets its first update in the same step.
    if (Playing || Looping) Emit(dt);
    // Runs from the last index down, so that taking a particle out does not upset the indices
    // still to come.
    for (int i = particles.Count() - 1; i >= 0; --i) {
        UIParticle& particle = particles[i];
        particle.UpdateParticle(dt);
        if (particle.Life > 0) continue;
        // Switched off before it is handed back; Spawn switches its object on.
        if (particle.Picture) particle.Picture->Owner().SetActive(false);
        particles.DestroyObj(particle);
    }
}

void UIParticleEmitter::Emit(float dt) {
    // The step after the time runs out only refills it and emits nothing. Playing ends there,
    // while Looping lets OnStep call again and start the next round.
    if (duration <= 0) {
        duration = StartDuration;
        Playing = false;
        return;
    }
    duration -= dt;
    // Time at the cap is not added to emissionTimer, so it builds up no backlog, though the
    // duration goes on running.
    if (particles.Count() >= MaxParticles) return;
    emissionTimer += dt;
    // Several can be born in a long step: an interval of 0.1 and a timer of 0.25 give two, and
    // 0.05 is carried over.
    for (; particles.Count() < MaxParticles && emissionTimer > EmissionInterval; emissionTimer -= EmissionInterval) Spawn();
}

void UIParticleEmitter::Spawn() {
    UIParticle& particle = particles.CreateObj();
    // Without a picture there is no Init; a Life still at 0 makes OnStep take the particle out in
    // the walk after Emit.
    if (!particle.Picture) return;
    Platform::Image& picture = *particle.Picture;
    picture.Sprite = Sprite;
    // One draw serves all channels, so a random colour is a blend of the two and not a mix of
    // unrelated parts.
    picture.color =
        StartColorSettings == ColorSettings::Random ? Platform::Maths::Lerp(StartColorMin, StartColorMax, Draw(0, 1)) : StartColorMin;

    particle.Init(SetStartLifetime(), SetStartDirection() * SetStartSpeed(), SetStartScale(), SetStartRotation());
    particle.AngularVelocity = SetAngularVelocity();
    particle.LifetimeAlpha = SetLifetimeAlpha();
    particle.LifetimeScale = SetLifetimeScale();
    particle.LifetimeVelocity = SetLifetimeVelocity();
    particle.VelocityLimit = SetLifetimeVelocityLimit();
    particle.VelocityDampen = VelocityDampen;

    Platform::Object& object = picture.Owner();
    // Anchors at the emitter's opposite corners tie the picture's size to the emitter's.
    object.Rect()->SetAnchors({0, 0}, {1, 1});
    object.Rect()->SetSizeDelta(Owner().Rect()->SizeDelta());
    object.Rect()->SetAnchoredPosition(SetSpawnPoint());
    // Comes last, when colour, size and place are set.
    object.SetActive(true);
}

// --- The values of a new particle ---

float UIParticleEmitter::SetStartLifetime() const {
    // The 0 does not mean the start of the curve: with atBirth set, the curve has been asked for a
    // random pick. Speed, rotation and scale work the same way.
    return Values(StartLifetimeSetting, StartLifetimeMin, StartLifetimeMax, StartLifetimeCurve, true).GetValue(0);
}

float UIParticleEmitter::SetStartSpeed() const {
    return Values(StartSpeedSetting, StartSpeedMin, StartSpeedMax, StartSpeedCurve, true).GetValue(0);
}

float UIParticleEmitter::SetStartRotation() const {
    return Values(StartRotationSetting, StartRotationMin, StartRotationMax, StartRotationCurve, true).GetValue(0);
}

Vector2 UIParticleEmitter::SetStartScale() const {
    return Values(StartScaleSetting, StartScaleMin, StartScaleMax, StartScaleCurveX, StartScaleCurveY, LockScaleAxis, true).GetValue(0);
}

UIParticleFloatValues UIParticleEmitter::SetAngularVelocity() const {
    // A real zero and not an empty value, because UpdateParticle reads the angular velocity
    // without testing it.
    if (!LifetimeRotation) return ConstantFloatValue(0);
    return Values(LifetimeRotationSetting, AngularVelocityMin, AngularVelocityMax, LifetimeRotationCurve);
}

UIParticleFloatValues UIParticleEmitter::SetLifetimeAlpha() const {
    // An empty value fails the test in UpdateParticle, which then leaves the alpha from the start
    // colour alone. Scale, velocity and limit are switched off in the same way.
    if (!LifetimeAlpha) return {};
    return Values(LifetimeAlphaSetting, EndAlphaMin, EndAlphaMax, LifetimeAlphaCurve);
}

UIParticleVector2Values UIParticleEmitter::SetLifetimeScale() const {
    if (!LifetimeScale) return {};
    return Values(LifetimeScaleSetting, EndScaleMin, EndScaleMax, LifetimeScaleCurveX, LifetimeScaleCurveY, LockLifetimeScaleAxis);
}

UIParticleVector2Values UIParticleEmitter::SetLifetimeVelocity() const {
    if (!LifetimeVelocity) return {};
    // The axes are never locked here; scale and limit have a setting for that.
    return Values(LifetimeVelocitySetting, EndVelocityMin, EndVelocityMax, LifetimeVelocityCurveX, LifetimeVelocityCurveY, false);
}

UIParticleVector2Values UIParticleEmitter::SetLifetimeVelocityLimit() const {
    if (!LifetimeVelocityLimit) return {};
    return Values(LifetimeVelocityLimitSetting, VelocityLimitMin, VelocityLimitMax, VelocityLimitCurveX, VelocityLimitCurveY,
                  LockVelocityLimitAxis);
}

Vector2 UIParticleEmitter::SetStartDirection() const {
    static constexpr Vector2 SIDES[] = {{0, 1}, {1, 0}, {0, -1}, {-1, 0}};
    // Goes before the shape. The vector is not brought to length 1, so its length varies the start
    // speed too.
    if (RandDirection) return {Draw(-1, 1), Draw(-1, 1)};
    // One of four sides by chance, drawn apart from the spawn point.
    if (EmitterShapeSetting == ShapeSettings::Rectangle) return SIDES[Platform::Random::Get().Index(4)];
    if (EmitterShapeSetting == ShapeSettings::Line) return {0, 1};
    // Measured from straight up towards the right: a ShapeProperty of 90 spreads from {0, 1} to
    // {1, 0}, and 0 sends everything up.
    const float angle = glm::radians(Draw(0, 1) * ShapeProperty);
    return {std::sin(angle), std::cos(angle)};
}

Vector2 UIParticleEmitter::SetSpawnPoint() const {
    if (EmitterShapeSetting == ShapeSettings::Angle) return {0, 0};
    // ShapeProperty is a length here, not an angle: a line of 200 gives x from -100 to 100 and y
    // 0.
    const Vector2 room = EmitterShapeSetting == ShapeSettings::Line ? Vector2(ShapeProperty, 0) : RectProperty;
    return room * Vector2(Draw(-0.5f, 0.5f), Draw(-0.5f, 0.5f));
}

}  // namespace Engine
