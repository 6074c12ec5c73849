#pragma once

#include <memory>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

class btCompoundShape;
class btRigidBody;

namespace Platform {

class Collider;

// Moves its object by the laws of physics, with all solid colliders on it and below as one rigid thing (up to the next body below).
// The origin of the object is its centre of mass. Writing a transform, its own or one above, moves it along and keeps its velocity.
class Body : public Component {
public:
    Body();
    ~Body() override;

    float Mass = 1;
    float Drag = 0;  // share of the speed that is lost per second
    float AngularDrag = 0.05f;
    bool UseGravity = true;
    bool IsKinematic = false;  // moved by code alone, and pushes others away
    bool FreezeRotation = false;

    Vector3 Velocity() const;
    void SetVelocity(Vector3 velocity);
    Vector3 AngularVelocity() const;  // radians per second about each world axis
    void SetAngularVelocity(Vector3 velocity);

    void AddForce(Vector3 force);  // for the next step
    void AddImpulse(Vector3 impulse);
    void AddTorqueImpulse(Vector3 impulse);

    void OnRunningChanged() override;
    COMPONENT(Body, Component, Mass, Drag, AngularDrag, UseGravity, IsKinematic, FreezeRotation)

private:
    friend class Collider;
    friend class Joint;
    friend class Physics;

    void AddPart(Collider& part);
    void RemovePart(Collider& part);
    void PartChanged() { partsChanged = true; }
    Collider* SolidAt(int index) const;  // as the simulation counts them

    void Refresh();       // tells the simulation what has changed
    bool RefreshParts();  // true when the solid parts differ from before
    void Join();
    void Leave();
    void ReadBack();               // takes the pose that the simulation has found
    btRigidBody* Current() const;  // up to date; none while it is not running

    // What the simulation knows, beside the pose.
    struct Known {
        float Mass = 0, Drag = 0, AngularDrag = 0;
        bool UseGravity = false, IsKinematic = false, FreezeRotation = false;
        int Layer = 0;
        const Object* Carrier = nullptr;
        bool operator==(const Known&) const = default;
    } known;
    std::uint32_t knownPose = 0;
    std::vector<Collider*> parts;  // colliders that move with it
    bool partsChanged = true;
    std::unique_ptr<btCompoundShape> shape;
    std::unique_ptr<btRigidBody> rigid;
};

}  // namespace Platform
