#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/core/Ref.h"
#include "platform/core/Single.h"
#include "platform/physics/Touches.h"
#include "platform/physics2d/Collision2D.h"

class b2World;

namespace Platform {

class Body2D;
class Collider2D;

// What a ray hits first; false when there is nothing.
struct RayHit2D {
    Ref<Platform::Collider2D> Collider;
    Vector2 Point = {0, 0}, Normal = {0, 0};
    float Distance = 0;
    explicit operator bool() const { return bool(Collider); }
};

// The world of the peg game: everything in the plane of x and y. See Collider2D and Body2D, which take part in it.
class Physics2D : public Single<Physics2D> {
public:
    Physics2D();
    ~Physics2D();

    // The nearest solid collider on these layers, but none that the ray starts in.
    RayHit2D Raycast(Vector2 origin, Vector2 direction, float length, std::uint32_t layers);

    // --- For the components of this folder ---
    b2World& World() const;
    // Tells the simulation what code has written to fields and transforms.
    void Refresh();

    void Add(Collider2D& collider);
    void Remove(Collider2D& collider);
    void Add(Body2D& body);
    void Remove(Body2D& body);
    bool BodiesChanged() const { return bodiesChanged; }
    Body2D* HolderOf(const Object& object) const;  // the nearest body on it or above

private:
    struct Simulation;

    void Step();

    std::unique_ptr<Simulation> simulation;
    std::vector<Collider2D*> colliders;
    std::vector<Body2D*> bodies;  // one above another comes first
    bool bodiesChanged = false;
    Touches<Collider2D, Collision2D> touches;
};

}  // namespace Platform
