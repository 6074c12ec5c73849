#include "level/player/actions/PlayerActionJumpSmall.h"

#include "animation/Animator.h"
#include "level/player/PlayerAudio.h"
#include "level/player/UserInput.h"

namespace Game {

void PlayerActionJumpSmall::Initialise() {
    AbstractPlayerAction::Initialise();
    RegisterEventCallback("JumpSmallBegin", [this] { Player.IsGravityIgnored = true; });
    RegisterEventCallback("JumpSmallFloating", [this] { Player.AutoMovePlanner->ClearCurrentStep(); });
    RegisterEventCallback("JumpSmallFalling", [this] { Player.UserInput->ClearJumpRequest(); });
    RegisterEventCallback("JumpSmallLanding", [this] { Stop(); });
    for (const int jump : {Nodes::JumpSmallLF, Nodes::JumpSmallRF, Nodes::JumpSmallBlend, Nodes::JumpSmallSteady})
        RegisterAnimationStartCallback(jump, [this] { PreJumpSmall(); });
}

void PlayerActionJumpSmall::Start(const PlayerActionArgs& args) {
    AbstractPlayerAction::Start(args);
    Animator().SetTrigger(Parameters::JumpSmall);
    Animator().Set(Parameters::LandingVelocityY, 0);
    playerMoving = Player.NormalisedSpeed > MIN_RUNNING_SPEED;
}

void PlayerActionJumpSmall::PreJumpSmall() {
    Player.IsGravityIgnored = true;
    Animator().Set(Parameters::IsGravityIgnored, true);
    Sounds().Jump.PlayAsSFX();
}

void PlayerActionJumpSmall::Update(float dt) {
    if (playerMoving && Player.SpeedX < Player.MoveMaxSpeed) {
        Player.SpeedX += 0.8f;
        Animator().Set(Parameters::SpeedX, Player.SpeedX);
    }
    AbstractPlayerAction::Update(dt);
    if (!Player.IsGravityIgnored && Player.IsFloating) Stop();  // the ground was gone before it took off
}

float PlayerActionJumpSmall::GetAcceleration(float) const {
    return Player.IsGravityIgnored ? Player.SprintAcceleration : Player.FallingMoveDeceleration;
}

void PlayerActionJumpSmall::Stop() {
    Player.IsGravityIgnored = false;
    Animator().Set(Parameters::IsGravityIgnored, false);
    Animator().ResetTrigger(Parameters::JumpSmall);
    AbstractPlayerAction::Stop();
}

}  // namespace Game
