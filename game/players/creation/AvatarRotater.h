#pragma once

#include "game/characters/FingerSpin.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// Turns its object with the finger, and lets it run out. All rates are per frame.
class AvatarRotater : public Platform::Component {
public:
    static constexpr int RESET_ANGLE = 90;  // degrees, about the vertical axis

    float rotationSpeed = 0.03f;  // degrees for a pixel of the finger's way
    float inertia = 0.98f;        // what is left of the speed after a frame without a finger

    void PointerDown() { spin.PointerDown(); }
    void PointerUp() { spin.PointerUp(); }
    void Reset();

    void OnFrame() override;

    COMPONENT(AvatarRotater, Platform::Component, rotationSpeed, inertia)

private:
    FingerSpin spin;
};

}  // namespace Game
