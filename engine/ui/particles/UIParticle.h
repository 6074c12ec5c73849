#pragma once

#include "engine/ui/particles/UIParticleValues.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Image.h"

namespace Engine {

// One picture in flight. The emitter fills the fields at its birth.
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

    float LifePercent() const { return 1 - Life / StartLife; }  // 0 to 1
    void SetScale(Platform::Vector2 scale);
    void UpdateParticle(float dt);

private:
    void Slow(Platform::Vector2 limit);
};

}  // namespace Engine
