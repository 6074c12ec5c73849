/*
 * Runs the 3D simulation on top of a Bullet world. Each step brings fields and transforms into the
 * world, lets Bullet move the bodies, writes their poses back and collects contacts and trigger
 * overlaps in touches, which tells the components in a phase of its own. Components enter and
 * leave through Add and Remove; the lists hold plain pointers, so a component must be removed
 * before it dies. The carriers map decides which pairs may meet at all.
 */
#include "platform/physics/Physics.h"

#include "platform/physics/Body.h"
#include "platform/physics/Bullet.h"
#include "platform/physics/Collider.h"
#include "platform/physics/Gaps.h"
#include "platform/physics/Joint.h"
#include "platform/scene/Loop.h"
#include "platform/scene/ProjectSettings.h"

namespace Platform {
namespace {

constexpr float LONGEST_RAY = 1e4f;

// Those that a ray sees when nothing is said.
std::uint32_t SeenLayers() {
    const auto& names = ProjectSettings::Get().Layers;
    const auto ignored = std::find(names.begin(), names.end(), "Ignore Raycast");
    // Clears the one bit of that layer: at index 2 the mask is 0xFFFFFFFB.
    return ignored == names.end() ? ~0u : ~(1u << (ignored - names.begin()));
}

}  // namespace

// A collider is an object of its own: rays, movers and triggers meet it there. Bodies are further objects, made of the solid colliders
// that they carry: they meet each other and the solids that nobody carries.
struct Physics::Simulation : btOverlapFilterCallback {
    // Room for a level's contacts; more of them take theirs from the heap.
    static btDefaultCollisionConstructionInfo Room() {
        btDefaultCollisionConstructionInfo room;
        room.m_defaultMaxPersistentManifoldPoolSize = room.m_defaultMaxCollisionAlgorithmPoolSize = 512;
        return room;
    }

    btDefaultCollisionConfiguration Configuration{Room()};
    btCollisionDispatcher Dispatcher{&Configuration};
    btDbvtBroadphase Broadphase;
    btSequentialImpulseConstraintSolver Solver;
    btDiscreteDynamicsWorld World{&Dispatcher, &Broadphase, &Solver, &Configuration};

    Simulation() {
        // Bullet now updates only the bounds of active objects in a step, so a resting one that is
        // moved needs its bounds updated explicitly.
        World.setForceUpdateAllAabbs(false);
        // Replaces Bullet's own test of groups and masks. It is asked when a pair is about to
        // enter the cache; a later change of the answer does not take the pair out.
        Broadphase.getOverlappingPairCache()->setOverlapFilterCallback(this);
        Dispatcher.setNearCallback([](btBroadphasePair& pair, btCollisionDispatcher& dispatcher, const btDispatcherInfo& info) {
            // Pairs without a body stay in the cache for FindTriggers, but get no contacts from
            // Bullet.
            if ((pair.m_pProxy0->m_collisionFilterGroup | pair.m_pProxy1->m_collisionFilterGroup) & OF_BODIES)
                btCollisionDispatcher::defaultNearCallback(pair, dispatcher, info);
        });
    }

    // Whether two things that are near each other can touch at all.
    bool needBroadphaseCollision(btBroadphaseProxy* a, btBroadphaseProxy* b) const override {
        const Physics& physics = Physics::Get();
        const Body* bodyA = BodyOf(ObjectOf(*a));
        const Body* bodyB = BodyOf(ObjectOf(*b));
        const Collider* colliderA = ColliderOf(ObjectOf(*a));
        const Collider* colliderB = ColliderOf(ObjectOf(*b));
        const Object& ownerA = bodyA ? bodyA->Owner() : colliderA->Owner();
        const Object& ownerB = bodyB ? bodyB->Owner() : colliderB->Owner();
        // The topmost carrier stands for everything below it, so a body never meets another one
        // above or below it, nor the colliders that either carries.
        if (physics.CarrierOf(ownerA) == physics.CarrierOf(ownerB)) return false;  // also when nobody carries them
        if (!ProjectSettings::Get().Meet(ownerA.Layer, ownerB.Layer)) return false;
        if (bodyA && bodyB) return !bodyA->IsKinematic || !bodyB->IsKinematic;
        // Two solid colliders are of no interest here: solids meet through bodies.
        if (!bodyA && !bodyB) return colliderA->IsTrigger || colliderB->IsTrigger;
        const Collider& fixed = bodyA ? *colliderB : *colliderA;
        // A solid under a body is already part of that body. One under a carrier without a body
        // has no holder and still stops bodies.
        return !fixed.IsTrigger && !physics.HolderOf(fixed.Owner()) && !(bodyA ? bodyA : bodyB)->IsKinematic;
    }
};

Physics::Physics()
    : simulation(std::make_unique<Simulation>()),
      touches({{&Component::OnTriggerExit, &Component::OnTriggerEnter, &Component::OnTriggerStay},
               {&Component::OnCollisionExit, &Component::OnCollisionEnter, &Component::OnCollisionStay}}) {
    Loop::Get().At(Phase::StepPhysics, [this] { Step(); });
    Loop::Get().At(Phase::StepNotices, [this] { touches.Tell(); });
}

Physics::~Physics() = default;

btDiscreteDynamicsWorld& Physics::World() const {
    return simulation->World;
}

// --- One step ---

void Physics::Step() {
    Refresh();
    if (!bodies.empty()) {
        // With no substeps allowed, Bullet advances by exactly this time at once and keeps no
        // remainder.
        simulation->World.stepSimulation(Loop::STEP, 0);
        for (Body* body : bodies) body->ReadBack();
        // ReadBack has moved transforms, so the collider objects must follow before anything looks
        // for touches.
        Refresh();
        FindTouches();
    }
    // Needs no bodies: collider objects can overlap without them.
    FindTriggers();
}

void Physics::Refresh() {
    // Bodies are made of colliders and joints tie bodies, so each kind comes before the one that
    // builds on it. The flag falls last, so that all of them can still see it.
    for (Collider* collider : colliders) collider->Refresh();
    for (Body* body : bodies) body->Refresh();
    for (Joint* joint : joints) joint->Refresh();
    carriersChanged = false;
}

void Physics::FindTouches() {
    btCollisionDispatcher& dispatcher = simulation->Dispatcher;
    const auto partOf = [](const btCollisionObject& object, int part) {
        const Body* body = BodyOf(object);
        return body ? body->SolidAt(part) : ColliderOf(object);
    };
    for (int i = 0; i < dispatcher.getNumManifolds(); ++i) {
        const btPersistentManifold& manifold = *dispatcher.getManifoldByIndexInternal(i);
        // A manifold can exist for things that are merely near each other; without contacts they
        // do not touch.
        if (manifold.getNumContacts() == 0) continue;
        const btManifoldPoint& point = manifold.getContactPoint(0);
        // For a body the index in the contact leads to the collider that was hit; any other object
        // is its collider.
        Collider* a = partOf(*manifold.getBody0(), point.m_index0);
        Collider* b = partOf(*manifold.getBody1(), point.m_index1);
        // Bullet's normal points from the second object to the first, which is out of b as Add
        // wants it. A pair that comes up in several manifolds is reduced to one by touches.
        if (a && b) touches.Add(*a, *b, true, FromBullet(point.getPositionWorldOnB()), FromBullet(point.m_normalWorldOnB));
    }
}

void Physics::FindTriggers() {
    // Bullet's step looked for pairs before it moved the bodies, and without bodies there was no
    // step, so they are found again for the present poses.
    simulation->World.computeOverlappingPairs();
    const btBroadphasePairArray& pairs = simulation->Broadphase.getOverlappingPairCache()->getOverlappingPairArray();
    for (int i = 0; i < pairs.size(); ++i) {
        const btCollisionObject& a = ObjectOf(*pairs[i].m_pProxy0);
        const btCollisionObject& b = ObjectOf(*pairs[i].m_pProxy1);
        Collider* colliderA = ColliderOf(a);
        Collider* colliderB = ColliderOf(b);
        // A pair only says that the bounds overlap, so the shapes are tested too. Pairs with a
        // body drop out here, as it has no collider of its own.
        if (colliderA && colliderB && Overlap(a, b)) touches.Add(*colliderA, *colliderB, false);
    }
}

// --- Rays ---

RayHit Physics::Raycast(Vector3 origin, Vector3 direction, float length, std::optional<std::uint32_t> layers) {
    struct Nearest : btCollisionWorld::ClosestRayResultCallback {
        std::uint32_t Layers;
        Nearest(const btVector3& from, const btVector3& to, std::uint32_t layers) : ClosestRayResultCallback(from, to), Layers(layers) {}
        bool needsCollision(btBroadphaseProxy* proxy) const override {
            // Bodies are passed over; the ray meets the colliders that they carry as objects of
            // their own.
            const Collider* collider = ColliderOf(ObjectOf(*proxy));
            return collider && (Layers & (1u << collider->Owner().Layer));
        }
    };
    // An endless ray would give Bullet an infinite end point.
    length = std::min(length, LONGEST_RAY);
    // Written as negations so that NaN is refused as well; a direction of zero could not be
    // normalized.
    if (!(length > 0) || !(glm::length(direction) > 0)) return {};
    // The ray must see what code has changed since the last step.
    Refresh();
    direction = glm::normalize(direction);
    const btVector3 from = ToBullet(origin), to = ToBullet(origin + direction * length);
    Nearest nearest(from, to, layers.value_or(SeenLayers()));
    simulation->World.rayTest(from, to, nearest);
    if (!nearest.hasHit()) return {};
    // The fraction is a share of the ray: 0.2 on a length of 50 is a distance of 10.
    return {ColliderOf(*nearest.m_collisionObject), FromBullet(nearest.m_hitPointWorld), FromBullet(nearest.m_hitNormalWorld),
            length * nearest.m_closestHitFraction};
}

// --- Who takes part ---

void Physics::Add(Collider& collider) {
    colliders.push_back(&collider);
}

void Physics::Remove(Collider& collider) {
    std::erase(colliders, &collider);
    touches.Forget(collider);
    // Has to come before known is cleared, which is where the holder is found.
    if (collider.known.Holder) collider.known.Holder->RemovePart(collider);
    collider.Leave();
    collider.object.reset();
    collider.known = {};
}

void Physics::Add(Body& body) {
    bodies.push_back(&body);
    AddCarrier(body.Owner(), &body);
}

void Physics::Remove(Body& body) {
    // Constraints refer to the rigid body, so they go before it does.
    for (Joint* joint : joints)
        if (joint->own == &body || joint->other == &body) joint->LetGo();
    for (Collider* part : body.parts) part->known = {};  // they stand alone from now on
    body.parts.clear();
    body.Leave();
    // The rigid body points to its shape without owning it, so it goes first.
    body.rigid.reset();
    body.shape.reset();
    body.known = {};
    std::erase(bodies, &body);
    RemoveCarrier(body.Owner());
}

void Physics::Add(Joint& joint) {
    joints.push_back(&joint);
}

void Physics::Remove(Joint& joint) {
    joint.LetGo();
    std::erase(joints, &joint);
}

void Physics::AddCarrier(const Object& object, Body* body) {
    carriers[&object] = body;
    carriersChanged = true;
}

void Physics::RemoveCarrier(const Object& object) {
    carriers.erase(&object);
    carriersChanged = true;
}

// Walks all the way up and keeps the last match: with carriers A and B, B below A, an object under
// B gets A, whereas HolderOf gives B if that is a body.
const Object* Physics::CarrierOf(const Object& object) const {
    const Object* topmost = nullptr;
    if (!carriers.empty())
        for (const Object* above = &object; above; above = above->Parent())
            if (carriers.contains(above)) topmost = above;
    return topmost;
}

Body* Physics::HolderOf(const Object& object) const {
    // Carriers without a body are stepped over, and the search goes on above them.
    if (!carriers.empty())
        for (const Object* above = &object; above; above = above->Parent())
            if (const auto found = carriers.find(above); found != carriers.end() && found->second) return found->second;
    return nullptr;
}

}  // namespace Platform
