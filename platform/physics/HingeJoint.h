#pragma once

#include "platform/physics/Joint.h"

namespace Platform {

// Turns about one axis of its object; with the axis (0, 0, 0) about all of them, like a ball in its socket.
class HingeJoint : public Joint {
public:
    Vector3 Axis = {1, 0, 0};
    COMPONENT(HingeJoint, Joint, Axis)

protected:
    std::unique_ptr<btTypedConstraint> Make(btRigidBody& own, btRigidBody& other, Vector3 ownAnchor, Vector3 otherAnchor) const override;
};

}  // namespace Platform
