/*
 * Darkens the picture, brings the player back and plays the respawn clips, the last of which ends
 * the action. The revival is started by the camera's transition or by a timer, so it comes even
 * without a camera.
 */
#include "game/level/player/actions/PlayerActionDead.h"

#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerAudio.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "platform/animation/Animator.h"
#include "platform/effects/ParticleSystem.h"

namespace Game {

void PlayerActionDead::Initialise() {
    AbstractPlayerAction::Initialise();
    RegisterLeaveAnimationCallback(AnimNodes::RespawnStart, [this] { AnimatorController().IgnoreRootAnimationPositions = false; });
    RegisterLeaveAnimationCallback(AnimNodes::RespawnLanding, [this] { Stop(); });
}

void PlayerActionDead::Start(const PlayerActionArgs& args) {
    AbstractPlayerAction::Start(args);
    Player.CancelTweens();
    // 0.6 * 1.5 gives 0.9 seconds: after the dark at 0.6, but before it is light again at 1.2.
    timeLeft = DEATH_TRANSITION_DURATION * 1.5f;
    if (VUVMainCamera* camera = VUVMainCamera::Instance())
        camera->StartDeathTransition(DEATH_TRANSITION_DURATION, Platform::Bind(this, InThisRun([this] { StartRevive(); })));
}

void PlayerActionDead::Stop() {
    // Needed when the action is cut short before the first respawn clip has been left.
    AnimatorController().IgnoreRootAnimationPositions = false;
    AbstractPlayerAction::Stop();
}

// Another fade may have taken the camera's place.
void PlayerActionDead::Update(float dt) {
    AbstractPlayerAction::Update(dt);
    if (timeLeft > 0 && (timeLeft -= dt) <= 0) StartRevive();
}

void PlayerActionDead::StartRevive() {
    // Keeps the timer from reviving again when the camera came first.
    timeLeft = 0;
    Player.Respawn();
    Sounds().Revive.PlayAsSFX();
    Player.DeathParticle->Play();
    AnimatorController().IgnoreRootAnimationPositions = true;
    AnimatorController().ResetMoveDeltaMultipliers();
    // A trigger or a floating state left from the death could pull the animator out of the respawn
    // clip.
    Animator().ResetTrigger(AnimParameters::DrowningTrigger);
    Animator().Set(AnimParameters::IsFloating, false);
    Animator().Play(AnimNodes::RespawnStart);
}

}  // namespace Game
