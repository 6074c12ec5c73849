#pragma once

#include "demo/DemoPlayer.h"
#include "platform/scene/BoundEvent.h"
#include "platform/scene/Object.h"
#include "platform/screen/Text.h"
#include "platform/timeline/CutsceneTimeline.h"
#include "platform/timeline/TimelineEvent.h"

// Starts the cutscene on its object when the player comes by. A tap goes on after words that wait; "Skip" leads to the end.
class Story : public Platform::Component {
public:
    Platform::Ref<DemoPlayer> player;
    Platform::Ref<Platform::Object> screen;  // shown while it plays
    Platform::Ref<Platform::Text> words;

    void OnCreated() override;
    void OnTriggerEnter(Platform::Collider& other) override;
    void GoOn();
    void Skip();
    void Say(const std::string& text);

    COMPONENT(Story, Platform::Component, player, screen, words, GoOn, Skip)

private:
    void End();

    Platform::CutsceneTimeline* timeline = nullptr;
    bool skipping = false;
};

// An actor's words, and the gesture that goes with them.
class SayEvent : public Platform::TimelineEvent {
public:
    std::string words, gesture;
    bool waits = true;  // for a tap

    void Trigger(Platform::Object* actor) override;
    COMPONENT(SayEvent, TimelineEvent, words, gesture, waits)
};

// Calls operations of things in the scene.
class CallEvent : public Platform::TimelineEvent {
public:
    Platform::BoundEvent calls;

    void Trigger(Platform::Object*) override { calls.Raise(); }
    COMPONENT(CallEvent, TimelineEvent, calls)
};
