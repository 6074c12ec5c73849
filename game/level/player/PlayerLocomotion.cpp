#include "engine/framework/utils/MathUtils.h"
#include "game/data/profile/AttributePointData.h"
#include "game/level/dangers/Checkpoint.h"
#include "game/level/grid/Tilemap.h"
#include "game/level/player/AbstractPlayerAction.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/UserInput.h"
#include "game/level/sensors/DynamicSensor.h"
#include "platform/animation/Animator.h"
#include "platform/physics/CharacterMover.h"
#include "platform/physics/FindSolid.h"

using namespace Platform;
using Engine::MathUtils::Interpclamp;

// The half of PlayerController that moves: speed, edges, the way of each step, facing, and coming back after a death.
namespace Game {

using TileTypes = TileData::TileTypes;

// --- Edges ---

void PlayerController::UpdateDistanceToEdge() {
    DistanceToEdge = std::numeric_limits<float>::max();
    const int ahead = directionX > 0 ? 1 : -1;
    NextTile = tilemap->GetTile(CurrentGrid + Grid(ahead, 0, 0));
    const bool gap = !NextTile || NextTile->TileType == TileTypes::Empty;
    StopForEdge = NextTile && NextTile->TileType == TileTypes::Block;
    if (!gap && !StopForEdge) return;
    NextTile = tilemap->GetTile(CurrentGrid + Grid(ahead, -1, 0));
    JumpAtEdge = NextTile && NextTile->TileType == TileTypes::Floor;
    if (!CurrentFloorTile || CurrentFloorTile->TileType == TileTypes::Ramp) return;
    const auto edges =
        CurrentFloorTile->GetWayPointsByType(ahead > 0 ? WayPoint::WayPointTypes::EdgeRight : WayPoint::WayPointTypes::EdgeLeft);
    if (edges.empty()) return;
    DistanceToEdge = std::abs(edges.front()->Owner().Transform.Position().x - Owner().Transform.Position().x);
}

// It walks on as long as it can still stop before the wall.
bool PlayerController::CanMoveInDirection(float direction) const {
    if (directionX * direction <= 0 || !StopForEdge) return true;
    const float brakingDistance = std::min(SpeedX * SpeedX / std::abs(BrakeDeceleration) * 0.5f, 10.0f);
    const float margin = Interpclamp(0, 0.8f, SpeedX, PlayerAnimationDefines::SPRINT_SPEED, 0);
    return DistanceToEdge - PlayerAnimationDefines::EDGE_STOP_BUFFER - brakingDistance > margin;
}

// --- Speed ---

void PlayerController::UpdateLocomotion(float dt) {
    UpdateMovement(dt);
    UpdateFootsteps();
    const float speed = SpeedX * currentAnimSpeed;
    NormalisedSpeed = speed / PlayerAnimationDefines::SPRINT_SPEED;
    Animator->Set(AnimParameters::SpeedX, speed);
    Animator->Set(AnimParameters::NormalisedSpeed, NormalisedSpeed);
    Animator->Set(AnimParameters::DirectionX, directionX);
    Animator->Set(AnimParameters::FootstepFraction, FootstepFraction);
    if (!IsFloating) Animator->Set(AnimParameters::IsFloating, false);  // whatever made it fall
}

void PlayerController::UpdateMovement(float dt) {
    SpeedX = currentAction->GetSpeedLimit(SpeedX + currentAction->GetAcceleration(InputDirectionX) * dt);
}

void PlayerController::UpdateFootsteps() {
    constexpr float L_FOOTSTEP_MIN = 0.24f, L_FOOTSTEP_MID = 0.49f, L_FOOTSTEP_MAX = 0.74f, HALF = 0.5f;  // parts of the cycle
    if (!AnimatorController->TestAnim(PlayerAnimationDefines::Nodes::Locomotion)) return;
    const float time = Animator->NormalisedTime() - std::floor(Animator->NormalisedTime());
    if (time < L_FOOTSTEP_MIN)
        FootstepFraction = Interpclamp(-1, 0, time, L_FOOTSTEP_MID - HALF, L_FOOTSTEP_MIN);
    else if (time <= L_FOOTSTEP_MAX)
        FootstepFraction = Interpclamp(0, 1, 0, time, L_FOOTSTEP_MIN, L_FOOTSTEP_MID, L_FOOTSTEP_MAX);
    else
        FootstepFraction = Interpclamp(0, -1, 0, time, L_FOOTSTEP_MAX, L_FOOTSTEP_MID + HALF, L_FOOTSTEP_MAX + HALF);
}

// --- The way of a step ---

void PlayerController::MoveCharacter(float dt) {
    Transform& model = AnimatorController->Owner().Transform;
    if (rotationTweenerAbsolute.Active()) {
        rotationTweenerAbsolute.Update(dt);
        model.SetRotation(rotationTweenerAbsolute.Rotation());
    }
    if (positionTweenerAbsolute.Active()) {
        positionTweenerAbsolute.Update(dt);
        MoveBy(positionTweenerAbsolute.Position() - Owner().Transform.Position());
    } else {
        MoveBy(MoveVelocity(dt) * dt + FixedAdditiveMovement);
        FixedAdditiveMovement = Vector3(0);
    }
    if (Doing(PlayerActions::BounceJump)) model.SetRotation(Maths::Slerp(model.Rotation(), faceRotation, dt * rotationSpeed));
    if (!Doing(PlayerActions::MoveLeft) && !Doing(PlayerActions::MoveRight)) return;
    currentAnimSpeed = 1 + (AttributeData ? AttributeData->GetStatIncrease(AttributeType::Speedy) : 0);
    AnimatorController->SetSpeed(currentAnimSpeed);
}

void PlayerController::MoveBy(Vector3 way) {
    wentThroughWalls = IsCollisionIgnored;
    if (IsCollisionIgnored)
        Owner().Transform.SetPosition(Owner().Transform.Position() + way);
    else
        CharacterController->Move(way);
}

// The animation makes the way over the ground, and gravity the one down. In the air the body flies on; actions that climb or jump leave
// gravity to the animation, too.
Vector3 PlayerController::MoveVelocity(float dt) {
    // The mover knows nothing of moves without it: its speed is older than those.
    Vector3 velocity = wentThroughWalls && !IsCollisionIgnored ? Vector3(0) : CharacterController->Velocity();
    const Vector3 animation = AnimatorController->LastFrameDeltaPosition / dt;
    if (!AnimatorController->IgnoreRootAnimationPositions) {
        velocity.x = animation.x;
        velocity.z = animation.z;
    } else if (std::abs(velocity.x) > 0.1f || std::abs(velocity.z) > 0.1f) {
        const auto slowed = [&](float speed) {
            return std::copysign(std::max(std::abs(speed) + FallingMoveDeceleration * dt, 0.0f), speed);
        };
        velocity.x = slowed(velocity.x);
        velocity.z = slowed(velocity.z);
    } else {
        velocity.x = velocity.z = 0;
    }

    if (IsGravityIgnored) {
        velocity.y = animation.y;
    } else if (!IsCollisionIgnored) {
        // On a slope the speed along the ground is that of the animation. In the air gravity takes nothing of it.
        if (airTime == 0 && std::abs(velocity.x) > std::abs(velocity.y) && std::abs(velocity.y) > 0.1f)
            velocity.x = std::copysign(std::sqrt(velocity.x * velocity.x - velocity.y * velocity.y), velocity.x);
        velocity.y -= Gravity * dt;
    }

    if (positionTweenerAdditive.Active()) {
        const Vector3 before = positionTweenerAdditive.Position();
        positionTweenerAdditive.Update(dt);
        velocity += (positionTweenerAdditive.Position() - before) / dt;
    }
    if (IsDead()) velocity.x = velocity.z = 0;
    return velocity;
}

float PlayerController::SpeedY() const {
    return CharacterController->Velocity().y;
}

// --- Tweens ---

void PlayerController::BeginAbsolutePositionTween(Vector3 from, Vector3 to, float duration, Completion onComplete,
                                                  Engine::EasingFunction easing) {
    positionTweenerAbsolute.Begin(from, to, duration, std::move(onComplete), std::move(easing));
}
void PlayerController::BeginAdditivePositionTween(Vector3 offset, float duration, Completion onComplete, Engine::EasingFunction easing) {
    positionTweenerAdditive.Begin(Vector3(0), offset, duration, std::move(onComplete), std::move(easing));
}
void PlayerController::BeginAbsoluteRotationTween(Quaternion from, Quaternion to, float duration, Completion onComplete,
                                                  Engine::EasingFunction easing) {
    rotationTweenerAbsolute.Begin(from, to, duration, std::move(onComplete), std::move(easing));
}
void PlayerController::CancelTweens() {
    positionTweenerAbsolute.Cancel();
    rotationTweenerAbsolute.Cancel();
    positionTweenerAdditive.Cancel();
}

// --- Facing ---

void PlayerController::SetDirectionX(float value) {
    directionX = value;
    UpdateSensors();
    cameraTarget.x = std::copysign(cameraTarget.x, value);
}

void PlayerController::UpdateSensors() {
    for (const Ref<DynamicSensor>& sensor : {ClimbSensor, BigJumpSensor}) {
        Vector3 place = sensor->Owner().Transform.LocalPosition();
        place.x = std::copysign(place.x, directionX);
        sensor->Owner().Transform.SetLocalPosition(place);
    }
}

void PlayerController::ResetTargetFacingAngle() {
    UsingCustomDirection = false;
    TargetFacingAngleRight = DEFAULT_RIGHT_ANGLE;
    TargetFacingAngleLeft = DEFAULT_LEFT_ANGLE;
    FacingCorrectionLerpAdder = 0;
    FacingCorrectionLerpMultiplier = 1;
}

void PlayerController::AdjustFacingDirection(Directions target) {
    const bool left = (target == Directions::Default ? LastDirection : target) == Directions::Left;
    AnimatorController->Owner().Transform.SetLocalEuler({0, left ? DEFAULT_LEFT_ANGLE : DEFAULT_RIGHT_ANGLE, 0});
    SetDirectionX(left ? -1.0f : 1.0f);
}

void PlayerController::FaceToPosition(Vector3 target, float speed) {
    const Quaternion look = Maths::LookRotation(target - AnimatorController->Owner().Transform.Position());
    faceRotation = glm::normalize(Quaternion(look.w, 0, look.y, 0));  // upright
    rotationSpeed = speed;
}

// The head is wider than the mover: at a wall the avatar is drawn a little further back. Its way stays the same.
void PlayerController::CharacterLateUpdate(float dt) {
    constexpr float HEAD = 0.45f, ABOVE_NECK = 0.2f, SPEED = 3;  // units, and units a second
    const Object* neck = Animator->Bone("Head");
    if (!neck) return;
    const auto inside = [&](float side) {  // how far the head reaches into a wall there
        const Vector3 head(Owner().Transform.Position().x, neck->Transform.Position().y + ABOVE_NECK, Owner().Transform.Position().z);
        const RayHit wall = FindSolid(head, {side, 0, 0}, HEAD);
        return wall ? HEAD - wall.Distance : 0;
    };
    const bool climbs = IsCollisionIgnored || (IsGravityIgnored && !Doing(PlayerActions::JumpSmall));  // its hands must reach
    const float goal = climbs ? 0 : inside(-1) - inside(1), step = SPEED * dt;
    Transform& avatar = AnimatorController->Owner().Transform;
    const float now = avatar.LocalPosition().x;
    avatar.SetLocalPosition({now + std::clamp(goal - now, -step, step), 0, 0});
}

void PlayerController::UpdateCamera(float dt) {
    constexpr float LOOK_DOWN = 0.75f;  // part of a drop
    const float step = CAMERA_FOCUS_SPEED * dt;
    Vector3 focus = CameraFocusPoint->Transform.LocalPosition();
    if ((cameraTarget.x - focus.x) * directionX > 0) focus.x += directionX * step;
    focus.y += std::clamp(cameraTarget.y - LOOK_DOWN * DropAhead() - focus.y, -step, step);
    CameraFocusPoint->Transform.SetLocalPosition(focus);
}

// How far down the next floor lies. Nobody likes to run over an edge without seeing what is below.
float PlayerController::DropAhead() const {
    constexpr int FORESIGHT = 4, DEEPEST = 2;  // cells; further down one doesn't survive
    for (int ahead = 1; ahead <= FORESIGHT; ++ahead)
        for (int down = 0; down <= DEEPEST; ++down) {
            const Tile* tile = tilemap->GetTile(CurrentGrid + Grid(directionX > 0 ? ahead : -ahead, -down, 0));
            if (!tile || tile->TileType == TileTypes::Empty) continue;
            if (down > 0 || tile->TileType == TileTypes::Block) return static_cast<float>(down) * Grid::TILE_HEIGHT;
            break;  // the way goes on
        }
    return 0;
}

// --- After a death ---

void PlayerController::Respawn() {
    if (!LastCheckpoint) return;
    ResetTargetFacingAngle();
    AdjustFacingDirection(LastCheckpoint->Direction);
    LastCheckpoint->RestoreState();  // first: the checkpoint may itself go back to where it was
    Owner().Transform.SetPosition(LastCheckpoint->RespawnPoint());
    IsGravityIgnored = IsCollisionIgnored = false;
    FixedAdditiveMovement = Vector3(0);
    CharacterController->Move(Vector3(0));  // its speed was that of the fall
    AutoMovePlanner->ClearCurrentStep();
    AutoMovePlanner->RebuildPlans();
    UserInput->ClearJumpRequest();
}

}  // namespace Game
