#include "game/level/player/actions/PlayerActionLadderClimb.h"

#include "game/data/profile/AttributePointData.h"
#include "game/level/fixtures/ways/Ladder.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerAudio.h"
#include "platform/animation/Animator.h"

using namespace Platform;

namespace Game {

// From the ladder's end to the player's feet: to the right, along the ladder and into it.
static constexpr Vector3 LADDER_CLIMB_OFFSET = {0.25f, 0.1f, -0.2f}, LADDER_SLIDE_OFFSET = {0.225f, 0, -0.2f};
static constexpr float LADDER_SLIDE_START_VEL = -3.75f;  // units a second
static constexpr float BRAKE_DISTANCE = 2.25f;           // units before the end: the slide gets no faster from there on
static constexpr float EMBARK_TWEEN_DURATION = 0.4f, DISEMBARK_TWEEN_DELAY = 0.4f, DISEMBARK_TWEEN_DURATION = 0.3f;

void PlayerActionLadderClimb::Initialise() {
    AbstractPlayerActionWithObject::Initialise();
    RegisterAnimationStartCallback(AnimNodes::LadderClimbStart, [this] { MoveToLadder(); });
    RegisterAnimationStartCallback(AnimNodes::ClimbUp, [this] { LadderAnimationBegin(); });
    RegisterAnimationStartCallback(AnimNodes::SlideDown, [this] { LadderAnimationBegin(); });
}

bool PlayerActionLadderClimb::Begin(const PlayerActionArgs& args) {
    const auto* given = std::get_if<PlayerActionLadderClimbArgs>(&args);
    ladder = given ? given->Ladder : nullptr;
    if (!ladder) return false;

    climbingUp = ladder->GoesUp();
    const Vector3 foot = ladder->LadderPositionA(), top = ladder->LadderPositionB();
    const Vector3 up = glm::normalize(top - foot) * (top.y > foot.y ? 1.0f : -1.0f);
    const Vector3 side = glm::cross(ladder->LadderFacingDirection(), up), facing = glm::cross(up, side);
    const Vector3 offset = climbingUp ? LADDER_CLIMB_OFFSET : LADDER_SLIDE_OFFSET;
    const Vector3 hold = facing * offset.z - side * offset.x + up * offset.y;
    embarkPosition = (climbingUp ? foot : top) + hold;
    disembarkPosition = (climbingUp ? top : foot) + hold;
    climbRotation = Maths::LookRotation(facing, up);
    phase = Phase::Embarking;

    Animator().Set(LadderClimbParameter(), true);
    Animator().Set(AnimParameters::LadderClimbBreak, false);
    Animator().Set(AnimParameters::EndLadderClimb, false);
    Animator().Set(AnimParameters::IdleState, 0);
    return true;
}

void PlayerActionLadderClimb::LookAlong(float x) {
    Player.SetDirectionX(x > 0 ? 1.0f : -1.0f);
    Animator().Set(AnimParameters::DirectionX, Player.DirectionX());
}

// --- On ---

void PlayerActionLadderClimb::MoveToLadder() {
    Sounds().Jump.PlayAsSFX();
    Carry();
    LookAlong(embarkPosition.x - Position().x);
    FaceDirection({Player.DirectionX(), 0, 0}, TURN_DURATION);
    After(TURN_DURATION, [this] {
        Player.BeginAbsolutePositionTween(Position(), embarkPosition, EMBARK_TWEEN_DURATION, InThisRun([this] { HoppedIntoPosition(); }));
        FaceDirection(climbRotation, EMBARK_TWEEN_DURATION);
    });
}

void PlayerActionLadderClimb::HoppedIntoPosition() {
    Animator().Set(AnimParameters::BeginLadderClimb, false);
    phase = climbingUp ? Phase::Climbing : Phase::Sliding;
    velocityY = LADDER_SLIDE_START_VEL;
}

void PlayerActionLadderClimb::LadderAnimationBegin() {
    const float talent = Player.AttributeData ? Player.AttributeData->GetStatIncrease(AttributeType::QuickClimber) : 0;
    AnimatorController().SetMoveDeltaMultiplierY((1 + talent) * ladder->AnimationDistanceMultiplier);
    Animator().Set(LadderClimbParameter(), false);
    if (!climbingUp) Sounds().ZiplineLoop.PlayAsMusic(0.2f);
}

// --- Along it ---

void PlayerActionLadderClimb::Update(float dt) {
    AbstractPlayerActionWithObject::Update(dt);
    if (phase == Phase::Sliding) Slide(dt);
    const float height = Position().y - disembarkPosition.y;
    if ((phase == Phase::Climbing && height >= 0) || (phase == Phase::Sliding && height <= 0)) DisembarkLadder();
}

void PlayerActionLadderClimb::Slide(float dt) {
    if (Position().y - disembarkPosition.y > BRAKE_DISTANCE) velocityY -= Player.Gravity * dt;
    Player.Owner().Transform.SetPosition(Player.Owner().Transform.Position() + CharacterTransform().Up() * velocityY * dt);
}

// --- Off ---

void PlayerActionLadderClimb::DisembarkLadder() {
    phase = Phase::Disembarking;
    AnimatorController().ResetMoveDeltaMultipliers();
    Animator().Set(AnimParameters::EndLadderClimb, true);
    Sounds().ZiplineLoop.Stop(0.2f);
    LookAlong(ladder->ToPosition.x - disembarkPosition.x);
    After(DISEMBARK_TWEEN_DELAY, [this] {
        Player.BeginAbsolutePositionTween(Position(), ladder->ToPosition, DISEMBARK_TWEEN_DURATION,
                                          InThisRun([this] { EndLadderClimb(); }));
        FaceDirection({Player.DirectionX(), 0, 0}, DISEMBARK_TWEEN_DURATION);
    });
}

void PlayerActionLadderClimb::EndLadderClimb() {
    Sounds().Landing.PlayAsSFX();
    LookAlong((climbingUp ? ladder->TileBDirection() : ladder->TileADirection()) == PlayerController::Directions::Right ? 1.0f : -1.0f);
    FaceDirection({Player.DirectionX(), 0, 0}, TURN_DURATION);
    Finish();
}

void PlayerActionLadderClimb::Stop() {
    Animator().Set(LadderClimbParameter(), false);
    if (phase != Phase::Disembarking) Animator().Set(AnimParameters::LadderClimbBreak, true);
    Sounds().ZiplineLoop.Stop(0.1f);
    AbstractPlayerActionWithObject::Stop();
}

}  // namespace Game
