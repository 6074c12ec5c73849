#pragma once

#include "game/characters/FingerSpin.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// Turns the avatar with the finger, and its image in the mirror the other way. All rates are per frame.
class AvatarMirrorRotation : public Platform::Component {
public:
    static constexpr float RESET_SPEED = 0.2f;
    static constexpr float MIN_RESET_ROTATION = 2;  // degrees; the rest is a jump

    Platform::Ref<Platform::Object> avatar, avatarReflection;
    float rotationSpeed = 0.03f;  // degrees for a pixel of the finger's way
    float inertia = 0.98f;        // what is left of the speed after a frame without a finger

    // Both do nothing on the way back.
    void PointerDown();
    void PointerUp();
    void TweenToResetAngle();  // back to looking out of the room
    void Reset();

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(AvatarMirrorRotation, Platform::Component, avatar, avatarReflection, rotationSpeed, inertia)

private:
    void Return();
    void RotateByVelocity(float velocity);

    FingerSpin spin;
    bool isReturning = false;
    float lastAngle = 0;  // on the way back
};

}  // namespace Game
