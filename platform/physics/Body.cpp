/*
 * Keeps one rigid body of the physics world in step with its scene object, in both directions.
 * Refresh carries a changed pose, changed fields and changed solid parts into the simulation, and
 * ReadBack brings the pose found there back to the transform. Colliders enter themselves as parts,
 * from which RefreshParts builds one compound shape. The setters go through Current, which
 * refreshes a running body first, so that what was written to the fields just before already
 * counts.
 */
#include "platform/physics/Body.h"

#include "platform/physics/Bullet.h"
#include "platform/physics/Collider.h"
#include "platform/physics/Physics.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Body)

namespace {

// The library takes the share of speed lost in one second, compounded; ours is lost evenly over the steps.
float Damping(float drag) {
    // Bullet scales the speed by (1 - damping)^STEP in each step, so this solves for a factor of 1
    // - drag * STEP. With a step of 0.02 s and a drag of 0.5 that is 0.99 per step, and the result
    // is 1 - 0.99^50, about 0.39. The lower bound of 0 keeps a huge drag from giving a negative
    // base, whose power would be NaN.
    return 1 - std::pow(std::max(1 - drag * Loop::STEP, 0.0f), 1 / Loop::STEP);
}

bool AboutEqual(const btTransform& a, const btTransform& b) {
    // The distance is squared, so places may differ by 1e-4 units. A quaternion and its negative
    // are the same turn, hence the absolute value of the dot product.
    return a.getOrigin().distance2(b.getOrigin()) < 1e-8f && std::abs(a.getRotation().dot(b.getRotation())) > 1 - 1e-6f;
}

}  // namespace

Body::Body() = default;
Body::~Body() = default;

void Body::OnRunningChanged() {
    if (Running())
        Physics::Get().Add(*this);
    else
        Physics::Get().Remove(*this);
}

// --- Motion ---

btRigidBody* Body::Current() const {
    if (Running()) Physics::Get().Refresh();
    return rigid.get();
}

// Reads without a refresh, so a body that is not built yet answers 0.
Vector3 Body::Velocity() const {
    return rigid ? FromBullet(rigid->getLinearVelocity()) : Vector3(0);
}
Vector3 Body::AngularVelocity() const {
    return rigid ? FromBullet(rigid->getAngularVelocity()) : Vector3(0);
}

void Body::SetVelocity(Vector3 velocity) {
    if (btRigidBody* body = Current()) body->setLinearVelocity(ToBullet(velocity));
}
void Body::SetAngularVelocity(Vector3 velocity) {
    if (btRigidBody* body = Current()) body->setAngularVelocity(ToBullet(velocity));
}
void Body::AddForce(Vector3 force) {
    if (btRigidBody* body = Current()) body->applyCentralForce(ToBullet(force));
}
void Body::AddImpulse(Vector3 impulse) {
    if (btRigidBody* body = Current()) body->applyCentralImpulse(ToBullet(impulse));
}
void Body::AddTorqueImpulse(Vector3 impulse) {
    if (btRigidBody* body = Current()) body->applyTorqueImpulse(ToBullet(impulse));
}

// --- Parts ---

void Body::AddPart(Collider& part) {
    parts.push_back(&part);
    partsChanged = true;
}
void Body::RemovePart(Collider& part) {
    std::erase(parts, &part);
    partsChanged = true;
}

Collider* Body::SolidAt(int index) const {
    if (index < 0 || index >= shape->getNumChildShapes()) return nullptr;
    // Triggers and absent colliders are left out of the compound shape, so its indices don't match
    // those of `parts`; the shape pointer is what both have in common.
    const auto found =
        std::find_if(parts.begin(), parts.end(), [&](const Collider* part) { return part->shape.get() == shape->getChildShape(index); });
    return found == parts.end() ? nullptr : *found;
}

bool Body::RefreshParts() {
    // The flag is cleared even if the comparison below finds nothing new, so a part that reports a
    // change costs one comparison and not a rebuild.
    if (!std::exchange(partsChanged, false)) return false;
    std::vector<std::pair<btTransform, btCollisionShape*>> solids;
    // Goes by what each collider last told the simulation, not by its public fields, so colliders
    // have to be refreshed before their body. Places are relative to the body's pose, which
    // Refresh has set by now.
    for (const Collider* part : parts)
        if (part->object && part->object->getBroadphaseHandle() && !part->known.IsTrigger)
            solids.emplace_back(rigid->getWorldTransform().inverseTimes(part->object->getWorldTransform()), part->shape.get());

    const int count = static_cast<int>(solids.size());
    // A body that moves together with its parts keeps their relative places and so stays in the
    // world as it is. On the first call there is no shape, and one is built even without parts,
    // because Join needs it.
    bool same = shape && shape->getNumChildShapes() == count;
    for (int i = 0; same && i < count; ++i)
        same = shape->getChildShape(i) == solids[i].second && AboutEqual(shape->getChildTransform(i), solids[i].first);
    if (same) return false;

    // The world must let go of the body before the old shape is destroyed by the assignment below.
    Leave();
    shape = std::make_unique<btCompoundShape>();
    for (const auto& [place, solid] : solids) shape->addChildShape(place, solid);
    rigid->setCollisionShape(shape.get());
    return true;
}

// --- What the simulation knows ---

void Body::Refresh() {
    const Transform& transform = Owner().Transform;
    const btTransform pose = ToBullet(transform.Position(), transform.Rotation());
    if (!rigid) {
        rigid = std::make_unique<btRigidBody>(0, nullptr, nullptr);
        rigid->setUserPointer(this);
        // Join sets gravity for each body; without this flag addRigidBody would overwrite it with
        // the world's own.
        rigid->setFlags(BT_DISABLE_WORLD_GRAVITY);
        rigid->forceActivationState(DISABLE_DEACTIVATION);
        rigid->setInterpolationWorldTransform(pose);
        partsChanged = true;
    }
    // ReadBack stores the version of its own writes, so a difference here means that other code
    // has moved the object.
    if (const std::uint32_t version = transform.Version(); version != knownPose) {
        knownPose = version;
        rigid->setWorldTransform(pose);
        // Between this pose and the last one lies the speed with which a kinematic body pushes.
        if (!IsKinematic) rigid->setInterpolationWorldTransform(pose);
    }
    const Known now{Mass, Drag, AngularDrag, UseGravity, IsKinematic, FreezeRotation, Owner().Layer, Physics::Get().CarrierOf(Owner())};
    // RefreshParts stands first because it has to run even when the fields differ too. Layer and
    // Carrier are not read by Join, but leaving and joining makes the broadphase form the body's
    // pairs anew.
    if (RefreshParts() || now != known) {
        known = now;
        Leave();
        Join();
    }
}

void Body::Join() {
    // To Bullet a mass of 0 means immovable, so a body that should move gets at least 1e-3.
    const float mass = IsKinematic ? 0 : std::max(Mass, 1e-3f);
    btVector3 inertia(1, 1, 1);
    // A compound without children has no extent to reckon with, so the inertia stays at (1, 1, 1).
    if (shape->getNumChildShapes() > 0) shape->calculateLocalInertia(mass, inertia);
    const int flags = rigid->getCollisionFlags() & ~btCollisionObject::CF_KINEMATIC_OBJECT & ~btCollisionObject::CF_STATIC_OBJECT;
    rigid->setMassProps(mass, inertia);
    // setMassProps marks a body of mass 0 as static. The flags were taken before it and are
    // written after it, so a kinematic body ends up as kinematic only.
    rigid->setCollisionFlags(IsKinematic ? flags | btCollisionObject::CF_KINEMATIC_OBJECT : flags);
    rigid->updateInertiaTensor();
    // Bullet stores gravity as a force, multiplied by the mass, so this must come after
    // setMassProps.
    rigid->setGravity(UseGravity ? ToBullet(Physics::Get().Gravity) : btVector3(0, 0, 0));
    rigid->setDamping(Damping(Drag), Damping(AngularDrag));
    rigid->setAngularFactor(FreezeRotation ? 0.0f : 1.0f);
    if (IsKinematic || FreezeRotation) rigid->setAngularVelocity({0, 0, 0});
    if (IsKinematic) rigid->setLinearVelocity({0, 0, 0});
    Physics::Get().World().addRigidBody(rigid.get(), Physics::OF_BODIES, Physics::EVERYTHING);
}

void Body::Leave() {
    if (rigid && rigid->getBroadphaseHandle()) Physics::Get().World().removeRigidBody(rigid.get());
}

void Body::ReadBack() {
    // For a kinematic body the transform is the source, and nothing flows back.
    if (IsKinematic) return;
    Transform& transform = Owner().Transform;
    const btTransform& pose = rigid->getWorldTransform();
    // A body at rest leaves the transform and its version alone, so nothing that watches the
    // version has to refresh.
    if (AboutEqual(pose, ToBullet(transform.Position(), transform.Rotation()))) return;
    transform.SetPosition(FromBullet(pose.getOrigin()));
    transform.SetRotation(FromBullet(pose.getRotation()));
    // Without this the next Refresh would take the simulation's own result for a move from
    // outside.
    knownPose = transform.Version();
}

}  // namespace Platform
