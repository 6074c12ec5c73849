/*
 * Drives a character's animation, turning and speech. CharacterFixedUpdate passes the walking
 * speed and the fades of the talk layer to the Animator; CharacterUpdate turns the body towards a
 * rotation that RotateTowards or the walking direction has set. Initialise has to look up the
 * Animator and the agent first. Without an Animator the animation calls do nothing, while turning
 * and speech bubbles still work.
 */
#include "game/level/telling/NPCController.h"

#include "game/level/telling/NPCManager.h"
#include "platform/animation/Animator.h"
#include "platform/navigation/NavigationAgent.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(NPCController)

void NPCController::Initialise() {
    navMeshAgent = Owner().Get<NavigationAgent>();
    if (navMeshAgent) navMeshAgent->TurnsObject = false;  // it turns gently by itself
    Animator = Owner().GetBelow<Platform::Animator>();
    if (!Animator) return;
    // SetMood keeps the value even without an Animator, so a mood from before is passed on here.
    SetMood(Mood);
    // Without a higher layer for talking this is the base layer, and the talk methods then leave
    // the weights alone.
    talkLayerIndex = std::max(Animator->LayerIndex("Talk"), BASE_LAYER_INDEX);
}

void NPCController::OnStart() {
    if (targetObject) EnableHeadlook(targetObject.Get());
}

// --- What it does by itself ---

bool NPCController::IsWalking() const {
    return navMeshAgent && navMeshAgent->HasPath();
}

void NPCController::CharacterFixedUpdate(float dt) {
    if (!Animator) return;
    if (navMeshAgent) {
        const float targetVel = IsWalking() ? glm::length(navMeshAgent->DesiredVelocity()) : 0;
        currentVel = Maths::Lerp(currentVel, targetVel, dt * VELOCITY_LERP_SPEED);
        Animator->Set("Velocity", currentVel);
    }
    for (LerpAnimationLayerWeight& transition : layerWeightTransitions) transition.FixedUpdate(dt);
    // Erased only after the update, so that the last one has already set the final weight.
    std::erase_if(layerWeightTransitions, [](const auto& transition) { return transition.Complete(); });
}

// The head follows after the body.
void NPCController::CharacterUpdate(float dt) {
    Turn(dt);
}

void NPCController::Turn(float dt) {
    Platform::Transform& body = Owner().Transform;
    if (targetRotation) {
        if (!AllowAllRotation) {
            // Only the turn around the vertical axis is taken from the target; the body keeps its
            // own tilt.
            const Vector3 upright = body.Euler();
            targetRotation = Maths::FromEuler({upright.x, Maths::ToEuler(*targetRotation).y, upright.z});
        }
        body.SetRotation(Maths::Slerp(body.Rotation(), *targetRotation, std::min(lerpSpeed * dt, 1.0f)));
        // A quaternion and its negative are the same rotation, hence abs; the min keeps rounding
        // errors out of acos. The dot product belongs to half the angle: 0.5 means 120 degrees.
        const float cosine = std::min(std::abs(glm::dot(body.Rotation(), *targetRotation)), 1.0f);
        if (glm::degrees(2 * std::acos(cosine)) < ROTATION_THRESHOLD) targetRotation.reset();
    }
    if (!IsWalking() || glm::length(navMeshAgent->Velocity()) < 0.01f) return;
    // Used from the next call on. While it walks, this replaces a direction given by
    // RotateTowards.
    targetRotation = Maths::LookRotation(navMeshAgent->Velocity());
    lerpSpeed = WALKING_TURN_SPEED;
}

// --- What it is told to do ---

void NPCController::RotateTowards(const Object& target) {
    Vector3 way = target.Transform.Position() - Owner().Transform.Position();
    // Without the height the body doesn't lean towards a higher or lower target. One straight
    // above or below gives no direction and is ignored.
    way.y = 0;
    if (glm::length(way) < 0.01f) return;
    targetRotation = Maths::LookRotation(way);
    lerpSpeed = ROTATION_LERP_SPEED;
}

void NPCController::Talk(const std::string& text, float duration, Object* lookAt) {
    Object& mouth = speechWorldPoint ? *speechWorldPoint : Owner();
    NPCManager::CreateBubble(text, mouth, duration);
    if (lookAt) EnableHeadlook(lookAt);
    ShowTalkLayer();
}

void NPCController::ShowTalkLayer() {
    // A fade still running from TalkFinished would pull the weight down again in the middle of the
    // new words.
    layerWeightTransitions.clear();
    if (Animator && talkLayerIndex > BASE_LAYER_INDEX) Animator->SetLayerWeight(talkLayerIndex, 1);
}

void NPCController::TalkFinished() {
    constexpr float FADE_TIME = 1;  // seconds
    if (Animator && talkLayerIndex > BASE_LAYER_INDEX) layerWeightTransitions.emplace_back(*Animator, talkLayerIndex, 0, FADE_TIME);
}

void NPCController::TriggerAnimation(const std::string& trigger) {
    if (Animator) Animator->SetTrigger(trigger);
}

void NPCController::SetTalkLayerTrigger(const std::string& trigger) {
    ShowTalkLayer();
    TriggerAnimation(trigger);
}

void NPCController::ShowSpeed(float speed) {
    // With a navigation agent, CharacterFixedUpdate overwrites this value on its next call.
    if (Animator) Animator->Set("Velocity", speed);
}

void NPCController::SetMood(float mood) {
    Mood = mood;
    if (Animator) Animator->Set("Mood", mood);
}

void NPCController::EnableHeadlook(Object* target, bool instant) {
    if (Animator) ActivateBehaviour(PlayerBehaviours::Headlook, HeadlookBehaviourArgs(target, instant));
}

void NPCController::SetHeadlook(Object* target, bool instant) {
    if (!Animator) return;
    // Unlike EnableHeadlook this also remembers the target, and a headlook that is already active
    // gets the new target without a restart.
    targetObject = target;
    auto& headlook = static_cast<HeadlookBehaviour&>(Behaviour(PlayerBehaviours::Headlook));
    headlook.Active() ? headlook.SetTarget(target, instant) : headlook.Start(HeadlookBehaviourArgs(target, instant));
}

void NPCController::DisableHeadlook() {
    if (Animator) DeactivateBehaviour(PlayerBehaviours::Headlook);
}

}  // namespace Game
