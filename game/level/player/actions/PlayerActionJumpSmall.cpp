#include "game/level/player/actions/PlayerActionJumpSmall.h"

#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerAudio.h"
#include "game/level/player/UserInput.h"
#include "platform/animation/Animator.h"
#include "platform/physics/FindSolid.h"

namespace Game {

void PlayerActionJumpSmall::Initialise() {
    AbstractPlayerAction::Initialise();
    RegisterEventCallback("JumpSmallBegin", [this] { HandleTakeOff(); });
    RegisterEventCallback("JumpSmallFloating", [this] { Player.AutoMovePlanner->ClearCurrentStep(); });
    RegisterEventCallback("JumpSmallFalling", [this] { Player.UserInput->ClearJumpRequest(); });
    RegisterEventCallback("JumpSmallLanding", [this] { HandleLanding(); });
    for (const int jump : {AnimNodes::JumpSmallLF, AnimNodes::JumpSmallRF, AnimNodes::JumpSmallBlend, AnimNodes::JumpSmallSteady})
        RegisterAnimationStartCallback(jump, [this] { PreJumpSmall(); });
}

void PlayerActionJumpSmall::Start(const PlayerActionArgs& args) {
    AbstractPlayerAction::Start(args);
    Animator().SetTrigger(AnimParameters::JumpSmall);
    Animator().Set(AnimParameters::LandingVelocityY, 0);
    playerMoving = Player.NormalisedSpeed > MIN_RUNNING_SPEED;
    tookOff = false;
}

void PlayerActionJumpSmall::PreJumpSmall() {
    Player.IsGravityIgnored = true;
    Animator().Set(AnimParameters::IsGravityIgnored, true);
    if (!playerMoving) return;  // it may still become a run-up
    Sounds().Jump.PlayAsSFX();
    AimAtTile();
}

void PlayerActionJumpSmall::HandleTakeOff() {
    Player.IsGravityIgnored = true;
    if (!std::exchange(tookOff, true) && !playerMoving) Sounds().Jump.PlayAsSFX();
}

void PlayerActionJumpSmall::HandleLanding() {
    if (!Player.IsFloating) TouchDown();  // else it falls on
    Stop();
}

void PlayerActionJumpSmall::AimAtTile() {
    constexpr float TRAVEL = 3.4f;                           // units that the clip still makes
    constexpr float SHORTEST = 0.7f, LONGEST = 1.25f;        // parts of that which still look like this jump
    constexpr float ROOM_BEFORE = 0.75f, ROOM_AFTER = 0.2f;  // round the tile's middle, so that there is room to stop
    const float start = Player.Owner().Transform.Position().x, way = Player.DirectionX();
    for (const int cells : {0, 1, -1}) {  // where it leads, else the one behind that, else the one before
        const Tile* tile = Player.FloorAt(start + way * (TRAVEL + cells * Grid::TILE_WIDTH));
        if (!tile || tile == Player.CurrentFloorTile.Get()) continue;
        const float x = tile->Owner().Transform.Position().x, middle = (x - start) * way;
        float goal = TRAVEL;
        if (!Player.FloorAt(x - way * Grid::TILE_WIDTH)) goal = std::max(goal, middle - ROOM_BEFORE);
        if (!Player.FloorAt(x + way * Grid::TILE_WIDTH)) goal = std::min(goal, middle + ROOM_AFTER);
        if (goal >= TRAVEL * SHORTEST && goal <= TRAVEL * LONGEST) AnimatorController().SetMoveDeltaMultiplierX(goal / TRAVEL);
        return;
    }
}

void PlayerActionJumpSmall::Update(float dt) {
    constexpr float HIGHEST = 2 * Grid::TILE_HEIGHT;  // above a floor
    if (playerMoving && Player.SpeedX < Player.MoveMaxSpeed) {
        Player.SpeedX += 0.8f;
        Animator().Set(AnimParameters::SpeedX, Player.SpeedX);
    }
    AbstractPlayerAction::Update(dt);
    // Who leaps into a cutscene comes down where it begins, not among those who play it.
    if (!Player.ControlsEnabled() && FindSolid(Position(), {0, -1, 0}, HIGHEST)) AnimatorController().SetMoveDeltaMultiplierX(0);
    if (!Player.IsGravityIgnored && Player.IsFloating) Stop();  // the ground was gone before it took off
}

float PlayerActionJumpSmall::GetAcceleration(float) const {
    return Player.IsGravityIgnored ? Player.SprintAcceleration : Player.FallingMoveDeceleration;
}

void PlayerActionJumpSmall::Stop() {
    Player.IsGravityIgnored = false;
    AnimatorController().SetMoveDeltaMultiplierX(1);
    Animator().Set(AnimParameters::IsGravityIgnored, false);
    Animator().ResetTrigger(AnimParameters::JumpSmall);
    AbstractPlayerAction::Stop();
}

}  // namespace Game
