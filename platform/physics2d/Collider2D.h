#pragma once

#include <memory>

#include "platform/core/Maths.h"
#include "platform/physics2d/PhysicsMaterial2D.h"
#include "platform/scene/ComponentType.h"

class b2Body;
class b2Fixture;
class b2Shape;

namespace Platform {

class Body2D;

// A flat shape in the world, seen along the z axis. Without a body on its object or above it is fixed. It follows the pose and scale
// of its object; with a scale of 0 there is none. What is written to the fields counts from the next step or ray on, and a collider
// that is being touched goes on touching.
//
// Its object and the other one's are told when a body touches it: see the notices of Component.
class Collider2D : public Component {
public:
    Collider2D();
    ~Collider2D() override;

    bool IsTrigger = false;
    Vector2 Centre = {0, 0};  // from the object, in its units
    std::shared_ptr<PhysicsMaterial2D> Material;

    long Age() const { return age; }  // higher = made later
    void OnRunningChanged() override;

    COMPONENT(Collider2D, Component, IsTrigger, Centre, Material)

protected:
    // The lengths that the shape is made of, at this scale of the object.
    virtual Vector2 Measures(Vector2 scale) const = 0;
    virtual std::unique_ptr<b2Shape> MakeShape(Vector2 scale, Vector2 centre, float angle) const = 0;

private:
    friend class Physics2D;

    void Refresh();  // tells the simulation what has changed
    void Place();
    void Reshape(b2Body& body, const b2Shape& shape);
    void SetMaterial(float bounce, float friction);
    void Leave();

    // What the simulation knows.
    struct Known {
        std::uint32_t Pose = 0;
        Vector2 Centre = {0, 0}, Scale = {0, 0}, Measures = {0, 0};
        int Layer = 0;
        bool IsTrigger = false;
        float Bounce = 0, Friction = 0;
        Body2D* Holder = nullptr;  // the nearest body on its object or above
        bool operator==(const Known&) const = default;
    } known;
    const long age;
    b2Body* fixed = nullptr;  // its own, while no body holds it
    b2Fixture* fixture = nullptr;
};

}  // namespace Platform
