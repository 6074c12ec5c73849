#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

class b2Body;

namespace Platform {

// Moves its object in the plane by the laws of physics, with all colliders on it and below. The origin of the object is its centre of
// mass. It never sleeps, and never passes through a thin solid. Writing a transform, its own or one above, moves it along and keeps
// its velocity.
class Body2D : public Component {
public:
    float Mass = 1;
    float Drag = 0;  // per second
    float AngularDrag = 0.05f;
    float GravityFactor = 1;
    bool FixedRotation = false;

    Vector2 Velocity() const;
    void SetVelocity(Vector2 velocity);
    float Rotation() const;  // degrees, counter-clockwise
    void SetRotation(float degrees);

    void AddForce(Vector2 force);              // for the next step
    void AddRelativeImpulse(Vector2 impulse);  // along the body's own axes

    void OnRunningChanged() override;
    COMPONENT(Body2D, Component, Mass, Drag, AngularDrag, GravityFactor, FixedRotation)

private:
    friend class Collider2D;
    friend class Physics2D;

    void Refresh();  // tells the simulation what has changed
    void RefreshMass();
    void ReadBack();          // takes the pose that the simulation has found
    b2Body* Current() const;  // up to date; none while it is not running

    std::uint32_t knownPose = 0;
    float knownMass = 0;
    bool massChanged = true;
    b2Body* simulated = nullptr;
};

}  // namespace Platform
