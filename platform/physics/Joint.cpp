/*
 * Ties the body of its own object to another one with a constraint that Make supplies. Refresh
 * builds it when the connected body has changed, and tries again at each call while a rigid body
 * is lacking, so bodies should be refreshed first.
 */
#include "platform/physics/Joint.h"

#include "platform/physics/Body.h"
#include "platform/physics/Bullet.h"
#include "platform/physics/Physics.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Joint)

Joint::Joint() = default;
Joint::~Joint() = default;

void Joint::OnRunningChanged() {
    if (Running())
        Physics::Get().Add(*this);
    else
        Physics::Get().Remove(*this);
}

void Joint::Refresh() {
    Body* wanted = ConnectedBody.Get();
    if (constraint && wanted == other) return;
    LetGo();
    own = Owner().Get<Body>();
    if (!wanted || !wanted->rigid || !own || !own->rigid || wanted == own) return;
    other = wanted;
    const btVector3 anchor = ToBullet(Owner().Transform.ToWorld(Anchor));
    // The constraint wants the one world anchor in each body's own space.
    const auto seenBy = [&](const Body& body) { return FromBullet(body.rigid->getWorldTransform().invXform(anchor)); };
    constraint = Make(*own->rigid, *other->rigid, seenBy(*own), seenBy(*other));
    // With true, the two linked bodies don't collide with each other.
    Physics::Get().World().addConstraint(constraint.get(), true);
}

void Joint::LetGo() {
    // The world keeps a plain pointer, so the constraint is taken out before it is destroyed.
    if (constraint) Physics::Get().World().removeConstraint(constraint.get());
    constraint.reset();
    own = other = nullptr;
}

}  // namespace Platform
