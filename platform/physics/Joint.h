#pragma once

#include <memory>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

class btRigidBody;
class btTypedConstraint;

namespace Platform {

class Body;

// Ties the body on its object to another one, at the place where both are when it begins. Without a connected body it does nothing:
// set that to none to let go.
class Joint : public Component {
public:
    Joint();
    ~Joint() override;

    Ref<Body> ConnectedBody;
    Vector3 Anchor = {0, 0, 0};  // on its own object, in its units

    void OnRunningChanged() override;
    COMPONENT(Joint, Component, ConnectedBody, Anchor)

protected:
    // The anchor as each body sees it.
    virtual std::unique_ptr<btTypedConstraint> Make(btRigidBody& own, btRigidBody& other, Vector3 ownAnchor, Vector3 otherAnchor) const = 0;

private:
    friend class Physics;

    void Refresh();
    void LetGo();

    Body* own = nullptr;  // those that it ties now
    Body* other = nullptr;
    std::unique_ptr<btTypedConstraint> constraint;
};

}  // namespace Platform
