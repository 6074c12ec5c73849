#pragma once

#include "platform/physics/CapsuleCollider.h"

namespace Platform {

// Walks an upright capsule through the world: along walls, up and down slopes and low steps, never into solids. The capsule is itself
// a solid collider of its object, by which triggers know a character. Code that writes the object's position moves it unhindered.
class CharacterMover : public CapsuleCollider {
public:
    float WallGap = 0.02f;     // units that it keeps from everything
    float StepHeight = 0.05f;  // of steps that it climbs
    float SlopeLimit = 50;     // degrees; steeper ground is a wall

    // Moves by this way at once, as far as solids let it.
    void Move(Vector3 way);
    // The way that the last move really made, per second: 0 towards a wall, and 0 downwards on flat ground.
    Vector3 Velocity() const { return velocity; }

    void OnRunningChanged() override;
    COMPONENT(CharacterMover, CapsuleCollider, WallGap, StepHeight, SlopeLimit)

private:
    Vector3 velocity = {0, 0, 0};
    float lift = 0;  // how far the ground raised it in the last move
};

}  // namespace Platform
