#pragma once

#include "engine/framework/utils/PooledList.h"
#include "engine/ui/particles/UIParticle.h"

namespace Engine {

// How particles begin. Each value is its "Min", a draw between "Min" and "Max", or a place on its curve.
class UIParticleBirth : public Platform::Component {
public:
    enum class Settings { Constant = 0, Random = 1, Curve = 2 };
    BOOST_DESCRIBE_NESTED_ENUM(Settings, Constant, Random, Curve)
    enum class ColorSettings { Constant = 0, Random = 1 };
    BOOST_DESCRIBE_NESTED_ENUM(ColorSettings, Constant, Random)
    enum class ShapeSettings { Line = 0, Angle = 1, Rectangle = 2 };
    BOOST_DESCRIBE_NESTED_ENUM(ShapeSettings, Line, Angle, Rectangle)

    float EmissionInterval = 0.1f;  // seconds from one to the next
    float StartDuration = 1;        // seconds that it emits, each time
    int MaxParticles = 100;         // at a time
    std::shared_ptr<Platform::Sprite> Sprite;
    bool Looping = false, Playing = true;

    ShapeSettings EmitterShapeSetting = ShapeSettings::Line;
    float ShapeProperty = 1;                  // the line's length, or the angle in degrees
    Platform::Vector2 RectProperty = {0, 0};  // the rectangle's size
    bool RandDirection = false;               // in place of the shape's

    Settings StartLifetimeSetting = Settings::Constant;
    float StartLifetimeMin = 0.8f, StartLifetimeMax = 0;  // seconds
    Platform::Curve StartLifetimeCurve;

    Settings StartSpeedSetting = Settings::Constant;
    float StartSpeedMin = 0, StartSpeedMax = 0;  // sizes of the emitter a second
    Platform::Curve StartSpeedCurve;

    Settings StartScaleSetting = Settings::Constant;
    bool LockScaleAxis = true;  // as wide as high
    Platform::Vector2 StartScaleMin = {1, 1}, StartScaleMax = {0, 0};
    Platform::Curve StartScaleCurveX, StartScaleCurveY;

    Settings StartRotationSetting = Settings::Constant;
    float StartRotationMin = 0, StartRotationMax = 0;  // degrees
    Platform::Curve StartRotationCurve;

    ColorSettings StartColorSettings = ColorSettings::Constant;
    Platform::Color StartColorMin, StartColorMax;

    COMPONENT(UIParticleBirth, Platform::Component, EmissionInterval, StartDuration, MaxParticles, Sprite, Looping, Playing,
              EmitterShapeSetting, ShapeProperty, RectProperty, RandDirection, StartLifetimeSetting, StartLifetimeMin, StartLifetimeMax,
              StartLifetimeCurve, StartSpeedSetting, StartSpeedMin, StartSpeedMax, StartSpeedCurve, StartScaleSetting, LockScaleAxis,
              StartScaleMin, StartScaleMax, StartScaleCurveX, StartScaleCurveY, StartRotationSetting, StartRotationMin, StartRotationMax,
              StartRotationCurve, StartColorSettings, StartColorMin, StartColorMax)
};

// Sparkles between the elements of a screen: pictures that it sends out, moves, turns, scales and fades. The names with "Lifetime" say what
// becomes of them; what isn't switched on stays as it began.
class UIParticleEmitter : public UIParticleBirth {
public:
    bool LifetimeVelocity = false;
    Settings LifetimeVelocitySetting = Settings::Constant;
    Platform::Vector2 EndVelocityMin = {0, 0}, EndVelocityMax = {0, 0};
    Platform::Curve LifetimeVelocityCurveX, LifetimeVelocityCurveY;

    bool LifetimeVelocityLimit = false;
    Settings LifetimeVelocityLimitSetting = Settings::Constant;
    bool LockVelocityLimitAxis = true;
    Platform::Vector2 VelocityLimitMin = {0, 0}, VelocityLimitMax = {0, 0};
    Platform::Curve VelocityLimitCurveX, VelocityLimitCurveY;
    float VelocityDampen = 1;  // taken off in each step while it is too fast

    bool LifetimeScale = false;
    Settings LifetimeScaleSetting = Settings::Constant;
    bool LockLifetimeScaleAxis = true;
    Platform::Vector2 EndScaleMin = {0, 0}, EndScaleMax = {0, 0};
    Platform::Curve LifetimeScaleCurveX, LifetimeScaleCurveY;

    bool LifetimeRotation = false;
    Settings LifetimeRotationSetting = Settings::Constant;
    float AngularVelocityMin = 0, AngularVelocityMax = 0;  // degrees a step
    Platform::Curve LifetimeRotationCurve;

    bool LifetimeAlpha = false;
    Settings LifetimeAlphaSetting = Settings::Constant;
    float EndAlphaMin = 0, EndAlphaMax = 0;
    Platform::Curve LifetimeAlphaCurve;

    int ActiveParticles() const { return particles.Count(); }

    void OnCreated() override { duration = StartDuration; }
    void OnStep() override;

    COMPONENT(UIParticleEmitter, UIParticleBirth, LifetimeVelocity, LifetimeVelocitySetting, EndVelocityMin, EndVelocityMax,
              LifetimeVelocityCurveX, LifetimeVelocityCurveY, LifetimeVelocityLimit, LifetimeVelocityLimitSetting, LockVelocityLimitAxis,
              VelocityLimitMin, VelocityLimitMax, VelocityLimitCurveX, VelocityLimitCurveY, VelocityDampen, LifetimeScale,
              LifetimeScaleSetting, LockLifetimeScaleAxis, EndScaleMin, EndScaleMax, LifetimeScaleCurveX, LifetimeScaleCurveY,
              LifetimeRotation, LifetimeRotationSetting, AngularVelocityMin, AngularVelocityMax, LifetimeRotationCurve, LifetimeAlpha,
              LifetimeAlphaSetting, EndAlphaMin, EndAlphaMax, LifetimeAlphaCurve)

private:
    void Emit(float dt);
    void Spawn();

    // Of a new particle.
    float SetStartLifetime() const;
    float SetStartSpeed() const;
    float SetStartRotation() const;
    Platform::Vector2 SetStartScale() const;
    Platform::Vector2 SetStartDirection() const;
    Platform::Vector2 SetSpawnPoint() const;
    UIParticleFloatValues SetAngularVelocity() const;
    UIParticleFloatValues SetLifetimeAlpha() const;
    UIParticleVector2Values SetLifetimeScale() const;
    UIParticleVector2Values SetLifetimeVelocity() const;
    UIParticleVector2Values SetLifetimeVelocityLimit() const;

    PooledList<UIParticle> particles{[this] { return std::make_unique<UIParticle>(Owner()); }};
    float emissionTimer = 0, duration = 0;  // seconds: since the last one, left to emit
};

}  // namespace Engine
