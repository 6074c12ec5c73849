/*
 * Keeps one collision object of the physics world in step with a collider. Refresh gathers a new
 * Known and stops if it equals the last one; otherwise it informs the bodies concerned, takes the
 * object out of the world if its shape or its relations changed, and then moves or adds it.
 * Body::RefreshParts reads the results, so this has to run before the bodies refresh.
 */
#include "platform/physics/Collider.h"

#include <glm/gtx/component_wise.hpp>

#include "platform/physics/Body.h"
#include "platform/physics/Bullet.h"
#include "platform/physics/Physics.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Collider)

namespace {

long made = 0;
constexpr float SMALLEST = 1e-3f;  // a collider with no side longer than this is none

}  // namespace

Collider::Collider() : age(++made) {}
Collider::~Collider() = default;

void Collider::OnRunningChanged() {
    if (Running())
        Physics::Get().Add(*this);
    else
        Physics::Get().Remove(*this);
}

void Collider::Refresh() {
    const Physics& physics = Physics::Get();
    const Transform& transform = Owner().Transform;
    Known now = known;
    now.Pose = transform.Version();
    now.Centre = Centre;
    now.Layer = Owner().Layer;
    now.IsTrigger = IsTrigger;
    // The scale can only change along with the transform's version, so it is kept until then.
    if (now.Pose != known.Pose) now.Scale = transform.Scale();
    now.Measures = Measures(now.Scale);
    if (now.Pose != known.Pose || physics.CarriersChanged()) {
        now.Carrier = physics.CarrierOf(Owner());
        now.Holder = physics.HolderOf(Owner());
    }
    if (now == known) return;
    const Known old = std::exchange(known, now);

    if (now.Holder != old.Holder) {
        if (old.Holder) old.Holder->RemovePart(*this);
        if (now.Holder) now.Holder->AddPart(*this);
    }
    // Also when the holder is the same, since the shape or its place within the body may differ.
    if (now.Holder) now.Holder->PartChanged();

    const bool reshaped = now.Measures != old.Measures || !object;
    // Out of the world before the old shape is destroyed; adding it again below also forms its
    // pairs anew.
    if (reshaped || now.Layer != old.Layer || now.IsTrigger != old.IsTrigger || now.Carrier != old.Carrier || now.Holder != old.Holder)
        Leave();
    // It has left the world by now, and returns once its measures grow, which counts as reshaped.
    if (glm::compMax(glm::abs(now.Measures)) < SMALLEST) return;
    if (reshaped) {
        shape = MakeShape(now.Measures);
        if (!object) {
            object = std::make_unique<btCollisionObject>();
            object->setUserPointer(this);
            object->forceActivationState(DISABLE_SIMULATION);
        }
        object->setCollisionShape(shape.get());
    }
    object->setWorldTransform(ToBullet(transform.ToWorld(Centre), transform.Rotation()));
    btDiscreteDynamicsWorld& world = physics.World();
    if (object->getBroadphaseHandle())
        world.updateSingleAabb(object.get());
    else
        world.addCollisionObject(object.get(), Physics::OF_COLLIDERS, Physics::EVERYTHING);
}

void Collider::Leave() {
    if (object && object->getBroadphaseHandle()) Physics::Get().World().removeCollisionObject(object.get());
}

}  // namespace Platform
