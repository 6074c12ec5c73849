// Cutscenes, people who talk, cards and caves, with the real player walking into them.
#include "engine/framework/events/EventSystem.h"
#include "game/level/goals/FinishedCutsceneMoveToNextArea.h"
#include "game/level/player/UserInput.h"
#include "game/level/runtime/AmbientSounds.h"
#include "game/level/runtime/MathVUV.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/telling/CutsceneTrigger.h"
#include "game/level/telling/NPCController.h"
#include "game/level/telling/NarrativeManager.h"
#include "game/level/telling/SpeechBubble.h"
#include "game/level/telling/StoryNarrative.h"
#include "platform/animation/Animator.h"
#include "platform/input/Input.h"
#include "platform/render/Camera.h"
#include "platform/render/Graphics.h"
#include "platform/render/Texture.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/Text.h"
#include "platform/timeline/CutsceneTimeline.h"
#include "support/PlayedLevel.h"

using namespace Platform;
using namespace Game;

// Most tests go through the same steps: Build makes the level, PutMeeting sets a cutscene into it,
// and WalkIn brings the player there until the first words. Build comes first because PutMeeting
// reads the level's camera.
class TellingTest : public PlayedLevel {
protected:
    // Peter has three lines. "One" and "Three" wait for a tap, while "Two" has a timing of 0.6 and
    // passes by itself; the tests rely on that difference.
    TellingTest() {
        Write("Meeting.template", R"({ "template": "VUV/Fixtures/Cutscene", "name": "Meeting", "children": [
            { "template": "VUV/Props/Man", "name": "Peter", "position": [3, 0, 1] },
            { "name": "Track", "components": [{ "type": "TimelineTrack", "actor": "#Peter" }, { "type": "ActorTalkEvent", "time": 0.4, "speech": "One" },
                { "type": "ActorTalkEvent", "time": 0.8, "speech": "Two", "timing": 0.6 }, { "type": "ActorTalkEvent", "time": 1.6, "speech": "Three" }] }] })");
    }

    static Object& Put(const std::string& path, Vector3 position) {
        return Resources::Get().Load<Template>(path)->Root().CloneAt(position);
    }
    void PutMeeting(float x = 4) {
        Object& sounds = Object::Make("Ambient Sounds");
        // Before a cutscene 2D is off and 3D is on. The tests expect to find 2D while it plays and
        // 3D once it is over.
        Object::Make("2D", &sounds).SetActive(false);
        Object::Make("3D", &sounds);
        sounds.Add<AmbientSounds>();
        // Remembered before the cutscene takes the camera, so that ExpectAllIsGivenBack can tell
        // whether the same one films again.
        filmedBy = VUVMainCamera::Instance()->CurrentCamera;
        meeting = &Put("Meeting", {x, 0, 0});
        // The counters belong to the fixture and are not reset here, so a test that puts several
        // meetings has to clear the one it checks.
        meeting->Get<CutsceneTrigger>()->CutsceneTransitionOutComplete += [this] { ++cameraReturns; };
        meeting->Get<CutsceneTrigger>()->CutsceneComplete += [this] { ++completed; };
    }
    // Until somebody speaks.
    void WalkIn() {
        Place(0);
        Hold({"Right"});
        // Losing the controls is the sign that the cutscene has begun; the words come some time
        // later. A failed ASSERT ends only WalkIn, so a caller that can't go on must ask
        // HasFatalFailure.
        ASSERT_TRUE(RunUntil([this] { return !player->ControlsEnabled(); }, 3));
        ASSERT_TRUE(RunUntil([] { return Says() == "One"; }, 5));
        Hold({});
    }
    static std::string Says() {
        const auto bubbles = Scenes::Get().FindAll<SpeechBubble>();
        // With several bubbles the last in the list counts, and with none the answer is an empty
        // text, so a test can also wait for silence.
        return bubbles.empty() ? "" : bubbles.back()->words->text;
    }
    // A tap takes 0.1 seconds of play, which counts in the waiting times of the tests. It also
    // lets go of whatever was held before.
    void Tap(const char* key) {
        Hold({key});
        Run(0.05f);
        Hold({});
        Run(0.05f);
    }
    // Looks at everything a cutscene borrows: controls, camera, time, sounds and bubbles. Then the
    // player has to get more than 0.5 forward in 0.6 seconds, since enabled controls alone don't
    // prove that he can walk. "Right" is still held on return.
    void ExpectAllIsGivenBack() {
        EXPECT_TRUE(player->ControlsEnabled());
        EXPECT_EQ(VUVMainCamera::Instance()->CurrentCamera, filmedBy);
        EXPECT_EQ(cameraReturns, 1);
        EXPECT_EQ(Loop::Get().TimeScale(), 1);
        EXPECT_NE(Scenes::Get().Find("3D"), nullptr);
        EXPECT_EQ(Scenes::Get().Find("2D"), nullptr);
        EXPECT_EQ(Says(), "");
        const float before = At().x;
        Hold({"Right"});
        Run(0.6f);
        EXPECT_GT(At().x, before + 0.5f);
    }

    Ref<Object> meeting;
    Ref<VUVCamera> filmedBy;
    int cameraReturns = 0, completed = 0;
};

TEST_F(TellingTest, ACutsceneWaitsForTapsButNotForHastyOnes) {
    Build({"=========="});
    PutMeeting();
    WalkIn();
    EXPECT_EQ(VUVMainCamera::Instance()->CurrentCamera, meeting->Get<CutsceneTrigger>()->startCamera);
    EXPECT_NE(Scenes::Get().Find("2D"), nullptr);
    // This tap comes right after the words appear. 0.6 seconds later they still stand and no sign
    // is there; after another 0.6 the sign has come.
    Tap("Space");
    Run(0.5f);
    EXPECT_EQ(Says(), "One") << "it has to be read first";
    EXPECT_EQ(Scenes::Get().Find("Next"), nullptr);
    Run(0.6f);
    EXPECT_NE(Scenes::Get().Find("Next"), nullptr) << "now a sign asks for a tap";
    // While time stands still neither key may reach the cutscene. If "C" were taken as a skip, the
    // time scale would not stay at 0.
    Loop::Get().SetTimeScale(0);
    for (const char* key : {"C", "Space"}) {
        Input::Get().FeedKey(key, true);
        Frames(1);
        Input::Get().FeedKey(key, false);
        Frames(1);
    }
    EXPECT_EQ(Loop::Get().TimeScale(), 0) << "the camera for pictures is open";
    Loop::Get().SetTimeScale(1);
    Tap("Space");
    ASSERT_TRUE(RunUntil([] { return Says() == "Two"; }, 1));
    Tap("Space");
    EXPECT_EQ(Says(), "Two") << "this one goes by itself";
    // Together with the tap this makes 0.4 seconds, less than the 0.6 that "Two" lasts, so the
    // line is still there and must show no sign.
    Run(0.3f);
    EXPECT_EQ(Scenes::Get().Find("Next"), nullptr);
    ASSERT_TRUE(RunUntil([] { return Says() == "Three"; }, 2));
    // Far longer than any timed line here, to show that the last one really waits and the cutscene
    // does not complete without a tap.
    Run(5);
    EXPECT_EQ(Says(), "Three");
    EXPECT_EQ(completed, 0);
    Tap("Space");
    // Leaves time for the way out of the cutscene, after which it counts as complete.
    Run(2.5f);
    EXPECT_EQ(completed, 1);
    ExpectAllIsGivenBack();
    // Walks over the same place a second time. A new start would raise completed, and a skip would
    // change the time scale.
    Place(0);
    Tap("C");
    Hold({"Right"});
    Run(2);
    EXPECT_EQ(completed, 1) << "it plays once";
    EXPECT_EQ(Loop::Get().TimeScale(), 1) << "there is nothing to skip any more";
}

TEST_F(TellingTest, ATapGoesOnWhereverItIsButAnArrowThatIsLetGoDoesNot) {
    Build({"=========="});
    PutMeeting();
    Place(0);
    const Vector2 arrow = Hands::Describe(*Hands::Find("RightButton")).Place.Centre(), blackBar = {arrow.x, 10};
    const auto touch = [this](Vector2 place, Touch::Phase phase) {
        Input::Get().FeedTouch(1, phase, place);
        Run(0.05f);
    };
    // The finger that makes the player walk stays down through the start of the cutscene, as it
    // does in real play.
    touch(arrow, Touch::Phase::Began);
    ASSERT_TRUE(RunUntil([] { return Says() == "One"; }, 9));
    // By now a tap would be accepted, so if the words stay after the finger is lifted, it is
    // because that touch began before them.
    Run(1.2f);
    touch(arrow, Touch::Phase::Ended);
    Run(0.5f);
    EXPECT_EQ(Says(), "One") << "nobody has read it yet";
    // The first tap, on the arrow, ends "One"; "Two" passes by itself and "Three" comes. The
    // second, on the black bar, ends "Three", and no bubble is left.
    for (const auto& [place, next] : {std::pair(arrow, "Three"), std::pair(blackBar, "")}) {
        touch(place, Touch::Phase::Began);
        touch(place, Touch::Phase::Ended);
        EXPECT_FALSE(VUVManager::Instance()->UserInput->GetUserRequest(AutoMovePlanner::AutoMoves::PerformAction))
            << "later it would throw a lever";
        ASSERT_TRUE(RunUntil([&] { return Says() == next; }, 4)) << place.y;
        // "Three" too has to stand for a while before the next round's tap can count.
        Run(1.2f);
    }
}

TEST_F(TellingTest, WhateverEndsACutsceneGivesAllBack) {
    // Each entry reads meeting only when it is called, so it acts on the cutscene of its own round
    // and not on one from an earlier level.
    const std::pair<const char*, std::function<void()>> ENDS[] = {
        {"skipped", [this] { Tap("C"); }},
        {"hidden", [this] { meeting->SetActive(false); }},
        {"destroyed", [this] { meeting->Destroy(); }},
        {"without its cutscene", [this] { meeting->Get<CutsceneTimeline>()->Destroy(); }},
        {"hidden while it is skipped", [this] {
             // The two short frames start the skip but don't let it finish, so the object is
             // hidden while time still runs faster.
             Input::Get().FeedKey("C", true);
             Runtime().Frame(0.01);
             Input::Get().FeedKey("C", false);
             Runtime().Frame(0.001);
             meeting->SetActive(false);
         }}};
    for (const auto& [how, end] : ENDS) {
        SCOPED_TRACE(how);
        // ExpectAllIsGivenBack wants exactly one return of the camera, and the count would
        // otherwise go on from the round before.
        cameraReturns = 0;
        Build({"=========="});
        PutMeeting();
        WalkIn();
        // Without the first words there is no cutscene to end, and the checks below would speak of
        // something else.
        if (HasFatalFailure()) return;
        end();
        Run(2.5f);
        ExpectAllIsGivenBack();
        // The check leaves "Right" pressed; let go here, or the next level would begin with a
        // walking player.
        Hold({});
    }
}

TEST_F(TellingTest, AnAreaThatThePlayerSlidesIntoFilmsOnlyAfterTheCutscene) {
    Build({"=========="});
    PutMeeting();
    WalkIn();
    VUVMainCamera& camera = *VUVMainCamera::Instance();
    VUVCamera& next = *Put("VUV/Fixtures/Shot", {6, 2, -9}).Get<VUVCamera>();
    // Entering an area during the cutscene must not take the picture away from it. The area is
    // remembered, and once the skip is over the camera goes there and not to the one from before.
    camera.EnterCameraArea(next);
    EXPECT_EQ(camera.CurrentCamera, meeting->Get<CutsceneTrigger>()->startCamera);
    Tap("C");
    Run(4);
    EXPECT_EQ(camera.CurrentCamera, &next);
    EXPECT_EQ(cameraReturns, 1);
}

TEST_F(TellingTest, TheCameraKeepsTheAreaThatThePlayerIsInAndGoesWhereItIsSentLast) {
    Build({"=========="});
    VUVMainCamera& camera = *VUVMainCamera::Instance();
    std::vector<VUVCamera*> shots;
    for (float x : {2.0f, 6.0f, 10.0f}) shots.push_back(Put("VUV/Fixtures/Shot", {x, 2, -9}).Get<VUVCamera>());
    // The player is in the first area, so leaving the second must change nothing: an exit counts
    // only for the area that holds him.
    camera.EnterCameraArea(*shots[0]);
    camera.ExitCameraArea(*shots[1]);  // of which another area had taken the place
    EXPECT_EQ(camera.AreaOfPlayer(), shots[0]);
    // This move is cut short after 0.3 by one that goes to the third shot at once. Although the
    // first move also enters its own area, the camera has to end at x 10, where the third shot
    // stands.
    camera.Fusion(
        *shots[1], [&] { camera.EnterCameraArea(*shots[1]); }, 1);
    Run(0.3f);
    camera.Fusion(*shots[2], {}, 0);
    Run(0.2f);
    EXPECT_EQ(camera.CurrentCamera, shots[2]) << "not back to the one that was cut short";
    EXPECT_NEAR(camera.Owner().Transform.Position().x, 10, 0.1f);
}

// Who stands at the side must not be cut off.
TEST_F(TellingTest, AShotShowsAsMuchToTheSidesOnANarrowScreen) {
    Build({"=========="});
    VUVMainCamera& camera = *VUVMainCamera::Instance();
    VUVCamera& shot = *Put("VUV/Fixtures/Shot", {6, 2, -9}).Get<VUVCamera>();
    const auto widthSeen = [&](int width, int height) {
        shot.Lens().Target = std::make_shared<RenderTexture>(width, height);
        camera.Fusion(shot, {}, 0);
        Run(0.2f);
        // Half the width seen at distance 1, from the upright angle of view and the shape of the
        // screen. At 40 by 30 the shape is 1.33 and at 48 by 30 it is 1.6, so the narrow screen
        // needs a tangent 1.2 times as large to show as much.
        return std::tan(glm::radians(camera.Lens().fieldOfView) / 2) * static_cast<float>(width) / static_cast<float>(height);
    };
    EXPECT_NEAR(widthSeen(40, 30), widthSeen(48, 30), 0.001f);
    // 60 by 30 has the shape 2.0, which is 1.25 times 1.6, so an unchanged angle passes the limit
    // of 1.2.
    EXPECT_GT(widthSeen(60, 30), widthSeen(48, 30) * 1.2f) << "a wide one shows more";
}

TEST_F(TellingTest, ALevelThatIsLeftWhileItsCutsceneIsSkippedLeavesTimeAsItWas) {
    Build({"=========="});
    PutMeeting();
    WalkIn();
    Input::Get().FeedKey("C", true);
    Runtime().Frame(0.001);
    Input::Get().FeedKey("C", false);
    Runtime().Frame(0.001);
    // Makes sure that the skip is still under way. If it were over, time would be normal anyway
    // and the new level would prove nothing.
    ASSERT_GT(Loop::Get().TimeScale(), 1);
    Build({"===="});
    EXPECT_EQ(Loop::Get().TimeScale(), 1);
    EXPECT_TRUE(player->ControlsEnabled());
}

TEST_F(TellingTest, WhoDiesAtACutsceneSeesItAfterwards) {
    Build({"=========="});
    // The cutscene lies right where the player stands, so it is hidden until he is dead; otherwise
    // it would begin before that.
    PutMeeting(0);
    meeting->SetActive(false);
    Place(0);
    player->Dead();
    meeting->SetActive(true);
    Run(0.3f);
    // A dead player must not be caught by the cutscene at once. It has to keep for him, and its
    // first words come within the next 8 seconds.
    EXPECT_TRUE(player->ControlsEnabled());
    EXPECT_TRUE(RunUntil([] { return Says() == "One"; }, 8));
}

TEST_F(TellingTest, TheLastAreaEndsWithItsCutscene) {
    Build({"=========="});
    PutMeeting();
    std::string next = "none";
    // Added by hand, as the meeting has none. When the cutscene is over, it hands nextScene to
    // whoever listens to AreaComplete.
    auto& end = meeting->Add<FinishedCutsceneMoveToNextArea>();
    end.nextScene = "home";
    end.AreaComplete += [&](const std::string& scene) { next = scene; };
    WalkIn();
    Tap("C");
    Run(2.5f);
    EXPECT_EQ(next, "home");
    EXPECT_FALSE(player->ControlsEnabled()) << "nobody runs on while the next scene is loaded";
}

TEST_F(TellingTest, BubblesFollowTheirSpeakersAndStayOnTheScreen) {
    Build({"===================="});
    auto& man = *Put("VUV/Props/Man", {4, 0, 1}).Get<NPCController>();
    auto& woman = *Put("VUV/Props/Woman", {6, 0, 1}).Get<NPCController>();
    const auto bubbles = [] { return Scenes::Get().FindAll<SpeechBubble>(); };
    man.Talk("Shalom!", 0);
    Run(0.1f);
    woman.Talk("We have walked since the morning to hear him, and the children are hungry. Is there anybody here who has a little bread?",
               1);
    // The man has talked for 0.25 seconds and the woman for 0.15, so neither line may have pushed
    // the other away.
    Run(0.15f);
    ASSERT_EQ(bubbles().size(), 2u) << "both have only begun";
    // Bubbles are listed in the order of speaking. These references hold only while their bubbles
    // exist, so they are not used after the woman's line has ended.
    const RectTransform &little = *bubbles()[0]->Owner().Rect(), &large = *bubbles()[1]->Owner().Rect();
    EXPECT_GT(large.Size().y, little.Size().y * 1.8f);
    EXPECT_LT(little.Size().x, large.Size().x * 0.6f);
    const float before = little.WorldRect().Min.x;
    man.Owner().Transform.SetPosition({40, 0, 1});
    Run(0.1f);
    EXPECT_GT(little.WorldRect().Min.x, before);
    const float screen = Scenes::Get().Find("NPC Canvas")->Rect()->Size().x;
    // Now both speakers are far to the right of the picture, and each bubble has to stop at the
    // edge of the canvas.
    woman.Owner().Transform.SetPosition({60, 0, 1});
    Run(0.3f);
    for (const RectTransform* bubble : {&little, &large}) EXPECT_LE(bubble->WorldRect().Max.x, screen) << "it can still be read";
    // The woman's line has now lasted 1.25 seconds, more than the 1 it was given, and is gone. The
    // man's time of 0 sets no end, so his stays.
    Run(0.7f);
    EXPECT_EQ(bubbles().size(), 1u) << "one line had its time, the other stays until the next one";
    // A new line from the same speaker takes the place of his old one, so the number of bubbles
    // stays at one.
    man.Talk("Farewell!", 1);
    Run(0.3f);
    EXPECT_EQ(Says(), "Farewell!");
    EXPECT_EQ(bubbles().size(), 1u);
}

TEST_F(TellingTest, WhatWasSaidBeforeACutsceneStaysOnlyWhileItsSpeakerIsSeen) {
    // The meeting is at 8. A man at 1 is out of the picture once the cutscene films, and his words
    // have to go; a man at 9 is in it and keeps his.
    for (const auto& [place, words] : {std::pair(1.0f, ""), std::pair(9.0f, "Come!")}) {
        Build({"=========="});
        PutMeeting(8);
        Place(2);
        Hold({"Right"});
        ASSERT_TRUE(RunUntil([this] { return At().x > 6; }, 3));
        Put("VUV/Props/Man", {place, 0, 1}).Get<NPCController>()->Talk("Come!", 6, nullptr);
        ASSERT_TRUE(RunUntil([this] { return !player->ControlsEnabled(); }, 3));
        EXPECT_EQ(Says(), "Come!");
        // Short enough that neither the 6 seconds of "Come!" are over nor the cutscene's own first
        // line has come, which Says would give instead.
        Run(1.4f);
        EXPECT_EQ(Says(), words);
    }
}

TEST_F(TellingTest, WhatIsSaidOnAHighPlaceKeepsOffTheNarrators) {
    Build({"===================="});
    // At this height the bubble would reach the bar of the narrators, whose text stays for 3
    // seconds and so still stands after the 1 that is run.
    auto& man = *Put("VUV/Props/Man", {6, 4.5f, 1}).Get<NPCController>();
    VUVManager::Instance()->NarrativeManager->AddNarrative({{.text = "Somebody is up there.", .time = 3}});
    man.Talk("Hello down there!", 0);
    Run(1);
    const Object& bar = *Scenes::Get().Find("narrativeText")->Parent();
    // Has to hold first, for without a narrator's text keeping clear of the bar would mean
    // nothing.
    ASSERT_EQ(Scenes::Get().Find("narrativeText")->Get<Text>()->text, "Somebody is up there.");
    EXPECT_FALSE(Scenes::Get().FindAll<SpeechBubble>().back()->Owner().Rect()->WorldRect().Overlaps(bar.Rect()->WorldRect()));
}

TEST_F(TellingTest, BubblesLieBesideFaces) {
    Build({"===================="});
    auto& man = *Put("VUV/Props/Man", {6, 0, 1}).Get<NPCController>();
    Object& angel = Put("VUV/Props/Angel", {6, 2.6f, 1});
    man.Talk("Who stands there above me, in all this light?", 0);
    Run(1);
    const auto bubble = [] { return Scenes::Get().FindAll<SpeechBubble>().back()->Owner().Rect()->WorldRect(); };
    const auto face = [&] {
        // Worked out anew at each call, because both the angel and the camera may have moved.
        return Vector2(VUVMainCamera::Instance()->Lens().WorldToScreen(angel.GetBelow<Animator>()->Bone("Head")->Transform.Position()));
    };
    EXPECT_FALSE(bubble().Contains(face()));
    // Sends the angel to the side where the bubble has gone: to 4 if it lies left of her face,
    // else to 8. A bubble that kept its side would now be in her way.
    angel.Transform.SetPosition({bubble().Centre().x < face().x ? 4 : 8.0f, 2.6f, 1});
    Run(1);
    EXPECT_FALSE(bubble().Contains(face())) << "it makes way";
}

TEST_F(TellingTest, VillagersMindTheirPartWhileACutscenePlays) {
    Build({"=========="});
    PutMeeting();
    WalkIn();
    Object& peter = *Scenes::Get().Find("Peter");
    Object& other = Object::Make("Other");
    other.Transform.SetPosition({20, 0, 1});
    // Peter stands at 7 and the other at 20, so looking there is a turn of 90. The player comes
    // from the left; only after the cutscene may Peter turn to him, which takes him past 180.
    peter.Get<NPCController>()->RotateTowards(other);
    Run(1.2f);
    EXPECT_NEAR(peter.Transform.Euler().y, 90, 2) << "not to the player";
    Tap("C");
    Run(4);
    EXPECT_GT(peter.Transform.Euler().y, 180);
}

TEST_F(TellingTest, ActorsWalkToTheirPlaceAndStopThere) {
    Build({"=========="});
    Write("Walk.template", R"({ "name": "Walk", "components": ["CutsceneTimeline"], "children": [
        { "template": "VUV/Props/Man", "name": "Peter", "position": [8, 0, 1] }, { "name": "There", "position": [11, 0, 1] },
        { "name": "Track", "components": [{ "type": "TimelineTrack", "actor": "#Peter" }, { "type": "ActorWalkEvent", "target": "#There", "speed": 2 }] }] })");
    Object& walk = Put("Walk", {0, 0, 0});
    Object& peter = *walk.Child("Peter");
    Run(0.1f);
    walk.Get<CutsceneTimeline>()->Play();
    Run(1);
    // From 8 at speed 2 he is at 10 after one second and needs half a second more to 11. By the
    // second check he has long arrived and must stand at exactly 11, with his walking stopped.
    EXPECT_NEAR(peter.Transform.Position().x, 10, 0.2f);
    EXPECT_GT(peter.Get<NPCController>()->Animator->Get("Velocity"), 0);
    Run(1.5f);
    EXPECT_EQ(peter.Transform.Position().x, 11);
    EXPECT_EQ(peter.Get<NPCController>()->Animator->Get("Velocity"), 0);
}

TEST_F(TellingTest, WayfarersWalkOnAndAreAlwaysThere) {
    Build({"=========="});
    const float filmed = VUVMainCamera::Instance()->Owner().Transform.Position().x;
    Object& family = Put("VUV/Props/Wayfarers", {filmed, 0, 12});
    Run(2);
    // They go about 1.1 each second, so 2.2 in the two seconds run here, while the camera stays
    // where it is.
    EXPECT_NEAR(family.Transform.Position().x, filmed + 2.2f, 0.2f);
    EXPECT_GT(family.GetBelow<NPCController>()->Animator->Get("Velocity"), 0);
    family.Transform.SetPosition({filmed - 50, 0, 12});  // the player has run on
    Run(0.1f);
    EXPECT_NEAR(family.Transform.Position().x, filmed + 20, 0.5f) << "ahead again";
}

TEST_F(TellingTest, FriendsWalkAlongAndNeverBack) {
    Build({"===================="});
    Write("Friends.template",
          R"({ "name": "Friends", "components": [{ "type": "WalksAlong", "until": 20 }], "children": [{ "template": "VUV/Props/Man" }] })");
    Object& friends = Put("Friends", {4, 0, 4});
    const auto place = [&] { return friends.Transform.Position().x; };
    const auto walks = [&] { return friends.GetBelow<NPCController>()->Animator->Get("Velocity") > 0; };
    Place(10);
    Run(0.5f);
    EXPECT_TRUE(walks());
    Run(5);
    // The group aims one step ahead of the player: he is at 10, so it stops at 11. When he goes
    // back to 6 it does not follow, and when he is at 30 it stops at its "until" of 20 instead of
    // 31.
    EXPECT_NEAR(place(), 11, 0.2f);
    EXPECT_FALSE(walks());
    Place(6);
    Run(2);
    EXPECT_NEAR(place(), 11, 0.2f) << "they wait";
    Place(30);
    Run(6);
    EXPECT_NEAR(place(), 20, 0.2f) << "here they stay";
}

TEST_F(TellingTest, NoHairGrowsOutOfTheHills) {
    // The raised part covers the columns 5 to 9, counted from 0. With the player at 14 the friend
    // is behind it and has to be lowered, or his head would show above; at 26 the ground is flat
    // and he stands at 0 again.
    Build({"     =====          ", "=====#####=========="});
    Write("Friends.template",
          R"({ "name": "Friends", "components": ["WalksAlong"], "children": [{ "template": "VUV/Props/Man", "name": "Friend" }] })");
    const Object& oneOfThem = *Put("Friends", {4, 0, 4}).Child("Friend");
    Place(14);
    Run(5);
    EXPECT_LT(oneOfThem.Transform.Position().y, -0.5f);
    Place(26);
    Run(5);
    EXPECT_EQ(oneOfThem.Transform.Position().y, 0);
}

TEST_F(TellingTest, NobodySinksIntoTheRoadBehindAClosedGate) {
    Build({"===================="});
    // The friend ends at 14, right behind the pillar. It stands as high as ground would, but it is
    // no hill, so he must not be lowered there.
    Put("VUV/Fixtures/Pillar", {14, 1, 0});
    Write("Friends.template",
          R"({ "name": "Friends", "components": ["WalksAlong"], "children": [{ "template": "VUV/Props/Man", "name": "Friend" }] })");
    const Object& oneOfThem = *Put("Friends", {4, 0, 4}).Child("Friend");
    Place(13);
    Run(5);
    EXPECT_NEAR(oneOfThem.Transform.Position().x, 14, 0.3f);
    EXPECT_EQ(oneOfThem.Transform.Position().y, 0);
}

TEST_F(TellingTest, WhoWaitsInTheDarkComesAlongOnceTheLampIsLit) {
    Build({"===================="});
    // "beside" places the group against the player and Ruth stands 1 further on. With the player
    // at 14 the group goes to 12 and she to 13; with him at 34 it stops at 20 and she at 21.
    Write("Dark.template",
          R"({ "template": "VUV/Fixtures/StreetLamp", "name": "Dark", "children": [
        { "name": "Neighbours", "components": [{ "type": "WalksAlong", "light": "#Light", "beside": -2, "until": 20 }], "children": [
          { "template": "VUV/Props/Woman", "name": "Ruth", "position": [1, 0, 4], "set": { "NPCController.Mood": -1 } }] }] })");
    Place(0);
    Object& lamp = Put("Dark", {6, 0, 0});
    const Object& ruth = *lamp.At("Neighbours/Ruth");
    // As long as the light is off nobody moves: the lamp was put at 6, so Ruth stays at 7. Only
    // the player's coming lights it, and her Mood then goes from -1 to 0.
    Run(1);
    EXPECT_FALSE(lamp.At("Light")->Active());
    EXPECT_NEAR(ruth.Transform.Position().x, 7, 0.01f);
    Place(6);
    EXPECT_TRUE(RunUntil([&] { return lamp.At("Light")->Active(); }, 1));
    EXPECT_EQ(ruth.Get<NPCController>()->Mood, 0);
    Place(14);
    Run(6);
    EXPECT_NEAR(ruth.Transform.Position().x, 13, 0.2f) << "a little behind the player";
    Place(34);
    Run(8);
    EXPECT_NEAR(ruth.Transform.Position().x, 21, 0.1f) << "where she wants to go, and no farther";
    EXPECT_EQ(ruth.Get<NPCController>()->Animator->Get("Velocity"), 0);
}

TEST_F(TellingTest, TheSunComesUpOnTheWayAndDoesNotSink) {
    Build({"===================="});
    // The first light has no red and the new day is pure red, so the red part alone tells how far
    // the morning has come.
    Graphics::Get().Settings.Light = {0, 0, 1, 1};
    Write("NewDay.template", R"({ "name": "NewDay", "components": [{ "type": "Daybreak", "from": 10, "to": 30, "light": "#FF0000" }] })");
    Put("NewDay", {0, 0, 0});
    const auto lightAt = [this](float place) {
        Place(place);
        Run(0.1f);
        return Graphics::Get().Settings.Light.R;
    };
    EXPECT_EQ(lightAt(4), 0);
    // 20 is half of the way from 10 to 30. Going back to 12 would give 0.1 by the same sum, but
    // the light must keep the half it had reached.
    const float half = lightAt(20);
    EXPECT_NEAR(half, 0.5f, 0.1f);
    EXPECT_EQ(lightAt(12), half);
    EXPECT_EQ(lightAt(34), 1);
}

TEST_F(TellingTest, CardsAndHandsShowKeysUntilAFingerComes) {
    Build({"===================="});
    Object& canvas = Put("VUV/UI/TutorialCanvas", {0, 0, 0});
    canvas.Name = "TutorialCanvas";
    Write("KeyCard.template", R"({ "template": "VUV/Fixtures/Card", "name": "Card", "set": {
        "TutorialTrigger.tutorialText": "Button", "TutorialTrigger.keyText": "Key", "TutorialTrigger.keyImage": "Textures/UI/Controls:key_space" } })");
    Put("KeyCard", {8, 0, 0});
    Object& hand = Put("VUV/Fixtures/Hand", {8, 0, 0});
    // No finger has touched the screen in the first round, so the key's text and picture are
    // shown. The tap at its end makes the second round show the button instead.
    for (const char* wanted : {"Key", "Button"}) {
        // The player leaves first, so that each round enters the place anew and the card is filled
        // again.
        Place(0);
        Place(8);
        Run(3);
        EXPECT_EQ(canvas.At("Container/Text")->Get<Text>()->text, wanted);
        EXPECT_EQ(hand.Find("Key")->Shown(), wanted == std::string("Key"));
        Hands::TapAt({500, 500});
        Run(0.1f);
    }
}

TEST_F(TellingTest, ACardGoesOnlyWithItsOwnPlace) {
    Build({"===================="});
    Object& canvas = Put("VUV/UI/TutorialCanvas", {0, 0, 0});
    canvas.Name = "TutorialCanvas";
    // The text is set in the template, so each card needs a file of its own, named after its text.
    const auto card = [this](float x, const char* text) {
        Write("Card" + std::string(text) + ".template",
              R"({ "template": "VUV/Fixtures/Card", "name": "Card", "set": { "TutorialTrigger.tutorialText": ")" + std::string(text) +
                  "\" } }");
        Put("Card" + std::string(text), {x, 0, 0});
    };
    card(8, "Run");
    card(12, "Jump");
    // A card that has faded may still hold its text, so the text counts only while the canvas can
    // be seen.
    const auto shows = [&] { return canvas.Get<OpacityGroup>()->alpha > 0.9f ? canvas.At("Container/Text")->Get<Text>()->text : ""; };
    Place(0);
    EXPECT_EQ(shows(), "");
    Place(7);
    Run(0.7f);
    EXPECT_EQ(shows(), "Run");
    Place(10);
    Run(0.7f);
    EXPECT_EQ(shows(), "Jump") << "here both are in reach";
    // The player has left the first card's reach but not the second's. Leaving the first must not
    // take away the text that now belongs to the second.
    Place(13);
    Run(0.7f);
    EXPECT_EQ(shows(), "Jump");
    Place(18);
    Run(0.7f);
    EXPECT_EQ(shows(), "");
}

TEST_F(TellingTest, AHandForOneTimeComesOnce) {
    Build({"===================="});
    Write("Once.template", R"({ "template": "VUV/Fixtures/Hand", "name": "Once", "set": { "TutorialHandTrigger.onOffTrigger": true } })");
    const Object& hand = Put("Once", {8, 0, 0});
    // Both rounds come to the same place and leave it again; the hand has to appear in the first
    // and stay away in the second.
    for (const bool comes : {true, false}) {
        Place(8);
        Run(3);
        EXPECT_EQ(hand.Child("HandCanvas")->Get<OpacityGroup>()->alpha > 0.5f, comes);
        Place(0);
        Run(1);
    }
}

TEST_F(TellingTest, WordsThatStandInASceneGetIdsOnce) {
    Write("Said.template", R"({ "name": "Said", "components": [{ "type": "StoryNarrative",
        "linearNarrative": [{ "text": "Hello!" }, { "text": "locId_StoryNarrative_0001,other" }], "idleNarrative": [{ "text": "Go on!" }] }] })");
    auto& said = *Put("Said", {0, 0, 0}).Get<StoryNarrative>();
    std::vector<std::string> made;
    // Numbers start at 7 and rise with each text that is replaced, through both lists. The one
    // that already has an id is passed over and uses no number, so "Go on!" gets 8.
    for (const auto& [id, text] : said.ReplaceTextWithLocalisationId(7, "lake")) made.push_back(id + " " + text);
    EXPECT_EQ(made, (std::vector<std::string>{"locId_StoryNarrative_0007 Hello!", "locId_StoryNarrative_0008 Go on!"}));
    EXPECT_EQ(said.linearNarrative[0].text, "locId_StoryNarrative_0007,lake");
    EXPECT_EQ(said.linearNarrative[1].text, "locId_StoryNarrative_0001,other");
}

TEST(SmallMeasures, ColoursAreReadWithAndWithoutTheirOpacity) {
    // Without opacity a colour is opaque; with it the last two digits count, so 80 gives 128 of
    // 255. As a number 0x0000FF can't show its leading zeros, and it has to be read as blue.
    const std::pair<std::uint32_t, Color> CASES[] = {
        {0xFF0000, {1, 0, 0, 1}}, {0x0000FF, {0, 0, 1, 1}}, {0xFF000080, {1, 0, 0, 128 / 255.0f}}};
    for (const auto& [hex, wanted] : CASES) {
        const Color read = MathVUV::ColorFromHex(hex);
        for (const auto& [is, should] : {std::pair(read.R, wanted.R), {read.G, wanted.G}, {read.B, wanted.B}, {read.A, wanted.A}})
            EXPECT_FLOAT_EQ(is, should) << std::hex << hex;
    }
}
