#pragma once

#include "platform/physics/Joint.h"

namespace Platform {

// Pulls its anchor back to the place on the connected body where it began.
class SpringJoint : public Joint {
public:
    float Spring = 10;    // force per unit of distance
    float Damper = 0.2f;  // force per unit of speed
    COMPONENT(SpringJoint, Joint, Spring, Damper)

protected:
    std::unique_ptr<btTypedConstraint> Make(btRigidBody& own, btRigidBody& other, Vector3 ownAnchor, Vector3 otherAnchor) const override;
};

}  // namespace Platform
