/*
 * Plays small cutscenes written as JSON templates and checks which events fire, in which order and
 * for whom. The fixture builds a story whose Say events write what happens to them into one shared
 * list, and a handler adds "end" when the timeline finishes. A test calls Play, moves time on with
 * Frames and compares the list. The list outlives a single test, so the fixture empties it first.
 */
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "platform/timeline/CutsceneTimeline.h"
#include "platform/timeline/TimelineEvent.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

std::vector<std::string> heard;

class Say : public TimelineEvent {
public:
    std::string text;
    bool waits = false;
    // Brackets mark the preparation, so that the list tells it from the line spoken later in
    // Trigger.
    void Initialize(Object*) override { heard.push_back("(" + text + ")"); }
    void Trigger(Object* actor) override {
        // Written before the throw and the pause, so that an event which fails or stops the
        // timeline is still heard. An event without a track has no actor and speaks as "nobody".
        heard.push_back((actor ? actor->Name : "nobody") + ": " + text);
        if (text == "Fault") throw std::runtime_error("lost for words");
        if (waits) Timeline().Pause(CutsceneTimeline::PauseReason::PausedToTalk);
    }
    COMPONENT(Say, TimelineEvent, text, waits)
};
REGISTER_COMPONENT(Say)

class CutsceneTimelineTest : public TinyWorld {
protected:
    CutsceneTimelineTest() {
        heard.clear();
        // Bye stands before Hello although it comes later, so a timeline that went by the order in
        // the file would be caught. Hello and Hush share the time 0.5, which shows what a pause
        // does to a neighbour of the same moment.
        Write("Story.template", R"({"name": "Story", "children": [
            {"name": "Peter"},
            {"name": "Greeting", "components": [{"type": "CutsceneTimeline", "length": 2}], "children": [
                {"name": "Words", "components": [{"type": "TimelineTrack", "actor": "#Peter"},
                    {"type": "Say", "time": 1.0, "text": "Bye"}, {"type": "Say", "time": 0.5, "text": "Hello", "waits": true}]},
                {"name": "Wind", "components": [{"type": "Say", "time": 0.5, "text": "Hush"}]}]}]})");
        Runtime();
        story = &Resources::Get().Load<Template>("Story")->Instantiate();
        timeline = story->GetBelow<CutsceneTimeline>();
        timeline->Finished += Bind(story.Get(), [] { heard.push_back("end"); });
    }

    Ref<Object> story;
    Ref<CutsceneTimeline> timeline;
};

using Lines = std::vector<std::string>;

TEST_F(CutsceneTimelineTest, PausesAtAnEventAndGoesOnFromThere) {
    Frames(20, 0.1);
    EXPECT_EQ(heard, Lines());  // never by itself
    EXPECT_FALSE(timeline->Started());

    timeline->Play();
    // Play prepares all three events at once, sorted by time, before one of them fires.
    EXPECT_EQ(heard, (Lines{"(Hello)", "(Hush)", "(Bye)"}));
    heard.clear();
    Frames(20, 0.1);
    // Hush is due at 0.5 as well, but the pause in Hello holds it back until the next Play.
    EXPECT_EQ(heard, (Lines{"Peter: Hello"}));
    EXPECT_FALSE(timeline->Playing());

    timeline->Play();
    Frames(1, 0.1);
    // The list was not cleared since the pause, so this also proves that the second Play neither
    // prepares the events again nor repeats Hello.
    EXPECT_EQ(heard, (Lines{"Peter: Hello", "nobody: Hush"}));
    // Counted on from 0.5, these 14 frames reach 1.9, just short of the length of 2; the next two
    // pass it.
    Frames(13, 0.1);
    EXPECT_EQ(heard.back(), "Peter: Bye");
    Frames(2, 0.1);
    EXPECT_EQ(heard.back(), "end");
    EXPECT_TRUE(timeline->Started());
    EXPECT_FALSE(timeline->Playing());
}

// Whoever skips a scene plays it 20 times as fast and goes on in every pause.
TEST_F(CutsceneTimelineTest, LosesNothingWhenItIsSkipped) {
    std::vector<int> reasons;
    timeline->Paused += Bind(story.Get(), [&](CutsceneTimeline::PauseReason reason) {
        reasons.push_back(static_cast<int>(reason));
        // Goes on from inside the handler, while the timeline is still busy with the frame that
        // paused it.
        timeline->Play();
    });
    Loop::Get().SetTimeScale(20);
    timeline->Play();
    heard.clear();
    // One frame of 0.1 at scale 20 is 2 seconds, the whole length, so both moments, the pause and
    // the end fall into it.
    Frames(1, 0.1);
    EXPECT_EQ(heard, (Lines{"Peter: Hello", "nobody: Hush", "Peter: Bye", "end"}));
    EXPECT_EQ(reasons, std::vector{0});
}

// The end is the same, however fast it plays.
TEST_F(CutsceneTimelineTest, MovesThingsAndTakesThemAway) {
    Write("Lake.template", R"({"name": "Lake", "children": [{"name": "Boat", "position": [1, 0, 0]}, {"name": "Fish"},
        {"name": "Catch", "components": [{"type": "CutsceneTimeline", "length": 2}], "children": [
            {"name": "OfTheBoat", "components": [{"type": "TimelineTrack", "actor": "#Boat"}, {"type": "MoveEvent", "way": [4, 0, 2], "seconds": 1.5}]},
            {"name": "OfTheFish", "components": [{"type": "TimelineTrack", "actor": "#Fish"}, {"type": "ShowEvent", "time": 1, "shown": false}]}]}]})");
    // The first lake is still there in the second round, so "#Boat" and "#Fish" have to find the
    // objects of their own lake.
    for (const float speed : {1.0f, 20.0f}) {
        Object& lake = Resources::Get().Load<Template>("Lake")->Instantiate();
        Object &boat = *lake.Child("Boat"), &fish = *lake.Child("Fish");
        Loop::Get().SetTimeScale(speed);
        lake.GetBelow<CutsceneTimeline>()->Play();
        // Divided by the speed, this is 0.5 seconds of the timeline in both rounds, before the
        // fish goes at 1. At speed 20 each later frame is 2 seconds long and leaps over the rest
        // of the move.
        Frames(1, 0.5 / speed);
        EXPECT_TRUE(fish.Active());
        Frames(30, 0.1);
        EXPECT_FALSE(fish.Active());
        // The way is added to the place where the boat starts: (1, 0, 0) and (4, 0, 2) give (5, 0,
        // 2).
        EXPECT_NEAR(glm::distance(boat.Transform.Position(), Vector3(5, 0, 2)), 0, 0.001f);
    }
}

TEST_F(CutsceneTimelineTest, GoesOnAfterAFaultAndEndsWithItsObjects) {
    for (Say* say : story->GetAllBelow<Say>()) say->text = "Fault", say->waits = false;
    // Destroys the timeline from within its own Finished, after the handler of the fixture has
    // written "end".
    timeline->Finished += Bind(story.Get(), [&] { story->Destroy(); });
    timeline->Play();
    Frames(30, 0.1);
    // One fault for each Say: a throwing event stops neither the ones after it nor the end.
    EXPECT_EQ(TakeFaults().size(), 3u);
    EXPECT_EQ(heard.back(), "end");
    EXPECT_FALSE(timeline);
}

}  // namespace
