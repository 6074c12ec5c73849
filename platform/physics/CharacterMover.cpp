#include "platform/physics/CharacterMover.h"

#include "platform/physics/Gaps.h"
#include "platform/physics/Physics.h"
#include "platform/scene/Loop.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(CharacterMover)

namespace {

constexpr Vector3 UP = {0, 1, 0};
constexpr float TOLERANCE = 1e-4f;     // units by which the wall gap may be missed
constexpr float GROUND_REACH = 0.01f;  // ground further away than this carries nobody

Vector3 Flat(Vector3 way) {
    return {way.x, 0, way.z};
}

// One move of a capsule. It goes in parts shorter than its radius, and is pushed out of what it has entered after each.
class Walk {
public:
    Walk(const CharacterMover& mover, Vector3 centre, float radius, float height, float reach)
        : centre(centre),
          radius(radius),
          height(height),
          gap(mover.WallGap),
          shape(radius, height - 2 * radius),
          walkable(std::cos(glm::radians(mover.SlopeLimit))) {
        const Vector3 around = Vector3(radius, height / 2, radius) + Vector3(reach + gap + GROUND_REACH);
        CollectSolids(mover, centre - around, centre + around);
    }

    Vector3 Centre() const { return centre; }

    // Whether walkable ground is right below.
    bool OnGround() const {
        return std::any_of(solids.begin(), solids.end(), [this](const btCollisionObject* solid) {
            const auto found = GapTo(*solid, GROUND_REACH);
            return found && found->Normal.y >= walkable;
        });
    }

    // False when there is no room: then it stays where the last part ended.
    bool Go(Vector3 way) {
        const int parts = std::max(1, static_cast<int>(std::ceil(glm::length(way) / (radius / 2))));
        for (int i = 0; i < parts; ++i)
            if (!GoPart(way / static_cast<float>(parts))) return false;
        return true;
    }

    // The same for one who stands on the ground: climbs steps that stop it, and follows ground that falls away by up to `reach`.
    void GoOnFoot(Vector3 way, float stepHeight, float reach) {
        const Vector3 start = centre;
        Go(way);
        const Vector3 ahead = Flat(way);
        const float length = glm::length(ahead);
        const bool stopped = length > TOLERANCE && glm::dot(centre - start, ahead) < length * length / 2;
        if (stopped && StepUp(start, ahead, stepHeight)) return;
        KeepTouch(reach);
    }

    // Moves it out of everything; the deepest first. False when there is no room.
    bool PushOut() {
        for (int i = 0; i < 12; ++i) {
            const Gap deepest = Deepest();
            if (deepest.Distance > -TOLERANCE) return true;
            centre += PushFrom(deepest);
        }
        return Deepest().Distance > -gap / 2;
    }

private:
    void CollectSolids(const CharacterMover& mover, Vector3 min, Vector3 max) {
        struct Collect : btBroadphaseAabbCallback {
            const CharacterMover& Mover;
            std::vector<const btCollisionObject*>& Solids;
            Collect(const CharacterMover& mover, std::vector<const btCollisionObject*>& solids) : Mover(mover), Solids(solids) {}
            bool process(const btBroadphaseProxy* proxy) override {
                const Collider* collider = ColliderOf(ObjectOf(*proxy));
                if (!collider || collider->IsTrigger || collider->Owner().IsBelow(Mover.Owner())) return true;
                if (ProjectSettings::Get().Meet(collider->Owner().Layer, Mover.Owner().Layer)) Solids.push_back(&ObjectOf(*proxy));
                return true;
            }
        } collect(mover, solids);
        Physics::Get().World().getBroadphase()->aabbTest(ToBullet(min), ToBullet(max), collect);
    }

    // The distance to a solid beyond the wall gap; none when it is further than `reach`.
    std::optional<Gap> GapTo(const btCollisionObject& solid, float reach) const {
        auto found = FindGap(shape, btTransform(btQuaternion::getIdentity(), ToBullet(centre)), solid, gap + reach);
        if (found) found->Distance -= gap;
        return found;
    }

    Gap Deepest() const {
        Gap deepest;
        for (const btCollisionObject* solid : solids)
            if (const auto found = GapTo(*solid, 0); found && found->Distance < deepest.Distance) deepest = *found;
        return deepest;
    }

    // Ground raises it, so that a slope costs no speed and nobody slides down one. Walls, and slopes too steep to walk, push it aside
    // and never up.
    Vector3 PushFrom(const Gap& contact) const {
        const float depth = -contact.Distance;
        if (contact.Normal.y >= walkable) return UP * (depth / contact.Normal.y);
        if (contact.Normal.y <= -walkable) return contact.Normal * depth;
        const Vector3 aside = Flat(contact.Normal);
        return aside * (depth / glm::dot(aside, aside));
    }

    bool GoPart(Vector3 way) {
        const Vector3 start = centre;
        centre += way;
        if (PushOut()) return true;
        centre = start;
        return false;
    }

    // Feels for it with a thin stick. On a slope the ground below the middle lies deeper than the capsule's end.
    bool IsGroundBelow(float reach) const {
        const float length = height / 2 - radius + (radius + gap) / walkable + reach;
        const btCapsuleShape stick(TOLERANCE, length);
        const btTransform pose(btQuaternion::getIdentity(), ToBullet(centre - UP * (length / 2)));
        return std::any_of(solids.begin(), solids.end(),
                           [&](const btCollisionObject* solid) { return bool(FindGap(stick, pose, *solid, 0)); });
    }

    // Onto the step that begins within one radius ahead.
    bool StepUp(Vector3 start, Vector3 ahead, float height) {
        const Vector3 before = std::exchange(centre, start + UP * height);
        const auto isFree = [this] { return Deepest().Distance > -TOLERANCE; };
        const auto reachesStep = [&] {
            if (!isFree()) return false;
            centre += glm::normalize(ahead) * radius;
            if (!isFree() || !Go(-UP * height) || !OnGround()) return false;
            centre = {start.x + ahead.x, centre.y, start.z + ahead.z};
            return centre.y > start.y && isFree();
        };
        if (reachesStep()) return true;
        centre = before;
        return false;
    }

    // Only ground below its middle counts: whoever steps off an edge falls, and does not roll over it.
    void KeepTouch(float reach) {
        if (OnGround() || !IsGroundBelow(reach)) return;
        const Vector3 start = centre;
        if (!Go(-UP * reach) || !OnGround()) centre = start;
    }

    Vector3 centre;
    const float radius, height, gap;
    const btCapsuleShape shape;
    const float walkable;  // the least upward part of a ground's normal
    std::vector<const btCollisionObject*> solids;
};

}  // namespace

void CharacterMover::OnRunningChanged() {
    CapsuleCollider::OnRunningChanged();
    if (Running())
        Physics::Get().AddCarrier(Owner(), nullptr);
    else
        Physics::Get().RemoveCarrier(Owner());
}

void CharacterMover::Move(Vector3 way) {
    if (!Running()) return;
    Physics::Get().Refresh();
    Transform& transform = Owner().Transform;
    const Vector3 start = transform.Position();
    const Vector3 centre = transform.ToWorld(Centre);
    const Vector3 size = Measures(transform.Scale());
    const float reach = std::max(StepHeight, glm::length(Flat(way)) * std::tan(glm::radians(SlopeLimit)));

    Walk walk(*this, centre, size.x, size.y, glm::length(way) + reach + size.x);
    walk.PushOut();  // of what has moved into it
    // Callers hand the last velocity back. The part that a slope or step gave to it is no jump.
    if (way.y > 0 && way.y <= lift) way.y -= lift;
    if (walk.OnGround() && way.y <= 0)
        walk.GoOnFoot(way, StepHeight, reach);
    else
        walk.Go(way);

    Vector3 made = walk.Centre() - centre;
    for (int axis = 0; axis < 3; ++axis)
        if (std::abs(made[axis]) < TOLERANCE / 10) made[axis] = 0;
    lift = std::max(made.y - std::max(way.y, 0.0f), 0.0f);
    velocity = made / Loop::STEP;
    if (made != Vector3(0)) transform.SetPosition(start + made);
}

}  // namespace Platform
