#pragma once

#include <string>

#include "game/level/runtime/VUVCamera.h"
#include "game/level/telling/ILocalisable.h"
#include "game/level/telling/NarrativeManager.h"
#include "platform/timeline/TimelineEvent.h"

namespace Engine {
class UIFadeAnimation;
}

// What can happen in the cutscenes of a level. Events of people belong on the track of an actor with an NPCController.
namespace Game {

class NPCController;

// For events that somebody acts out.
class ActorEvent : public Platform::TimelineEvent {
public:
    void Trigger(Platform::Object* actor) override;
    COMPONENT(ActorEvent, Platform::TimelineEvent)

protected:
    virtual void Act(NPCController&) {}
};

// The actor says a line.
class ActorTalkEvent : public ActorEvent, public ILocalisable {
public:
    float timing = 0;    // seconds; 0: the cutscene waits for a tap
    std::string speech;  // or "locId_…,group"
    std::string actorAnimation = "Talk";

    void OnStart() override;
    COMPONENT(ActorTalkEvent, ActorEvent, timing, speech, actorAnimation)

protected:
    std::vector<std::string*> Texts() override { return {&speech}; }
    void Act(NPCController& actor) override;
};

class ActorMoodEvent : public ActorEvent {
public:
    float TargetMood = 0;
    float Duration = -1;  // seconds until it feels so; below 0: at once

    COMPONENT(ActorMoodEvent, ActorEvent, TargetMood, Duration)

protected:
    void Act(NPCController& actor) override;

private:
    Platform::Routine Blend(Platform::Ref<NPCController> actor);
};

// Moves the mouth without words.
class ActorTriggerTalkLayer : public ActorEvent {
public:
    std::string actorAnimation = "Talk";
    COMPONENT(ActorTriggerTalkLayer, ActorEvent, actorAnimation)

protected:
    void Act(NPCController& actor) override;
};

class SetHeadlookTarget : public ActorEvent {
public:
    Platform::Ref<Platform::Object> targetPosition;  // none: it looks ahead again
    bool instant = false;
    COMPONENT(SetHeadlookTarget, ActorEvent, targetPosition, instant)

protected:
    void Act(NPCController& actor) override;
};

class ActorRotateTowardsEvent : public ActorEvent {
public:
    Platform::Ref<Platform::Object> target;
    COMPONENT(ActorRotateTowardsEvent, ActorEvent, target)

protected:
    void Act(NPCController& actor) override;
};

// Walks there, straight on: nothing may stand in the way.
class ActorWalkEvent : public ActorEvent {
public:
    Platform::Ref<Platform::Object> target;
    float speed = 1.4f;  // units a second

    COMPONENT(ActorWalkEvent, ActorEvent, target, speed)

protected:
    void Act(NPCController& actor) override;

private:
    Platform::Routine Walk(Platform::Ref<NPCController> actor, Platform::Vector3 goal);
};

// The narrators speak.
class ActorNarrativeEvent : public Platform::TimelineEvent, public ILocalisable {
public:
    Narrative narrative;

    void OnStart() override;
    void Trigger(Platform::Object*) override;
    void ReplaceIdWithTranslation() override { Translate(narrative); }
    COMPONENT(ActorNarrativeEvent, Platform::TimelineEvent, narrative)

protected:
    std::vector<std::string*> Texts() override { return TextsOf({&narrative}); }
};

// Another camera films from now on.
class CameraFusionEvent : public Platform::TimelineEvent {
public:
    Platform::Ref<VUVCamera> cameraFusionTarget;

    void Trigger(Platform::Object*) override;
    COMPONENT(CameraFusionEvent, Platform::TimelineEvent, cameraFusionTarget)
};

// Fades the actor, an element of a screen.
class UIFadeEvent : public Platform::TimelineEvent {
public:
    float duration = 1, startAlpha = 0, endAlpha = 1;

    void Initialize(Platform::Object* actor) override;
    void Trigger(Platform::Object* actor) override;
    void OnStep() override;
    COMPONENT(UIFadeEvent, Platform::TimelineEvent, duration, startAlpha, endAlpha)

private:
    std::shared_ptr<Engine::UIFadeAnimation> fadeAnimation;  // once
};

}  // namespace Game
