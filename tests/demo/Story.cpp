/*
 * Connects a cutscene with the player and the screen of words. Entering the trigger takes control
 * from the player and plays the timeline; its end gives control back and restores normal time.
 */
#include "demo/Story.h"

#include "platform/physics/Collider.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace {

constexpr float SKIPPING = 20;  // times as fast

}  // namespace

REGISTER_COMPONENT(Story)
REGISTER_COMPONENT(SayEvent)
REGISTER_COMPONENT(CallEvent)

void Story::OnCreated() {
    timeline = Owner().Get<CutsceneTimeline>();
    // Words that wait pause the timeline even at high speed, so while skipping it has to be set
    // going again at once.
    timeline->Paused += Bind(this, [this] {
        if (skipping) timeline->Play();
    });
    timeline->Finished += Bind<&Story::End>(this);
}

void Story::OnTriggerEnter(Collider& other) {
    if (timeline->Started() || &other.Owner() != &player->Owner()) return;
    player->controlled = false;
    screen->SetActive(true);
    timeline->Play();
}

void Story::GoOn() {
    timeline->Play();
}

void Story::Skip() {
    skipping = true;
    Loop::Get().SetTimeScale(SKIPPING);
    timeline->Play();
}

void Story::Say(const std::string& text) {
    words->text = text;
}

void Story::End() {
    Loop::Get().SetTimeScale(1);
    player->controlled = true;
    screen->SetActive(false);
}

void SayEvent::Trigger(Object* actor) {
    // The story is looked up on the timeline's own object, so both must stand there.
    Timeline().Owner().Get<Story>()->Say(words);
    if (actor && !gesture.empty()) actor->Get<Animator>()->SetTrigger(gesture);
    if (waits) Timeline().Pause(CutsceneTimeline::PauseReason::PausedToTalk);
}
