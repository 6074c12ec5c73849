/*
 * Makes a hinge about Axis, or a ball joint when the axis is too short to be normalised.
 */
#include "platform/physics/HingeJoint.h"

#include "platform/physics/Body.h"
#include "platform/physics/Bullet.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(HingeJoint)

std::unique_ptr<btTypedConstraint> HingeJoint::Make(btRigidBody& own, btRigidBody& other, Vector3 ownAnchor, Vector3 otherAnchor) const {
    if (glm::length(Axis) < 1e-6f) return std::make_unique<btPoint2PointConstraint>(own, other, ToBullet(ownAnchor), ToBullet(otherAnchor));
    const btVector3 axis = ToBullet(glm::normalize(Axis));
    const btVector3 world = own.getWorldTransform().getBasis() * axis;
    // The transpose of a rotation is its inverse, so this is the same world direction as the other
    // body sees it, and the joint starts out aligned.
    const btVector3 otherAxis = other.getWorldTransform().getBasis().transpose() * world;
    return std::make_unique<btHingeConstraint>(own, other, ToBullet(ownAnchor), ToBullet(otherAnchor), axis, otherAxis);
}

}  // namespace Platform
