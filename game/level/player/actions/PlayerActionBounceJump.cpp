/*
 * Leads the player over a tent's roof to a target tile, one phase for each event of the clips. On
 * the way to the roof, up and down again, the distance that the clip travels is fitted to the way
 * there is to go. The landing leaves the clip's movement aside for a tween, and the end sets the
 * exact position before the base class cleans up.
 */
#include "game/level/player/actions/PlayerActionBounceJump.h"

#include "game/level/fixtures/ways/BouncyTent.h"
#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerAudio.h"
#include "platform/animation/Animator.h"
#include "platform/physics/CharacterMover.h"

using namespace Platform;

namespace Game {

static constexpr float TENT_BOUNCE_MAX_X_SPEED = 2, TENT_BOUNCE_MIN_X_SPEED = 0;  // units a second
static constexpr float TENT_BOUNCE_TURN_SPEED = 100, FLIGHT_TURN_SPEED = 15;      // of the way round, a second
// Units that the clips travel.
static constexpr float TENT_BEGIN_DISTANCE_H = 1.7f, TENT_BEGIN_DISTANCE_V = -1.1f;
static constexpr float RUN_TENT_BEGIN_DISTANCE_H = 2.4f, RUN_TENT_BEGIN_DISTANCE_V = -0.5f;
static constexpr float TENT_RISE_DISTANCE_H = 2.16f, TENT_FALL_DISTANCE_H = 1.11f, TENT_BOUNCE_DISTANCE_V = 1;
static constexpr float WAY_WHILE_RISING = 0.3f;   // part of the way ahead: there may be a wall right behind the tent
static constexpr float LANDING_DURATION = 0.37f;  // seconds

void PlayerActionBounceJump::Initialise() {
    AbstractPlayerActionWithObject::Initialise();
    RegisterEventCallback("BounceJumpBegin", [this] { TakeOff(TENT_BEGIN_DISTANCE_H, TENT_BEGIN_DISTANCE_V); });
    RegisterEventCallback("BounceJumpBeginRun", [this] { TakeOff(RUN_TENT_BEGIN_DISTANCE_H, RUN_TENT_BEGIN_DISTANCE_V); });
    RegisterEventCallback("BounceJumpBounce", [this] { BounceJumpBounce(); });
    RegisterEventCallback("BounceJumpFalling", [this] { BounceJumpFalling(); });
    RegisterEventCallback("BounceJumpLanding", [this] { BounceJumpLanding(); });
    RegisterEventCallback("BounceJumpEnd", [this] { BounceJumpEnd(); });
}

bool PlayerActionBounceJump::Begin(const PlayerActionArgs& args) {
    const auto* given = std::get_if<PlayerActionBounceJumpArgs>(&args);
    tent = given ? given->Tent : nullptr;
    // The later phases use the tent and its target tile without a test, so the action must not
    // begin without them.
    if (!tent || !tent->TargetTile) return false;
    Player.FaceToPosition(tent->Locator(), TENT_BOUNCE_TURN_SPEED);
    return true;
}

// The floor of the tile where it ends.
Vector3 PlayerActionBounceJump::BounceEndPosition() const {
    // The tile's position lies one unit above its floor: a tile at y 3 ends the jump at y 2.
    return tent->TargetTile->Owner().Transform.Position() - Vector3(0, 1, 0);
}

void PlayerActionBounceJump::TakeOff(float way, float rise) {
    Carry();
    Sounds().Jump.PlayAsSFX();
    SetFixedAnimationDistanceXZ(tent->Locator(), way);
    SetFixedAnimationDistanceY(tent->Locator(), rise);
    // Taken back at take-off already, so that the animator doesn't begin the jump anew when this
    // one is over.
    Animator().Set(AnimParameters::BeginBounceJump, false);
}

void PlayerActionBounceJump::BounceJumpBounce() {
    tent->PlayBounceAnimation();
    Player.FaceToPosition(BounceEndPosition(), FLIGHT_TURN_SPEED);
    // With the end 10 units away, the rise covers 3 of them and leaves 7 for the fall.
    SetFixedAnimationDistanceXZ(Maths::Lerp(Position(), BounceEndPosition(), WAY_WHILE_RISING), TENT_RISE_DISTANCE_H);
    // The top lies BounceHeight above where the player is at this moment, not above the tent's own
    // position.
    SetFixedAnimationDistanceY(Position() + Vector3(0, tent->BounceHeight, 0), TENT_BOUNCE_DISTANCE_V);
}

void PlayerActionBounceJump::BounceJumpFalling() {
    // Walls and gravity count again from here, and only the way ahead is fitted anew. The
    // animator's own IsGravityIgnored stays set until Stop.
    Player.IsGravityIgnored = Player.IsCollisionIgnored = false;
    SetFixedAnimationDistanceXZ(BounceEndPosition(), TENT_FALL_DISTANCE_H);
}

void PlayerActionBounceJump::BounceJumpLanding() {
    // The clip must not move the player while the tween does, or the two would add up.
    AnimatorController().SetMoveDeltaMultiplierX(0);
    AnimatorController().SetMoveDeltaMultiplierY(0);
    AnimatorController().SetMoveDeltaMultiplierZ(0);
    Player.BeginAbsolutePositionTween(Position(), BounceEndPosition(), LANDING_DURATION);
}

void PlayerActionBounceJump::BounceJumpEnd() {
    Sounds().Landing.PlayAsSFX();
    // Finish leaves tweens running, so the one of the landing has to go here, before the position
    // is set; otherwise it could move the player off again.
    Player.CancelTweens();
    Player.Owner().Transform.SetPosition(BounceEndPosition());
    Player.CharacterController->Move(Vector3(0));  // its speed was that of the flight
    Player.AdjustFacingDirection(tent->FinishDirection);
    Finish();
}

float PlayerActionBounceJump::GetSpeedLimit(float speed) const {
    // Going ahead is held to 2; a speed of 0 or below is held to 0.
    return speed > 0 ? TENT_BOUNCE_MAX_X_SPEED : TENT_BOUNCE_MIN_X_SPEED;
}

}  // namespace Game
