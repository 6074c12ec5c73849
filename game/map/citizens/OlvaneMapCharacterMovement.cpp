/*
 * Moves a character frame by frame, either along its places or by turning on the spot, depending
 * on whether the list of places is empty. Both run the same cycle: a setup step draws a random
 * pause, IsPausing counts it off, a progress value climbs to 1, and the setup step is called
 * again. They share the pause timers.
 */
#include "game/map/citizens/OlvaneMapCharacterMovement.h"

#include <glm/gtc/constants.hpp>

#include "platform/animation/Animator.h"
#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using Platform::Vector3;
namespace Maths = Platform::Maths;

REGISTER_COMPONENT(OlvaneMapCharacterMovement)

// One place is like none: there is no way to walk.
void OlvaneMapCharacterMovement::OnStart() {
    anim = Owner().GetBelow<Platform::Animator>();
    if (movementWaypoints.size() < 2) movementWaypoints.clear();
    movementWaypoints.empty() ? SetRotationVariables() : SetNextWaypoint();
}

void OlvaneMapCharacterMovement::OnFrame() {
    movementWaypoints.empty() ? UpdateRandomTurning(Platform::Time::Delta()) : UpdateWaypointMovement(Platform::Time::Delta());
}

bool OlvaneMapCharacterMovement::IsPausing(float dt) {
    // The call that completes the pause still answers true, so movement starts one frame later.
    // Call it once a frame, since it advances the timer.
    if (startMoveTimer >= startMoveTime) return false;
    startMoveTimer += dt;
    return true;
}

// --- To and fro ---

void OlvaneMapCharacterMovement::SetNextWaypoint() {
    startMoveTimer = waypointMovingTime = 0;
    startMoveTime = Platform::Random::Get().Range(0.5f, 2);
    const int last = static_cast<int>(movementWaypoints.size()) - 1;
    // With three places the targets run 1, 2, 1, 0, 1: a step to 3 or -1 is turned back to the
    // neighbour of the end just reached, and the direction flips.
    currentWaypoint += ascendingWaypoints ? 1 : -1;
    if (currentWaypoint >= 0 && currentWaypoint <= last) return;
    currentWaypoint = ascendingWaypoints ? last - 1 : 1;
    ascendingWaypoints = !ascendingWaypoints;
}

void OlvaneMapCharacterMovement::UpdateWaypointMovement(float dt) {
    constexpr float WALKING_SPEED = 0.25f;   // for the animator
    constexpr float WAYS_PER_SECOND = 0.2f;  // however long they are
    const bool pausing = IsPausing(dt);
    if (anim) anim->Set("moveSpeed", pausing ? 0 : WALKING_SPEED);
    if (pausing) return;
    // A way takes 5 seconds, so a longer one is walked faster.
    waypointMovingTime += dt * WAYS_PER_SECOND;
    const Vector3 start = movementWaypoints[currentWaypoint + (ascendingWaypoints ? -1 : 1)]->Transform.Position();
    const Vector3 end = movementWaypoints[currentWaypoint]->Transform.Position();
    Platform::Transform& body = Owner().Transform;
    // Two places at the same spot give no direction to look in, so the rotation is kept.
    if (start != end) body.SetLocalRotation(Maths::Slerp(body.LocalRotation(), Maths::LookRotation(end - start), dt * glm::pi<float>()));
    body.SetPosition(Maths::Lerp(start, end, waypointMovingTime));
    if (waypointMovingTime >= 1) SetNextWaypoint();
}

// --- On the spot ---

void OlvaneMapCharacterMovement::SetRotationVariables() {
    rotationTime = startMoveTimer = 0;
    startMoveTime = Platform::Random::Get().Range(0.5f, 6);
    rotationAmount = Platform::Random::Get().Range(0, 360);
    startingRotation = Owner().Transform.LocalRotation();
}

void OlvaneMapCharacterMovement::UpdateRandomTurning(float dt) {
    constexpr float TURNS_PER_SECOND = 0.5f;
    if (IsPausing(dt)) return;
    rotationTime += dt * TURNS_PER_SECOND;
    // Measured from the saved start, so the turn is even and takes 2 seconds.
    Owner().Transform.SetLocalRotation(Maths::Slerp(startingRotation, Maths::FromEuler({0, rotationAmount, 0}), rotationTime));
    if (rotationTime >= 1) SetRotationVariables();
}

}  // namespace Game
