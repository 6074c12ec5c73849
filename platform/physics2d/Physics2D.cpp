/*
 * Runs the Box2D world in which colliders and bodies take part. In each step it tells the world
 * what has changed, lets it move on, notes who touches whom and has the bodies read the result
 * back; the notices follow in a phase of their own. Touches come from two sources that fill the
 * same list: the listener during the step, and a pass over the contacts after it. Rays refresh the
 * world first, as a step does.
 */
#include "platform/physics2d/Physics2D.h"

#include "platform/physics2d/Body2D.h"
#include "platform/physics2d/Box2D.h"
#include "platform/physics2d/Collider2D.h"
#include "platform/physics2d/PhysicsMaterial2D.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/ProjectSettings.h"

namespace Platform {
namespace {

constexpr int VELOCITY_ROUNDS = 8, POSITION_ROUNDS = 3;  // as the library advises

// Relies on the pointer that Collider2D::Reshape puts into the user data of its fixture.
Collider2D& ColliderOf(b2Fixture& fixture) {
    return *reinterpret_cast<Collider2D*>(fixture.GetUserData().pointer);
}

}  // namespace

struct Physics2D::Simulation : b2ContactListener, b2ContactFilter {
    b2World World{{0, -9.81f}};
    Touches<Collider2D, Collision2D>& Found;

    explicit Simulation(Touches<Collider2D, Collision2D>& found) : Found(found) {
        World.SetContactListener(this);
        World.SetContactFilter(this);
    }

    bool ShouldCollide(b2Fixture* a, b2Fixture* b) override {
        return ProjectSettings::Get().Meet(ColliderOf(*a).Owner().Layer, ColliderOf(*b).Owner().Layer);
    }

    // A fast ball can touch and leave within one step, so a touch is noted where it begins, with the triggers around that place.
    void BeginContact(b2Contact* contact) override {
        Note(*contact, true);
        if (IsTrigger(*contact)) return;
        for (const b2Fixture* fixture : {contact->GetFixtureA(), contact->GetFixtureB()})
            for (const b2ContactEdge* near = fixture->GetBody()->GetContactList(); near; near = near->next)
                if (IsTrigger(*near->contact) && OverlapNow(*near->contact)) Note(*near->contact, false);
    }

    static bool IsTrigger(const b2Contact& contact) { return contact.GetFixtureA()->IsSensor() || contact.GetFixtureB()->IsSensor(); }
    static bool OverlapNow(const b2Contact& contact) {
        const b2Fixture& a = *contact.GetFixtureA();
        const b2Fixture& b = *contact.GetFixtureB();
        return b2TestOverlap(a.GetShape(), 0, b.GetShape(), 0, a.GetBody()->GetTransform(), b.GetBody()->GetTransform());
    }

    void Note(b2Contact& contact, bool anew) {
        const bool solid = !IsTrigger(contact);
        b2WorldManifold manifold;
        if (solid) contact.GetWorldManifold(&manifold);  // its normal points out of A
        // B is handed over first and A second, to go with a normal that points out of A. Sensors
        // have no manifold, so a trigger gets zeros for place and normal.
        Found.Add(ColliderOf(*contact.GetFixtureB()), ColliderOf(*contact.GetFixtureA()), solid,
                  solid ? FromBox2D(manifold.points[0]) : Vector2(0), solid ? FromBox2D(manifold.normal) : Vector2(0), solid && anew);
    }
};

Physics2D::Physics2D()
    : touches({{&Component::OnTriggerExit2D, &Component::OnTriggerEnter2D, nullptr}, {nullptr, &Component::OnCollisionEnter2D, nullptr}}) {
    // Made here and not earlier, because it keeps a reference to touches, which must exist by
    // then.
    simulation = std::make_unique<Simulation>(touches);
    PhysicsMaterial2D::AddKind(Resources::Get());
    Loop::Get().At(Phase::StepPhysics, [this] { Step(); });
    // Told apart from the step, since Box2D allows no body or fixture to be made or destroyed
    // while it is stepping.
    Loop::Get().At(Phase::StepNotices, [this] { touches.Tell(); });
}

Physics2D::~Physics2D() = default;

b2World& Physics2D::World() const {
    return simulation->World;
}

// --- One step ---

void Physics2D::Step() {
    if (colliders.empty() && bodies.empty()) return;
    Refresh();
    simulation->World.Step(Loop::STEP, VELOCITY_ROUNDS, POSITION_ROUNDS);
    // A touch that goes on from an earlier step begins no contact, so BeginContact is silent about
    // it; this pass notes it.
    for (b2Contact* contact = simulation->World.GetContactList(); contact; contact = contact->GetNext())
        if (contact->IsTouching()) simulation->Note(*contact, false);
    for (Body2D* body : bodies) body->ReadBack();
}

void Physics2D::Refresh() {
    // The order matters: colliders place their shapes relative to the bodies' poses, and placing
    // them sets massChanged, so the masses come last. The flag is cleared after the colliders have
    // read it.
    for (Body2D* body : bodies) body->Refresh();
    for (Collider2D* collider : colliders) collider->Refresh();
    for (Body2D* body : bodies) body->RefreshMass();
    bodiesChanged = false;
}

// --- Rays ---

RayHit2D Physics2D::Raycast(Vector2 origin, Vector2 direction, float length, std::uint32_t layers) {
    struct Nearest : b2RayCastCallback {
        std::uint32_t Layers;
        RayHit2D Hit;
        explicit Nearest(std::uint32_t layers) : Layers(layers) {}
        float ReportFixture(b2Fixture* fixture, const b2Vec2& point, const b2Vec2& normal, float fraction) override {
            constexpr float GO_ON = -1;
            Collider2D& collider = ColliderOf(*fixture);
            // The library takes -1 as leaving this fixture out. Layer 3 is seen when the mask
            // contains 1 << 3 = 8.
            if (fixture->IsSensor() || !(Layers & (1u << collider.Owner().Layer))) return GO_ON;
            Hit = {&collider, FromBox2D(point), FromBox2D(normal), fraction};
            return fraction;  // from now on only what is nearer
        }
    } nearest(layers);
    // Written with a negation so that NaN is turned away too; a direction of length 0 could not be
    // normalized.
    if (!(length > 0) || !(glm::length(direction) > 0)) return {};
    Refresh();
    simulation->World.RayCast(&nearest, ToBox2D(origin), ToBox2D(origin + glm::normalize(direction) * length));
    // Until here it is the fraction of the ray: 0.25 of a length of 8 becomes 2. Without a hit it
    // stays 0.
    nearest.Hit.Distance *= length;
    return nearest.Hit;
}

// --- Who takes part ---

void Physics2D::Add(Collider2D& collider) {
    // The fixture is made by the next Refresh, not here.
    colliders.push_back(&collider);
}

void Physics2D::Remove(Collider2D& collider) {
    std::erase(colliders, &collider);
    touches.Forget(collider);
    collider.Leave();
    // Forgets what was told, so that a collider added again differs from it and gets a new
    // fixture.
    collider.known = {};
}

void Physics2D::Add(Body2D& body) {
    b2BodyDef definition;
    definition.type = b2_dynamicBody;
    // Has the library sweep it against other moving bodies too, not just against fixed ones.
    definition.bullet = true;
    definition.allowSleep = false;
    body.simulated = simulation->World.CreateBody(&definition);
    body.knownPose = 0;
    body.massChanged = true;
    bodies.push_back(&body);
    // Makes the colliders look for their holder again, even those that have not moved.
    bodiesChanged = true;
}

void Physics2D::Remove(Body2D& body) {
    for (Collider2D* collider : colliders)
        if (collider->known.Holder == &body) {
            // Must come before DestroyBody, which frees the fixtures on the body and would leave
            // the colliders with dangling pointers.
            collider->Leave();
            collider->known = {};  // it stands alone from now on
        }
    simulation->World.DestroyBody(body.simulated);
    body.simulated = nullptr;
    std::erase(bodies, &body);
    bodiesChanged = true;
}

Body2D* Physics2D::HolderOf(const Object& object) const {
    if (bodies.empty()) return nullptr;
    // Goes upward from the object itself, so its own body wins over one on its parent.
    for (const Object* above = &object; above; above = above->Parent())
        for (Body2D* body : bodies)
            if (&body->Owner() == above) return body;
    return nullptr;
}

}  // namespace Platform
