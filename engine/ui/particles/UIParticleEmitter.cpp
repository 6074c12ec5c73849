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

template <class T>
UIParticleValue<T> Fixed(T value) {
    return {[value](float) { return value; }};
}

// --- At birth ---

float Choose(Settings setting, float min, float max, const Curve& curve) {
    if (setting == Settings::Curve) return curve.At(Draw(0, 1));
    return setting == Settings::Random ? Draw(min, max) : min;
}

Vector2 Choose(Settings setting, Vector2 min, Vector2 max, const Curve& curveX, const Curve& curveY, bool lockAxis) {
    const float x = Choose(setting, min.x, max.x, curveX);
    return {x, lockAxis ? x : Choose(setting, min.y, max.y, curveY)};
}

// --- During its life ---

UIParticleValue<float> Become(bool on, Settings setting, float min, float max, const Curve& curve) {
    if (!on) return {};
    if (setting == Settings::Curve) return {[&curve](float t) { return curve.At(t); }, true};
    return Fixed(Choose(setting, min, max, curve));
}

UIParticleValue<Vector2> Become(bool on, Settings setting, Vector2 min, Vector2 max, const Curve& curveX, const Curve& curveY,
                                bool lockAxis) {
    if (!on) return {};
    const Curve& second = lockAxis ? curveX : curveY;
    if (setting == Settings::Curve) return {[&curveX, &second](float t) { return Vector2(curveX.At(t), second.At(t)); }, true};
    return Fixed(Choose(setting, min, max, curveX, curveY, lockAxis));
}

}  // namespace

void UIParticleEmitter::OnStep() {
    const float dt = Platform::Time::Delta();
    if (Playing || Looping) Emit(dt);
    for (int i = particles.Count() - 1; i >= 0; --i) {
        UIParticle& particle = particles[i];
        particle.UpdateParticle(dt);
        if (particle.Life > 0) continue;
        if (particle.Picture) particle.Picture->Owner().SetActive(false);
        particles.DestroyObj(particle);
    }
}

void UIParticleEmitter::Emit(float dt) {
    if (duration <= 0) {
        duration = StartDuration;
        Playing = false;
        return;
    }
    duration -= dt;
    if (particles.Count() >= MaxParticles) return;
    emissionTimer += dt;
    for (; particles.Count() < MaxParticles && emissionTimer > EmissionInterval; emissionTimer -= EmissionInterval) Spawn();
}

void UIParticleEmitter::Spawn() {
    UIParticle& particle = particles.CreateObj();
    if (!particle.Picture) return;
    Platform::Image& picture = *particle.Picture;
    picture.Sprite = Sprite;
    picture.color =
        StartColorSettings == ColorSettings::Random ? Platform::Maths::Lerp(StartColorMin, StartColorMax, Draw(0, 1)) : StartColorMin;

    particle.Life = particle.StartLife = Choose(StartLifetimeSetting, StartLifetimeMin, StartLifetimeMax, StartLifetimeCurve);
    particle.StartVelocity = particle.Velocity =
        StartDirection() * Choose(StartSpeedSetting, StartSpeedMin, StartSpeedMax, StartSpeedCurve);
    particle.StartScale = Choose(StartScaleSetting, StartScaleMin, StartScaleMax, StartScaleCurveX, StartScaleCurveY, LockScaleAxis);
    particle.SetScale(particle.StartScale);

    particle.AngularVelocity = LifetimeRotation
                                   ? Become(true, LifetimeRotationSetting, AngularVelocityMin, AngularVelocityMax, LifetimeRotationCurve)
                                   : Fixed(0.0f);
    particle.LifetimeAlpha = Become(LifetimeAlpha, LifetimeAlphaSetting, EndAlphaMin, EndAlphaMax, LifetimeAlphaCurve);
    particle.LifetimeScale = Become(LifetimeScale, LifetimeScaleSetting, EndScaleMin, EndScaleMax, LifetimeScaleCurveX, LifetimeScaleCurveY,
                                    LockLifetimeScaleAxis);
    particle.LifetimeVelocity = Become(LifetimeVelocity, LifetimeVelocitySetting, EndVelocityMin, EndVelocityMax, LifetimeVelocityCurveX,
                                       LifetimeVelocityCurveY, false);
    particle.VelocityLimit = Become(LifetimeVelocityLimit, LifetimeVelocityLimitSetting, VelocityLimitMin, VelocityLimitMax,
                                    VelocityLimitCurveX, VelocityLimitCurveY, LockVelocityLimitAxis);
    particle.VelocityDampen = VelocityDampen;

    Platform::Object& object = picture.Owner();
    object.Transform.Turn({0, 0, 1}, Choose(StartRotationSetting, StartRotationMin, StartRotationMax, StartRotationCurve));
    object.Rect()->SetAnchors({0, 0}, {1, 1});
    object.Rect()->SetSizeDelta(Owner().Rect()->SizeDelta());
    object.Rect()->SetAnchoredPosition(SpawnPoint());
    object.SetActive(true);
}

Vector2 UIParticleEmitter::StartDirection() const {
    static constexpr Vector2 SIDES[] = {{0, 1}, {1, 0}, {0, -1}, {-1, 0}};
    if (RandDirection) return {Draw(-1, 1), Draw(-1, 1)};
    if (EmitterShapeSetting == ShapeSettings::Rectangle) return SIDES[Platform::Random::Get().Index(4)];
    if (EmitterShapeSetting == ShapeSettings::Line) return {0, 1};
    const float angle = glm::radians(Draw(0, 1) * ShapeProperty);
    return {std::sin(angle), std::cos(angle)};
}

Vector2 UIParticleEmitter::SpawnPoint() const {
    if (EmitterShapeSetting == ShapeSettings::Angle) return {0, 0};
    const Vector2 room = EmitterShapeSetting == ShapeSettings::Line ? Vector2(ShapeProperty, 0) : RectProperty;
    return room * Vector2(Draw(-0.5f, 0.5f), Draw(-0.5f, 0.5f));
}

}  // namespace Engine
