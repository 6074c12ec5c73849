#include "game/level/player/actions/PlayerActionTurn.h"

#include "platform/animation/Animator.h"

namespace Game {

void PlayerActionTurn::Initialise() {
    AbstractPlayerAction::Initialise();
    RegisterEventCallback("TurningAlmostDone", [this] { HandleTurningAlmostDone(); });
    for (const int turn : {AnimNodes::TurnLF, AnimNodes::TurnRF}) {
        RegisterAnimationStartCallback(turn, [this] { HandleEnteringTurn(); });
        RegisterLeaveAnimationCallback(turn, [this] { Stop(); });
    }
}

void PlayerActionTurn::Start(const PlayerActionArgs& args) {
    AbstractPlayerAction::Start(args);
    targetDirection = -Player.DirectionX();
    Animator().Set(AnimParameters::IsTurning, true);
    IsFacingCorrectionEnabled = false;
}

void PlayerActionTurn::HandleEnteringTurn() {
    Player.SetDirectionX(targetDirection);
    Animator().Set(AnimParameters::IsTurning, false);
}

void PlayerActionTurn::HandleTurningAlmostDone() {
    IsFacingCorrectionEnabled = true;
    Player.FacingCorrectionLerpAdder = TURN_CORRECTION;
}

void PlayerActionTurn::Update(float dt) {
    if (Player.IsFloating) Stop();
    AbstractPlayerAction::Update(dt);
}

// Whoever keeps running keeps most of the speed.
float PlayerActionTurn::GetAcceleration(float moveDir) const {
    return Player.BrakeDeceleration * (std::abs(moveDir) > 0.01f ? BRAKE_DECELERATION_COEFFICIENT : 1);
}

void PlayerActionTurn::Stop() {
    Animator().Set(AnimParameters::IsTurning, false);
    IsFacingCorrectionEnabled = true;
    Player.FacingCorrectionLerpAdder = 0;
    AbstractPlayerAction::Stop();
}

}  // namespace Game
