/*
 * Runs an action whose clip is asked for by one animator flag, and undoes its effects in one
 * place. Start lets the subclass's Begin decide, and Update runs the delayed handler and gives up
 * when the avatar stands idle. Finish and an interruption both end in Stop, but only the
 * interruption cancels the tweens.
 */
#include "game/level/player/actions/AbstractPlayerActionWithObject.h"

#include "game/level/player/PlayerAnimatorController.h"
#include "platform/animation/Animator.h"

namespace Game {

void AbstractPlayerActionWithObject::Start(const PlayerActionArgs& args) {
    AbstractPlayerAction::Start(args);
    finished = false;
    standing = 0;
    afterWait = nullptr;
    if (!Begin(args)) return Stop();
    Animator().Set(animatorBool, true);
}

void AbstractPlayerActionWithObject::Update(float dt) {
    constexpr float PATIENCE = 0.4f;  // seconds
    AbstractPlayerAction::Update(dt);
    // Emptied before the call, so that the handler may itself ask for another wait.
    if (afterWait && (waitTime -= dt) <= 0) std::exchange(afterWait, nullptr)();
    // Any other state sets the count back to 0, so only unbroken idling uses up the patience.
    standing = AnimatorController().TestAtAnim(AnimNodes::Locomotion) ? standing + dt : 0;
    // The handler above may already have stopped the action.
    if (Active && standing > PATIENCE) Stop();
}

void AbstractPlayerActionWithObject::Carry() {
    Player.IsGravityIgnored = Player.IsCollisionIgnored = true;
    Animator().Set(AnimParameters::IsGravityIgnored, true);
    IsFacingCorrectionEnabled = false;
}

void AbstractPlayerActionWithObject::After(float seconds, Handler handler) {
    waitTime = seconds;
    afterWait = std::move(handler);
}

void AbstractPlayerActionWithObject::Finish() {
    finished = true;
    Stop();
}

void AbstractPlayerActionWithObject::Stop() {
    if (!finished) Player.CancelTweens();
    Animator().Set(animatorBool, false);
    Player.IsGravityIgnored = Player.IsCollisionIgnored = false;
    Animator().Set(AnimParameters::IsGravityIgnored, false);
    AnimatorController().ResetMoveDeltaMultipliers();
    IsFacingCorrectionEnabled = true;
    afterWait = nullptr;
    AbstractPlayerAction::Stop();
}

}  // namespace Game
