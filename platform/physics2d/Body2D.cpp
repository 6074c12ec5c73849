/*
 * Keeps an object's transform and its Box2D body in agreement while the component runs. Refresh
 * carries settings and written poses into the simulation, RefreshMass the mass, and ReadBack
 * brings the simulated pose out. knownPose is the transform version that both sides last agreed
 * on, which tells writes by code from those of ReadBack.
 */
#include "platform/physics2d/Body2D.h"

#include "platform/physics2d/Box2D.h"
#include "platform/physics2d/Physics2D.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Body2D)

void Body2D::OnRunningChanged() {
    if (Running())
        Physics2D::Get().Add(*this);
    else
        Physics2D::Get().Remove(*this);
}

// --- Motion ---

b2Body* Body2D::Current() const {
    // Brings earlier writes to fields and transforms in first, so that a force or velocity acts on
    // the body as code now sees it.
    if (simulated) Physics2D::Get().Refresh();
    return simulated;
}

Vector2 Body2D::Velocity() const {
    return simulated ? FromBox2D(simulated->GetLinearVelocity()) : Vector2(0);
}
float Body2D::Rotation() const {
    return glm::degrees(AngleOf(Owner().Transform));
}

void Body2D::SetRotation(float degrees) {
    Owner().Transform.Turn({0, 0, 1}, degrees - Rotation());
}

void Body2D::SetVelocity(Vector2 velocity) {
    if (b2Body* body = Current()) body->SetLinearVelocity(ToBox2D(velocity));
}
void Body2D::AddForce(Vector2 force) {
    if (b2Body* body = Current()) body->ApplyForceToCenter(ToBox2D(force), true);
}
void Body2D::AddRelativeImpulse(Vector2 impulse) {
    if (b2Body* body = Current()) body->ApplyLinearImpulseToCenter(body->GetWorldVector(ToBox2D(impulse)), true);
}

// --- What the simulation knows ---

void Body2D::Refresh() {
    const Transform& transform = Owner().Transform;
    if (const std::uint32_t pose = transform.Version(); pose != knownPose) {
        knownPose = pose;
        simulated->SetTransform(ToBox2D(Vector2(transform.Position())), AngleOf(transform));
    }
    simulated->SetLinearDamping(Drag);
    simulated->SetAngularDamping(AngularDrag);
    simulated->SetGravityScale(GravityFactor);
    if (simulated->IsFixedRotation() == FixedRotation) return;
    simulated->SetFixedRotation(FixedRotation);
    // SetFixedRotation makes Box2D recompute the mass from the fixtures, so ours has to be set
    // again.
    massChanged = true;
}

void Body2D::RefreshMass() {
    if (!massChanged && Mass == knownMass) return;
    massChanged = false;
    knownMass = Mass;
    b2MassData whole{0, {0, 0}, 0};
    for (const b2Fixture* fixture = simulated->GetFixtureList(); fixture; fixture = fixture->GetNext()) {
        b2MassData part;
        // Density 1 makes mass equal to area, which serves only to weigh the parts against each
        // other.
        fixture->GetShape()->ComputeMass(&part, 1);
        whole.mass += part.mass;
        whole.I += part.I;
    }
    // Scales the inertia to the wanted mass: area 4 with inertia 8 and a Mass of 2 gives 4.
    // Without area there is nothing to scale.
    if (whole.mass > 0) whole.I *= Mass / whole.mass;
    whole.mass = Mass;
    simulated->SetMassData(&whole);
}

void Body2D::ReadBack() {
    Transform& transform = Owner().Transform;
    const Vector3 old = transform.Position();
    const Vector2 position = FromBox2D(simulated->GetPosition());
    const float turn = simulated->GetAngle() - AngleOf(transform);
    // Box2D counts full turns and the transform does not: 6.5 against 0.2 differs by 6.3, of which
    // about 0.017 is real.
    const float rest = std::remainder(turn, glm::two_pi<float>());
    // A body at rest leaves its transform, and so the version, untouched.
    if (Vector2(old) == position && std::abs(rest) < 1e-5f) return;
    transform.SetPosition({position, old.z});
    if (std::abs(rest) >= 1e-5f) transform.Turn({0, 0, 1}, glm::degrees(rest));
    // Taken after the writes above, or Refresh would send this pose back as a change.
    knownPose = transform.Version();
}

}  // namespace Platform
