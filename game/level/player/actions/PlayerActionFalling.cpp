/*
 * Watches a fall, tells the animator how hard the landing will be, and reacts to the landing clip
 * that it picks. Update passes on the highest speed downward until the ground is reached. A roll
 * asked for in time puts its own value in place of that speed and keeps Update from changing it.
 * The clips' root positions are ignored during the fall, and Stop lets them count again.
 */
#include "game/level/player/actions/PlayerActionFalling.h"

#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerAudio.h"
#include "platform/animation/Animator.h"
#include "platform/effects/ParticleSystem.h"

namespace Game {

void PlayerActionFalling::Initialise() {
    AbstractPlayerAction::Initialise();
    RegisterAnimationStartCallback(AnimNodes::FallingLanding, [this] { HandleLanding(); });
    // Whoever was fast runs on: the body keeps its speed until the legs have found theirs, see Update.
    RegisterAnimationStartCallback(AnimNodes::Locomotion, [this] {
        // This state can also begin in the air, where there is nothing to touch down on. Update
        // ends the action, as this is no falling state.
        if (!Player.IsFloating) TouchDown();
    });
    RegisterAnimationStartCallback(AnimNodes::FallingRolling, [this] { HandleLandingRoll(); });
    RegisterAnimationStartCallback(AnimNodes::FallingImpact, [this] { HandleLandingImpact(); });
}

void PlayerActionFalling::Start(const PlayerActionArgs& args) {
    AbstractPlayerAction::Start(args);
    impactForce = fallTime = 0;
    isLandingRoll = false;
    // It takes air below and a speed downward of more than 0.1: at -0.05, as at the top of a jump,
    // the action ends at once.
    if (!Player.IsFloating || Player.SpeedY() >= -0.1f) return Stop();
    Animator().Set(AnimParameters::IsFloating, true);
    AnimatorController().IgnoreRootAnimationPositions = true;
    Player.FacingCorrectionLerpMultiplier = 2;
}

void PlayerActionFalling::Update(float dt) {
    AbstractPlayerAction::Update(dt);
    if (!Active) return;
    // Only a new maximum counts: at a vertical speed of -6 the force becomes 6, and slowing to -2
    // leaves it at 6.
    if (impactForce < -Player.SpeedY() && !isLandingRoll) {
        impactForce = -Player.SpeedY();
        Animator().Set(AnimParameters::LandingVelocityY, impactForce);
    }
    if (Player.IsFloating) {
        if ((fallTime += dt) > LONGEST_FALL) Player.Dead();
        return;
    }
    Animator().Set(AnimParameters::IsFloating, false);
    // On the ground the action lives on as long as a falling or landing clip runs, so that the
    // start of that clip can still call back.
    if (!IsAnimatorFalling()) Stop();
}

bool PlayerActionFalling::IsAnimatorFalling() const {
    static constexpr int STATES[] = {AnimNodes::Falling, AnimNodes::FallingLanding, AnimNodes::FallingRolling, AnimNodes::FallingImpact,
                                     AnimNodes::FallingImpactIdle};
    return std::find(std::begin(STATES), std::end(STATES), Animator().CurrentState()) != std::end(STATES);
}

void PlayerActionFalling::HandleLandingRollRequest() {
    // Only speeds strictly between -7.5 and -3 will do: -5 rolls, while -3 is too slow and -7.5
    // too hard.
    if (Player.IsFloating || Player.SpeedY() <= -7.5f || Player.SpeedY() >= -3) return;
    // Has to be set, or Update would overwrite the -1 below with the speed of the fall.
    isLandingRoll = true;
    AnimatorController().IgnoreRootAnimationPositions = false;
    Animator().Set(AnimParameters::LandingVelocityY, -1);
}

void PlayerActionFalling::HandleLanding() {
    TouchDown();
    Stop();
}
void PlayerActionFalling::HandleLandingRoll() {
    Sounds().LandingRoll.PlayAsSFX();
    Stop();
}
// It goes on: when the clip is over the player is dead, see AbstractPlayerAction::Initialise.
void PlayerActionFalling::HandleLandingImpact() {
    Player.ImpactLandingParticle->Play();
    Sounds().LandingImpact.PlayAsSFX();
}

float PlayerActionFalling::GetAcceleration(float moveDir) const {
    // A roll is steered like a move on the ground, even if the player floats for a moment.
    return Player.IsFloating && !isLandingRoll ? Player.FallingMoveDeceleration : AbstractPlayerAction::GetAcceleration(moveDir);
}

void PlayerActionFalling::Stop() {
    impactForce = 0;
    AnimatorController().IgnoreRootAnimationPositions = false;
    Player.FacingCorrectionLerpMultiplier = 1;
    AbstractPlayerAction::Stop();
}

}  // namespace Game
