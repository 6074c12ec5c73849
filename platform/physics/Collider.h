#pragma once

#include <memory>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

class btCollisionObject;
class btCollisionShape;

namespace Platform {

class Body;

// A shape in the world. Solid ones stop movers and bodies, triggers only notice them; rays see both. It follows the pose and scale of
// its object. What is written to the fields counts from the next step, move or ray on.
//
// Its object and the other one's are told when they touch, if at least one is a trigger and at least one belongs to a mover or a body
// (on its object or above), and also when a body touches a solid: see the notices of Component, and Touches for their order.
class Collider : public Component {
public:
    Collider();
    ~Collider() override;

    bool IsTrigger = false;
    Vector3 Centre = {0, 0, 0};  // from the object, in its units

    long Age() const { return age; }  // higher = made later
    void OnRunningChanged() override;

    COMPONENT(Collider, Component, IsTrigger, Centre)

protected:
    // The lengths that the shape is made of, at this scale of the object. When they change the shape is made anew.
    virtual Vector3 Measures(Vector3 scale) const = 0;
    virtual std::unique_ptr<btCollisionShape> MakeShape(Vector3 measures) const = 0;

private:
    friend class Physics;
    friend class Body;

    void Refresh();  // tells the simulation what has changed
    void Leave();

    // What the simulation knows.
    struct Known {
        std::uint32_t Pose = 0;
        Vector3 Centre = {0, 0, 0}, Scale = {0, 0, 0}, Measures = {0, 0, 0};
        int Layer = 0;
        bool IsTrigger = false;
        const Object* Carrier = nullptr;  // the topmost object above that has a mover or a body
        Body* Holder = nullptr;           // the nearest body above
        bool operator==(const Known&) const = default;
    } known;
    const long age;
    std::unique_ptr<btCollisionShape> shape;
    std::unique_ptr<btCollisionObject> object;
};

}  // namespace Platform
