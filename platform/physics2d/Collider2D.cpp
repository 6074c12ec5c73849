/*
 * Keeps one Box2D fixture in line with a collider's fields and the transform of its object.
 * Refresh gathers the present values, compares them with those the simulation was last told, and
 * passes on a difference through Leave, Place and SetMaterial. The fixture hangs either on the
 * body of the holder or on a static body of the collider's own, and a change of holder clears it
 * away before Place builds it anew.
 */
#include "platform/physics2d/Collider2D.h"

#include "platform/physics2d/Body2D.h"
#include "platform/physics2d/Box2D.h"
#include "platform/physics2d/Physics2D.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(Collider2D)

namespace {

long made = 0;
constexpr float SMALLEST = 0.02f;  // a collider with a shorter side is none: the library can't tell its corners apart

const PhysicsMaterial2D PLAIN;
const b2BodyDef STATIC;

// The library allows to change a shape in place as long as it keeps its number of corners. Contacts then live on.
bool ReplaceShape(b2Shape& old, const b2Shape& shape) {
    // A circle takes any other circle, a polygon only one with as many corners; false tells
    // Reshape to make a new fixture.
    if (old.GetType() != shape.GetType()) return false;
    if (shape.GetType() == b2Shape::e_circle) {
        static_cast<b2CircleShape&>(old) = static_cast<const b2CircleShape&>(shape);
        return true;
    }
    auto& polygon = static_cast<b2PolygonShape&>(old);
    const auto& wanted = static_cast<const b2PolygonShape&>(shape);
    if (polygon.m_count != wanted.m_count) return false;
    polygon = wanted;
    return true;
}

}  // namespace

Collider2D::Collider2D() : age(++made) {}
Collider2D::~Collider2D() = default;

void Collider2D::OnRunningChanged() {
    if (Running())
        Physics2D::Get().Add(*this);
    else
        Physics2D::Get().Remove(*this);
}

void Collider2D::Refresh() {
    const Transform& transform = Owner().Transform;
    const PhysicsMaterial2D& material = Material ? *Material : PLAIN;
    Known now = known;
    now.Pose = transform.Version();
    now.Centre = Centre;
    now.Layer = Owner().Layer;
    now.IsTrigger = IsTrigger;
    now.Bounce = material.Bounce;
    now.Friction = material.Friction;
    // The scale is read again only when the version of the transform has moved on; until then the
    // copy from known stands.
    if (now.Pose != known.Pose) now.Scale = Vector2(transform.Scale());
    now.Measures = Measures(now.Scale);
    if (now.Pose != known.Pose || Physics2D::Get().BodiesChanged()) now.Holder = Physics2D::Get().HolderOf(Owner());
    if (now == known) return;
    // Stored before the work starts, because Place reads its holder and scale from known.
    const Known old = std::exchange(known, now);

    if (now.Holder != old.Holder) Leave();
    // Mirrored scales give negative lengths, hence abs. Measures of 1 by 0.01 leave no fixture.
    if (std::min(std::abs(now.Measures.x), std::abs(now.Measures.y)) < SMALLEST) return Leave();
    Place();
    fixture->SetSensor(now.IsTrigger);
    // The library asks ShouldCollide when a pair comes up, so existing pairs must be put to it
    // again.
    if (now.Layer != old.Layer) fixture->Refilter();
    SetMaterial(now.Bounce, now.Friction);
}

void Collider2D::Place() {
    const Transform& transform = Owner().Transform;
    const b2Vec2 centre = ToBox2D(Vector2(transform.ToWorld(Vector3(Centre, 0))));
    const float angle = AngleOf(transform);
    if (known.Holder) {
        b2Body& body = *known.Holder->simulated;
        // The shape is given in the body's own space: an object at 90 degrees on a body at 30 gets
        // a shape turned by 60.
        Reshape(body, *MakeShape(known.Scale, FromBox2D(body.GetLocalPoint(centre)), angle - body.GetAngle()));
        known.Holder->massChanged = true;
    } else {
        if (!fixed) fixed = Physics2D::Get().World().CreateBody(&STATIC);
        Reshape(*fixed, *MakeShape(known.Scale, {0, 0}, 0));
        fixed->SetTransform(centre, angle);
    }
}

void Collider2D::Reshape(b2Body& body, const b2Shape& shape) {
    // Setting the same pose again makes the library update the bounds of the changed shape,
    // without which it would look for contacts at the old place.
    if (fixture && ReplaceShape(*fixture->GetShape(), shape)) return body.SetTransform(body.GetPosition(), body.GetAngle());
    if (fixture) body.DestroyFixture(fixture);
    b2FixtureDef definition;
    // CreateFixture clones the shape, so the caller's temporary may go.
    definition.shape = &shape;
    definition.userData.pointer = reinterpret_cast<std::uintptr_t>(this);
    fixture = body.CreateFixture(&definition);
}

void Collider2D::SetMaterial(float bounce, float friction) {
    if (fixture->GetRestitution() == bounce && fixture->GetFriction() == friction) return;
    fixture->SetRestitution(bounce);
    fixture->SetFriction(friction);
    // A contact keeps the mixed values from when it was made, so those under way must mix them
    // again.
    for (b2ContactEdge* edge = fixture->GetBody()->GetContactList(); edge; edge = edge->next) {
        edge->contact->ResetRestitution();
        edge->contact->ResetFriction();
    }
}

void Collider2D::Leave() {
    if (fixture) fixture->GetBody()->DestroyFixture(fixture);
    if (fixed) Physics2D::Get().World().DestroyBody(fixed);
    fixture = nullptr;
    fixed = nullptr;
}

}  // namespace Platform
