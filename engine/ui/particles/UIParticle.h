#pragma once

#include "engine/ui/particles/UIParticleValues.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Image.h"

namespace Engine {

// One picture in flight. The emitter sets what becomes of it.
class UIParticle {
public:
    explicit UIParticle(Platform::Object& emitter);
    ~UIParticle();

    Platform::Ref<Platform::Image> Picture;
    float Life = 0, StartLife = 0;                                // seconds
    Platform::Vector2 StartVelocity = {0, 0}, Velocity = {0, 0};  // sizes of the emitter a second
    Platform::Vector2 StartScale = {1, 1};
    float VelocityDampen = 1;

    UIParticleFloatValues AngularVelocity, LifetimeAlpha;  // degrees a step; opacity
    UIParticleVector2Values LifetimeScale, LifetimeVelocity, VelocityLimit;

    void Init(float life, Platform::Vector2 velocity, Platform::Vector2 scale, float rotation);  // rotation: added to the one it has
    float LifePercent() const { return 1 - Life / StartLife; }                                   // 0 to 1
    void UpdateParticle(float dt);

private:
    void SetScale(Platform::Vector2 scale);
    void Slow(Platform::Vector2 limit);
};

}  // namespace Engine
