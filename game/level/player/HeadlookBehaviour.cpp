#include "game/level/player/HeadlookBehaviour.h"

#include "engine/framework/utils/MathUtils.h"
#include "platform/animation/Animator.h"
#include "platform/scene/Object.h"

using namespace Platform;
using Engine::MathUtils::UnitDot;

namespace Game {
namespace {

float AngleBetween(Vector3 a, Vector3 b) {
    return glm::degrees(std::acos(UnitDot(a, b)));
}
float AngleBetween(Quaternion a, Quaternion b) {
    return glm::degrees(2 * std::acos(std::min(std::abs(glm::dot(a, b)), 1.0f)));
}

// Somebody may stand right below what he looks at.
Vector3 Flat(Vector3 way, Vector3 otherwise) {
    way.y = 0;
    return glm::length(way) > 0.001f ? glm::normalize(way) : otherwise;
}

}  // namespace

HeadlookBehaviourArgs::HeadlookBehaviourArgs(Object* target, bool instant) : Target(target), Instant(instant) {}

void HeadlookBehaviour::Initialise() {
    if (!Animator) return;
    head = Animator->Bone("Head");
    neck = Animator->Bone("Neck");
}

void HeadlookBehaviour::Start(const BehaviourArgs& args) {
    if (!head || !neck) return;
    previousNeckRotation = neck->Transform.Rotation();
    previousHeadLocalRotation = head->Transform.LocalRotation();
    neckForward = neck->Transform.Forward();
    headForward = head->Transform.Forward();
    AbstractBehaviour::Start(args);
    const auto& given = dynamic_cast<const HeadlookBehaviourArgs&>(args);
    SetTarget(given.Target.Get(), given.Instant);
}

void HeadlookBehaviour::SetTarget(Object* newTarget, bool instant) {
    if (!active) return;
    target = newTarget;
    alwaysTrack = newTarget && newTarget->Tag == "Player";
    CalculateHeadlookValues();
    if (!instant) return;
    neck->Transform.SetRotation(previousNeckRotation = neckGoal);
    head->Transform.SetLocalRotation(previousHeadLocalRotation = headGoal);
}

void HeadlookBehaviour::CalculateHeadlookValues() {
    startNeck = previousNeckRotation;
    startHead = previousHeadLocalRotation;
    Vector3 neckWay = neckForward, headWay = headForward;
    const Vector3 front = Animator->Owner().Transform.Forward();
    if (target) {
        const Vector3 place = target->Transform.Position(), way = place - head->Transform.Position();
        const Vector3 level = Flat(place - Position(), front);
        if (glm::length(way) > 0.001f && AngleBetween(front, level) < MAX_HEADLOOK_ANGLE) neckWay = headWay = glm::normalize(way);
    }
    easeFunc = alwaysTrack ? Engine::EasingFunction(Engine::Ease::Linear) : Engine::Ease::GetPowerInOut(2);

    // The neck turns to the side, the head up and down.
    const Vector3 level = Flat(neckWay, front);
    neckGoal = Maths::LookRotation(level);
    const float pitch = AngleBetween(headWay, level);
    headGoal = Maths::FromEuler({headWay.y >= 0 ? -pitch : pitch, 0, 0});
    lerpTime = std::max(AngleBetween(startHead, headGoal), AngleBetween(startNeck, neckGoal)) / MAX_ROTATION_VELOCITY;
    lerpTimer = 0;
}

void HeadlookBehaviour::LateUpdate(float dt) {
    if (!active || !head || !neck) return;
    neckForward = neck->Transform.Forward();
    headForward = head->Transform.Forward();
    lerpTimer += dt;
    const float part = lerpTime > 0 ? std::min(lerpTimer / lerpTime, 1.0f) : 1, eased = easeFunc(part);
    neck->Transform.SetRotation(previousNeckRotation = Maths::Slerp(startNeck, neckGoal, eased));
    head->Transform.SetLocalRotation(previousHeadLocalRotation = Maths::Slerp(startHead, headGoal, eased));
    if (part >= 1) active = alwaysTrack = static_cast<bool>(target);
    if (alwaysTrack) CalculateHeadlookValues();
}

}  // namespace Game
