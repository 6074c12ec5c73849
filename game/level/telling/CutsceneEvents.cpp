#include "game/level/telling/CutsceneEvents.h"

#include "engine/ui/tween/Animations.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/telling/NPCController.h"
#include "platform/core/Log.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/timeline/CutsceneTimeline.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(ActorEvent)
REGISTER_COMPONENT(ActorTalkEvent)
REGISTER_COMPONENT(ActorMoodEvent)
REGISTER_COMPONENT(ActorTriggerTalkLayer)
REGISTER_COMPONENT(SetHeadlookTarget)
REGISTER_COMPONENT(ActorRotateTowardsEvent)
REGISTER_COMPONENT(ActorWalkEvent)
REGISTER_COMPONENT(ActorNarrativeEvent)
REGISTER_COMPONENT(CameraFusionEvent)
REGISTER_COMPONENT(UIFadeEvent)

// --- People ---

void ActorEvent::Trigger(Object* actor) {
    if (!actor) return;
    if (auto* person = actor->Get<NPCController>()) return Act(*person);
    Log::Error(actor->Name + " does not have a controller. Unable to do its " + Type().Name + ".");
}

void ActorTalkEvent::OnStart() {
    ReplaceIdWithTranslation();
}
void ActorTalkEvent::Act(NPCController& actor) {
    actor.Talk(speech, timing);
    if (!actorAnimation.empty()) actor.TriggerAnimation(actorAnimation);
    if (timing <= 0) Timeline().Pause(CutsceneTimeline::PauseReason::PausedToTalk);
}

void ActorMoodEvent::Act(NPCController& actor) {
    if (Duration <= 0) return actor.SetMood(TargetMood);
    StartRoutine([this, person = Ref<NPCController>(&actor)] { return Blend(person); });
}
Routine ActorMoodEvent::Blend(Ref<NPCController> actor) {
    const float startMood = actor->Mood;
    for (float elapsed = 0; actor; elapsed += Time::Delta()) {
        actor->SetMood(Maths::Lerp(startMood, TargetMood, elapsed / Duration));
        if (elapsed >= Duration) co_return;
        co_await NextFrame();
    }
}

void ActorTriggerTalkLayer::Act(NPCController& actor) {
    if (!actorAnimation.empty()) actor.SetTalkLayerTrigger(actorAnimation);
}
void SetHeadlookTarget::Act(NPCController& actor) {
    actor.SetHeadlook(targetPosition.Get(), instant);
}
void ActorRotateTowardsEvent::Act(NPCController& actor) {
    if (target) actor.RotateTowards(*target);
}
void ActorWalkEvent::Act(NPCController& actor) {
    if (!target) return;
    actor.RotateTowards(*target);
    const Vector3 goal = target->Transform.Position();
    StartRoutine([this, goal, actor = Ref<NPCController>(&actor)] { return Walk(actor, goal); });
}

Routine ActorWalkEvent::Walk(Ref<NPCController> actor, Vector3 goal) {
    actor->ShowSpeed(speed);
    while (actor) {
        Platform::Transform& body = actor->Owner().Transform;
        const Vector3 left = goal - body.Position();
        const float step = speed * Time::Delta(), distance = glm::length(left);
        body.SetPosition(distance <= step ? goal : body.Position() + left * (step / distance));
        if (distance <= step) break;
        co_await NextFrame();
    }
    if (actor) actor->ShowSpeed(0);
}

// --- All the rest ---

void ActorNarrativeEvent::OnStart() {
    ReplaceIdWithTranslation();
}
void ActorNarrativeEvent::Trigger(Object*) {
    NarrativeManager& narrators = *VUVManager::Instance()->NarrativeManager;
    narrators.AddNarrative(narrative);
    narrators.ClearIdleNarrative();
}

void CameraFusionEvent::Trigger(Object*) {
    VUVMainCamera::Instance()->Fusion(*cameraFusionTarget);
}

void UIFadeEvent::Initialize(Object* actor) {
    fadeAnimation = std::make_shared<Engine::UIFadeAnimation>(actor, duration, startAlpha, endAlpha);
}
void UIFadeEvent::Trigger(Object* actor) {
    if (actor && fadeAnimation) fadeAnimation->Play();
}
void UIFadeEvent::OnStep() {
    if (!fadeAnimation || !fadeAnimation->IsPlaying) return;
    fadeAnimation->GameUpdate(Time::Delta());
    if (!fadeAnimation->IsPlaying) fadeAnimation.reset();
}

}  // namespace Game
