/*
 * Builds a Bullet constraint that leaves all six axes free and puts a damped spring on the three
 * linear ones, so the bodies can still turn freely.
 */
#include "platform/physics/SpringJoint.h"

#include <BulletDynamics/ConstraintSolver/btGeneric6DofSpring2Constraint.h>

#include "platform/physics/Body.h"
#include "platform/physics/Bullet.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(SpringJoint)

std::unique_ptr<btTypedConstraint> SpringJoint::Make(btRigidBody& own, btRigidBody& other, Vector3 ownAnchor, Vector3 otherAnchor) const {
    // A stiffer spring would throw its bodies back further than they came, step by step.
    const float moved = 1 / std::max(own.getInvMass() + other.getInvMass(), 1e-6f);
    // At this limit the spring alone closes its gap in one step. Two masses of 2 count as 1
    // together, so at most 1 / STEP² is allowed.
    const float stiffness = std::min(Spring, moved / (Loop::STEP * Loop::STEP));

    const auto at = [](Vector3 anchor) { return btTransform(btQuaternion::getIdentity(), ToBullet(anchor)); };
    auto spring = std::make_unique<btGeneric6DofSpring2Constraint>(other, own, at(otherAnchor), at(ownAnchor));
    for (int axis = 0; axis < 6; ++axis) spring->setLimit(axis, 1, -1);  // lower above upper: free
    for (int axis = 0; axis < 3; ++axis) {
        spring->enableSpring(axis, true);
        // False turns off Bullet's own limit on stiffness, as it is limited above.
        spring->setStiffness(axis, stiffness, false);
        spring->setDamping(axis, Damper);
        // At rest the two anchors coincide.
        spring->setEquilibriumPoint(axis, 0);
    }
    return spring;
}

}  // namespace Platform
