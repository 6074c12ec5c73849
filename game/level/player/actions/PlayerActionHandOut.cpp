/*
 * Steps up to the target, plays the clip, completes the target partway through the end of it and
 * steps back to where it all began. A flag marks the time between the start of the clip and the
 * handover, and standing idle for too long ends the action.
 */
#include "game/level/player/actions/PlayerActionHandOut.h"

#include "game/level/fixtures/gifts/InteractableObject.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "platform/animation/Animator.h"

namespace Game {

static constexpr float GIVEN = 0.4f;  // part of the clip after which the other one has it

void PlayerActionHandOut::Initialise() {
    AbstractPlayerAction::Initialise();
    RegisterAnimationStartCallback(AnimNodes::HandOut, [this] {
        inProgress = true;
        // Taken back once the clip runs, so that it isn't asked for a second time.
        Animator().Set(AnimParameters::HandOut, false);
    });
}

void PlayerActionHandOut::Start(const PlayerActionArgs& args) {
    AbstractPlayerAction::Start(args);
    const auto* given = std::get_if<PlayerActionHandOutArgs>(&args);
    target = given ? given->Target : nullptr;
    if (!target) return Stop();
    startPosition = Position();
    startDirection = CharacterTransform().Forward();
    inProgress = false;
    standing = 0;
    IsFacingCorrectionEnabled = false;
    Vector3 way = target->Owner().Transform.Position() - Position();
    way.y = 0;
    // A zero vector can't be normalised; on the very spot of the target the player keeps its
    // direction.
    const Vector3 direction = glm::length(way) > 0 ? glm::normalize(way) : startDirection;
    // Ends DISTANCE short of the target: if that were 1, a target 3 away would mean 2 units ahead,
    // and one 0.5 away half a unit back.
    Step(Position() + way - direction * DISTANCE, direction);
    Animator().Set(AnimParameters::HandOut, true);
}

void PlayerActionHandOut::Update(float dt) {
    constexpr float PATIENCE = 0.5f;  // seconds
    AbstractPlayerAction::Update(dt);
    if (!Active) return;
    // The flag falls with the handover, so later frames past 0.4 don't repeat it.
    if (inProgress && AnimatorController().TestAtAnim(AnimNodes::HandOutEnd) && Animator().NormalisedTime() >= GIVEN) HandOutComplete();
    standing = AnimatorController().TestAtAnim(AnimNodes::Locomotion) ? standing + dt : 0;
    if (standing > PATIENCE) Stop();  // whatever was to come doesn't
}

void PlayerActionHandOut::HandOutComplete() {
    inProgress = false;
    // Even if the target is gone by now, the player still steps back.
    if (target) {
        if (!target->objective.empty()) HandlePlayerActionComplete(target->objective);
        target->OnComplete();
    }
    Step(startPosition, startDirection, [this] { Stop(); });
}

void PlayerActionHandOut::Stop() {
    // Still set if the action ends before the clip has started.
    Animator().Set(AnimParameters::HandOut, false);
    IsFacingCorrectionEnabled = true;
    AbstractPlayerAction::Stop();
}

}  // namespace Game
