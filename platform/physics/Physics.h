#pragma once

#include <cstdint>
#include <limits>
#include <memory>
#include <optional>
#include <unordered_map>
#include <vector>

#include "platform/core/Maths.h"
#include "platform/core/Ref.h"
#include "platform/core/Single.h"
#include "platform/physics/Collision.h"
#include "platform/physics/Touches.h"

class btDiscreteDynamicsWorld;

namespace Platform {

class Body;
class Collider;
class Joint;

// What a ray hits first; false when there is nothing.
struct RayHit {
    Ref<Platform::Collider> Collider;
    Vector3 Point = {0, 0, 0}, Normal = {0, 0, 0};
    float Distance = 0;
    explicit operator bool() const { return bool(Collider); }
};

// The 3D world: bodies, triggers and rays. See Collider, Body, Joint and CharacterMover, which take part in it.
class Physics : public Single<Physics> {
public:
    static constexpr float ENDLESS = std::numeric_limits<float>::infinity();

    Physics();
    ~Physics();

    const Vector3 Gravity = {0, -9.81f, 0};

    // The nearest collider on the way, triggers included, but none that the ray starts in. `layers` is a mask as ProjectSettings
    // gives it; without one every layer counts but "Ignore Raycast".
    RayHit Raycast(Vector3 origin, Vector3 direction, float length = ENDLESS, std::optional<std::uint32_t> layers = {});

    // --- For the components of this folder ---
    enum Group { OF_COLLIDERS = 1, OF_BODIES = 2, EVERYTHING = 3 };
    btDiscreteDynamicsWorld& World() const;
    // Tells the simulation what code has written to fields and transforms.
    void Refresh();

    void Add(Collider& collider);
    void Remove(Collider& collider);
    void Add(Body& body);
    void Remove(Body& body);
    void Add(Joint& joint);
    void Remove(Joint& joint);

    // Movers and bodies carry the colliders on their object and below.
    void AddCarrier(const Object& object, Body* body);
    void RemoveCarrier(const Object& object);
    bool CarriersChanged() const { return carriersChanged; }
    const Object* CarrierOf(const Object& object) const;  // the topmost one; none above a fixed thing
    Body* HolderOf(const Object& object) const;           // the nearest body

private:
    struct Simulation;

    void Step();
    void FindTouches();
    void FindTriggers();

    std::unique_ptr<Simulation> simulation;
    std::vector<Collider*> colliders;
    std::vector<Body*> bodies;  // one above another comes first
    std::vector<Joint*> joints;
    std::unordered_map<const Object*, Body*> carriers;
    bool carriersChanged = false;
    Touches<Collider, Collision> touches;
};

}  // namespace Platform
