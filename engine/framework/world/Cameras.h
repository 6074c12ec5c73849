#pragma once

#include "engine/framework/world/GameEntity.h"
#include "platform/core/Maths.h"

namespace Platform {
class Camera;
}

namespace Engine {

// A camera of a world that settles its pose late: framed off the middle, blended in from a start pose, shaken.
class AbstractCamera : public GameEntity {
public:
    static constexpr float BASE_SHAKE_STRENGTH = 10;
    static constexpr float BASE_SHAKE_SPEED = 10;

    Platform::Vector2 targetFramingCentre = {0.5f, 0.5f};  // where on the screen the unframed position is shown; approached slowly

    float FoV() const;
    void SetFoV(float degrees);
    float Size() const;
    void SetSize(float halfHeight);
    Platform::Vector3 UnframedPosition = {0, 0, 0};  // before framing and shake
    Platform::Vector2 FramingOffset() const { return framingCentre; }
    void SetFramingOffset(Platform::Vector2 centre) { framingCentre = targetFramingCentre = centre; }  // at once
    Platform::Vector2 TargetFramingOffset() const { return targetFramingCentre; }
    void SetTargetFramingOffset(Platform::Vector2 centre) { targetFramingCentre = centre; }

    // Starts from the present pose and reaches the live one after `duration` seconds.
    void TransitionIn(Platform::Vector3 unframedPosition, float duration);
    void ApplyShake(float duration, float strengthMultiplier, float speedMultiplier);

    void OnGameLateUpdate(float dt) override;

    COMPONENT(AbstractCamera, GameEntity, targetFramingCentre)

private:
    void Frame(float dt);
    void BlendIn(float dt);
    void Shake(float dt);

    float transitionTimer = 0, transitionDuration = 0;
    Platform::Vector3 transitionStartPos = {0, 0, 0};
    Platform::Quaternion transitionStartRot = {1, 0, 0, 0};
    Platform::Vector2 framingCentre = {0.5f, 0.5f};
    bool applyingShake = false;
    float noiseTimer = 0, shakeTimer = 0, shakeDuration = 1, shakeStrengthMultiplier = 1, shakeSpeedMultiplier = 1;
};

// Stands at a distance, heading and pitch from what it follows.
class FollowCamera : public AbstractCamera {
public:
    Platform::Ref<Platform::Object> targetObject;
    float distance = 0;
    float heading = 0, pitch = 0;  // degrees; a positive pitch looks down from above

    void Setup(Platform::Object* target, float newDistance, float newHeading, float newPitch);
    void SetDistance(float newDistance) { distance = newDistance; }
    void SetHeadingAndPitch(float newHeading, float newPitch) { heading = newHeading, pitch = newPitch; }

    void OnGameLateUpdate(float dt) override;

    COMPONENT(FollowCamera, AbstractCamera, targetObject, distance, heading, pitch)

protected:
    bool shouldLookAt = false;

private:
    void UpdateLookAt(float dt);
    float curDistance = 0;
};

class PlayerCamera : public FollowCamera {
public:
    void OnInitialise() override;
    COMPONENT(PlayerCamera, FollowCamera)
};

}  // namespace Engine
