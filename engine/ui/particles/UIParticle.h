#pragma once

#include <functional>

#include "platform/scene/RectTransform.h"
#include "platform/screen/Image.h"

namespace Engine {

// What a particle is or becomes: fixed when it is born, or a curve over its life. None: it doesn't change.
template <class T>
struct UIParticleValue {
    std::function<T(float)> At;  // 0 to 1 of its life
    bool FollowsCurve = false;

    explicit operator bool() const { return At != nullptr; }
};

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

    UIParticleValue<float> AngularVelocity, LifetimeAlpha;  // degrees a step; opacity
    UIParticleValue<Platform::Vector2> LifetimeScale, LifetimeVelocity, VelocityLimit;

    void SetScale(Platform::Vector2 scale);
    void UpdateParticle(float dt);

private:
    void Slow(Platform::Vector2 limit);
};

}  // namespace Engine
