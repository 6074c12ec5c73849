#include "game/map/citizens/Citizen.h"

#include "game/map/citizens/CitizenAvoidanceSensor.h"
#include "game/map/citizens/NavigationNode.h"
#include "platform/animation/Animator.h"
#include "platform/core/Random.h"
#include "platform/physics/BoxCollider.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using Platform::Object;
using Platform::Random;

REGISTER_COMPONENT(Citizen)

namespace {

using Platform::Vector3;

constexpr float MIN_MOVE_SPEED = 0.6f, MAX_MOVE_SPEED = 1.9f;  // of a grown person, whose legs are this long:
constexpr float GROWN_LEGS = 0.65f;
constexpr float PATH_TARGET_OFFSET = 3;  // seconds that a walker looks ahead
constexpr float OVERALL_AVOIDANCE_WEIGHT = 0.5f, MIN_RANGE_AVOIDANCE_WEIGHT = 2, MAX_RANGE_AVOIDANCE_WEIGHT = 0;
constexpr float MIN_TIME_IN_BUILDING = 3, MAX_TIME_IN_BUILDING = 10;  // seconds
constexpr float GREETING_TIME = 2.5f;                                 // seconds
constexpr float BODY_WIDTH = 0.95f;                                   // with some room
constexpr float TURN_SPEED = 7;                                       // share of the way that is left, a second
constexpr float STRIDE = 1.75f;                                       // lengths of the legs that the clip of a walk makes a second

constexpr Platform::AnimatorName MOVE_SPEED_PARAM = "moveSpeed";

// Without a direction it stays none.
Vector3 Normalised(Vector3 way) {
    const float length = glm::length(way);
    return length > 0 ? way / length : Vector3(0);
}

Vector3 Flat(Vector3 way) {
    return {way.x, 0, way.z};
}

}  // namespace

void Citizen::Activate() {
    const Object* hip = Owner().Find("LeftUpLeg");
    const float legs = hip ? Owner().Transform.ToLocal(hip->Transform.Position()).y : GROWN_LEGS;
    moveSpeed = Random::Get().Range(MIN_MOVE_SPEED, MAX_MOVE_SPEED) * legs / GROWN_LEGS;
    animationMoveSpeedModifier = 1 / (STRIDE * legs);
    animator = Owner().GetBelow<Platform::Animator>();
    CurrentBehaviour = Behaviour::Wander;
    if (Sensor) Sensor->Owner().Name += Owner().Name;
}

void Citizen::OnGameUpdate(float dt) {
    switch (CurrentBehaviour) {
        case Behaviour::Wander: UpdateWander(); break;
        case Behaviour::Congregate: UpdateCongregate(dt); break;
        case Behaviour::InBuilding: UpdateInBuilding(dt); break;
        case Behaviour::Idle: UpdateIdle(dt); break;
    }
    AvoidObjects();
    Move(dt);
}

// --- On the way ---

// Not back, unless it is a dead end.
void Citizen::ChooseNextNode(NavigationNode& previousNode) {
    std::vector<NavigationNode*> candidates;
    for (const auto& node : previousNode.neighbors)
        if (node && node != CurrentNode) candidates.push_back(node.Get());
    if (candidates.empty() && CurrentNode && CurrentNode != &previousNode) candidates = {CurrentNode.Get()};
    if (candidates.empty()) return;
    CurrentNode = &previousNode;
    TargetNode = candidates[Random::Get().Index(static_cast<int>(candidates.size()))];
}

void Citizen::UpdateWander() {
    velocity = {0, 0, 0};
    SetAnimationMoveSpeed(CurrentNode && TargetNode ? moveSpeed : 0);
    if (!CurrentNode || !TargetNode) return;
    const Vector3 start = PlaceOf(CurrentNode->Owner()), way = PlaceOf(TargetNode->Owner()) - start;
    const Vector3 place = Owner().Transform.LocalPosition(), direction = Normalised(way);
    const float progress = glm::dot(place - start, direction);
    const Vector3 aim = start + direction * (progress + moveSpeed * PATH_TARGET_OFFSET);
    velocity = (aim - place) * moveSpeed;
    if (progress > glm::length(way)) HandleTargetNodeReached();
}

void Citizen::HandleTargetNodeReached() {
    switch (TargetNode->nodeType) {
        case NodeType::Regular: return ChooseNextNode(*TargetNode);
        case NodeType::CongregationPoint: return Congregate();
        case NodeType::Building: return EnterBuilding();
        case NodeType::SpawnPoint: return LeaveDistrict();
    }
}

// --- Indoors ---

void Citizen::EnterBuilding() {
    Owner().SetActive(false);
    CurrentBehaviour = Behaviour::InBuilding;
    behaviourTimeRemaining = Random::Get().Range(MIN_TIME_IN_BUILDING, MAX_TIME_IN_BUILDING);
    CurrentNode = TargetNode;
    velocity = {0, 0, 0};
}

void Citizen::UpdateInBuilding(float dt) {
    behaviourTimeRemaining -= dt;
    if (behaviourTimeRemaining > 0) return;
    Owner().SetActive(true);
    CurrentBehaviour = Behaviour::Wander;
    ChooseNextNode(*CurrentNode);
}

// --- Among others ---

void Citizen::Congregate() {
    CurrentBehaviour = Behaviour::Congregate;
    CurrentNode = TargetNode;
    behaviourTimeRemaining = Random::Get().Range(CurrentNode->congregationZoneMinTime, CurrentNode->congregationZoneMaxTime);
    congregationPauseTimeRemaining = 0;
    congregationWanderArea = CurrentNode->Owner().Get<Platform::BoxCollider>();
    ChooseNextCongregationTarget();
}

void Citizen::ChooseNextCongregationTarget() {
    Vector3 target = CurrentNode->Owner().Transform.Position();
    if (congregationWanderArea) {
        const Vector3 half = congregationWanderArea->Size * 0.5f;
        target += Flat(congregationWanderArea->Centre);
        target.x += Random::Get().Range(-half.x, half.x);
        target.z += Random::Get().Range(-half.z, half.z);
    }
    const Object* street = Owner().Parent();
    congregationTarget = street ? street->Transform.ToLocal(target) : target;
}

// Nobody stops where somebody stands already.
void Citizen::UpdateCongregate(float dt) {
    float speed = 0;
    if (congregationPauseTimeRemaining > 0) {
        velocity = {0, 0, 0};
        congregationPauseTimeRemaining -= dt;
        FaceCompany(dt);
    } else {
        const Vector3 way = congregationTarget - Owner().Transform.LocalPosition();
        speed = moveSpeed * CurrentNode->congregationMoveSpeedModifier;
        velocity = Normalised(way) * speed;
        if (glm::dot(way, way) <= 1) {
            const Object* other = Nearest();
            if (!other || glm::length(Flat(PlaceOf(*other) - Owner().Transform.LocalPosition())) > BODY_WIDTH)
                congregationPauseTimeRemaining =
                    Random::Get().Range(CurrentNode->congregationZoneMinPauseTime, CurrentNode->congregationZoneMaxPauseTime);
            ChooseNextCongregationTarget();
        }
    }
    SetAnimationMoveSpeed(speed);
    behaviourTimeRemaining -= dt;
    if (behaviourTimeRemaining > 0) return;
    CurrentBehaviour = Behaviour::Wander;
    ChooseNextNode(*CurrentNode);
}

// Those who stand together look at each other.
void Citizen::FaceCompany(float dt) {
    if (const Object* other = Nearest()) TurnTo(PlaceOf(*other) - Owner().Transform.LocalPosition(), dt);
}

// --- Greeted by the player ---

void Citizen::Greet(Vector3 direction) {
    if (CurrentBehaviour == Behaviour::InBuilding) return;
    if (CurrentBehaviour != Behaviour::Idle) interruptedBehaviour = std::exchange(CurrentBehaviour, Behaviour::Idle);
    idleTimeRemaining = GREETING_TIME;
    greeted = direction;
    if (animator) animator->SetTrigger("Wave");
}

void Citizen::Talk() {
    if (!animator) return;
    animator->SetLayerWeight(animator->LayerIndex("Talk"), 1);
    animator->SetTrigger("Talk");
}

void Citizen::UpdateIdle(float dt) {
    velocity = {0, 0, 0};
    SetAnimationMoveSpeed(0);
    TurnTo(greeted, dt);
    idleTimeRemaining -= dt;
    if (idleTimeRemaining <= 0) CurrentBehaviour = interruptedBehaviour;
}

// --- Moving ---

// To their left round everybody ahead.
void Citizen::AvoidObjects() {
    if (!Sensor || velocity == Vector3(0)) return;
    const Vector3 direction = Normalised(velocity), left = {-direction.z, 0, direction.x};
    for (const auto& object : Sensor->ObjectsInRange) {
        if (!object) continue;
        const Vector3 way = Flat(PlaceOf(*object) - Owner().Transform.LocalPosition());
        if (glm::dot(way, direction) <= 0) continue;
        const float nearness = Sensor->Range > 0 ? 1 - glm::length(way) / (2 * Sensor->Range) : 0;
        const float weight = glm::mix(MAX_RANGE_AVOIDANCE_WEIGHT, MIN_RANGE_AVOIDANCE_WEIGHT, nearness);
        velocity += left * weight * OVERALL_AVOIDANCE_WEIGHT * moveSpeed;
    }
}

void Citizen::Move(float dt) {
    const Vector3 step = Normalised(velocity) * moveSpeed;
    if (step == Vector3(0)) return;
    const Vector3 before = Owner().Transform.Position();
    Owner().Transform.SetLocalPosition(Owner().Transform.LocalPosition() + step * dt);
    TurnTo(step, dt);
    KeepDistance();
    if (CurrentBehaviour == Behaviour::Congregate && congregationWanderArea) StayInRoom(before);
}

// Who walks gives way to who stands.
void Citizen::KeepDistance() {
    if (!Sensor) return;
    Vector3 place = Owner().Transform.LocalPosition();
    for (const auto& object : Sensor->ObjectsInRange) {
        if (!object) continue;
        const Vector3 away = Flat(place - PlaceOf(*object));
        const float tooNear = BODY_WIDTH - glm::length(away);
        if (tooNear > 0) place += Normalised(away) * tooNear * 0.1f;
    }
    Owner().Transform.SetLocalPosition(place);
}

// Where people gather there is a well or a fountain beside them: nobody is pushed out of the room, or farther out.
void Citizen::StayInRoom(Vector3 before) {
    const Vector3 half = congregationWanderArea->Size * 0.5f;
    const Vector3 middle = congregationWanderArea->Owner().Transform.Position() + congregationWanderArea->Centre;
    const Vector3 least = glm::min(before, middle - half), most = glm::max(before, middle + half), place = Owner().Transform.Position();
    Owner().Transform.SetPosition({glm::clamp(place.x, least.x, most.x), place.y, glm::clamp(place.z, least.z, most.z)});
}

void Citizen::TurnTo(Vector3 direction, float dt) {
    if (Flat(direction) == Vector3(0)) return;
    Platform::Transform& body = animator ? animator->Owner().Transform : Owner().Transform;
    body.SetLocalRotation(Platform::Maths::Slerp(body.LocalRotation(), Platform::Maths::LookRotation(Flat(direction)), TURN_SPEED * dt));
}

void Citizen::SetAnimationMoveSpeed(float speed) {
    if (!animator) return;
    animator->Set(MOVE_SPEED_PARAM, speed);
    animator->speed = speed > 0 ? animationMoveSpeedModifier * speed : 1;
}

Citizen::Vector3 Citizen::PlaceOf(const Object& object) const {
    const Object* street = Owner().Parent();
    return street ? street->Transform.ToLocal(object.Transform.Position()) : object.Transform.Position();
}

const Object* Citizen::Nearest() const {
    if (!Sensor) return nullptr;
    const Object* nearest = nullptr;
    float least = 0;
    for (const auto& object : Sensor->ObjectsInRange) {
        if (!object) continue;
        const float distance = glm::distance(object->Transform.Position(), Sensor->Owner().Transform.Position());
        if (nearest && distance >= least) continue;
        nearest = object.Get();
        least = distance;
    }
    return nearest;
}

}  // namespace Game
