// What stands in a level, with the real player walking through it.
#include "game/level/actions/ThoughtBubble.h"
#include "game/level/actions/TileSpecialAction.h"
#include "game/level/dangers/Checkpoint.h"
#include "game/level/fixtures/effects/AnimationDelay.h"
#include "game/level/fixtures/platforms/MovingPlatform.h"
#include "game/level/fixtures/winch/SmashyRock.h"
#include "game/level/goals/EndGameArea.h"
#include "game/level/goals/TriggerObjective.h"
#include "game/level/goals/VUVProgressTracker.h"
#include "game/level/grid/AutoMovePlanner.h"
#include "game/level/grid/PathFinding.h"
#include "game/level/grid/Tilemap.h"
#include "game/level/pickups/Collectable.h"
#include "game/level/pickups/FoodPickup.h"
#include "game/level/pickups/PickupIcon.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/sensors/DynamicSensor.h"
#include "game/level/telling/StoryNarrative.h"
#include "platform/animation/Animator.h"
#include "platform/effects/ParticleSystem.h"
#include "platform/physics/BoxCollider.h"
#include "platform/render/Camera.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Hands.h"
#include "platform/screen/Image.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/sound/SoundSource.h"
#include "support/PlayedLevel.h"

using namespace Platform;
using namespace Game;

// Counts how often it was done.
class Whistle : public TileSpecialAction {
public:
    int done = 0;
    void PerformAction(Object&) override { ++done; }
    void OnStart() override {
        TileSpecialAction::OnStart();
        CreateContextSensitiveButton(Owner(), "Whistle");
    }
    // Dereferences Button unchecked, so ask for it only after OnStart has made the bubble.
    ContextSensitiveButton& Bubble() const { return *Button; }
    COMPONENT(Whistle, TileSpecialAction)
};
REGISTER_COMPONENT(Whistle)

class LevelThingsTest : public PlayedLevel {
protected:
    // Each call clones the template's root, so a test may put the same thing into the level
    // several times.
    static Object& Put(const char* path, Vector3 position) { return Resources::Get().Load<Template>(path)->Root().CloneAt(position); }
    // A place that notices the player, without anything on it yet.
    static Object& Area(float x) {
        Object& area = Object::Make("Area");
        // Stays inactive while it is put together: the caller adds its own components, fills in
        // their fields and then has to call SetActive(true).
        area.SetActive(false);
        area.Transform.SetPosition({x, 1, 0});
        area.Add<StaticSensor>();
        area.Add<BoxCollider>().IsTrigger = true;
        area.Get<BoxCollider>()->Size = {0.5f, 2, 2};
        return area;
    }
    // Takes x as a line to cross, not a place to stop at: the key is held until the player is past
    // it, and 0.6 s more let it come to rest. It therefore ends a little beyond x, on the side it
    // was heading for. The direction follows from where the player is now.
    void WalkTo(float x) {
        const bool left = x < At().x;
        Hold({left ? "Left" : "Right"});
        EXPECT_TRUE(RunUntil([&] { return left ? At().x < x : At().x > x; }, 8));
        Hold({});
        Run(0.6f);
    }
    // Rows count along the way and columns upwards. A tile is two units wide, so TileAt(3) has its
    // middle at x = 6. The tile must exist, as the result of GetTile is dereferenced unchecked.
    Tile& TileAt(int row, int column = 0) { return *VUVManager::Instance()->Tilemap->GetTile({row, column, 0}); }
};

TEST_F(LevelThingsTest, AnOrbIsCollectedOnceAndFliesToTheCounter) {
    Build({"========"});
    // A Ref instead of a plain reference, because the orb is gone by the end and the last check
    // asks just that.
    Ref<Object> orb = &Put("VUV/Fixtures/Orb2", {6, 1, 0});
    std::string collected;
    // Each collection adds a word, so a second one would read "orb_2 orb_2 ".
    orb->Get<Collectable>()->Collected += [&](const std::string& id) { collected += id + " "; };
    Place(0);
    Hold({"Right"});
    ASSERT_TRUE(RunUntil([&] { return !collected.empty(); }, 4));
    auto& sparks = *orb->Find("Sparks")->Get<ParticleSystem>();
    Run(0.4f);
    // Has room for the most particles the system can have, so that Read can fill in whatever is
    // alive.
    std::vector<Particle> particles(sparks.maximum);
    ASSERT_GT(sparks.Read(particles), 5);
    const Camera& camera = VUVMainCamera::Instance()->Lens();
    // Compared on the screen and not in the world: the counter has its place on the screen, while
    // the player is still running to the right.
    const Vector3 before = camera.WorldToScreen(particles[0].Position);
    Run(0.5f);
    ASSERT_GT(sparks.Read(particles), 5) << "they live until they are there";
    const Vector3 after = camera.WorldToScreen(particles[0].Position);
    EXPECT_LT(after.x, before.x);
    EXPECT_GT(after.y, before.y);
    // Screen height counts from the bottom, so the upper left corner is (0, height).
    EXPECT_LT(glm::distance(Vector2(after), Vector2(0, camera.PixelSize().y)), 400) << "the counter is in the upper left corner";
    // Leads back over x = 6, where the orb was, to show that nothing is collected there a second
    // time.
    WalkTo(4);
    Run(1);
    EXPECT_EQ(collected, "orb_2 ");
    EXPECT_FALSE(orb);
}

TEST_F(LevelThingsTest, AToolIsTakenOnceWithItsClipsAndIsGone) {
    Build({"======"});
    Object& tool = Put("VUV/Fixtures/Tool", {4, 1, 0});
    int taken = 0;
    tool.Get<Pickup>()->OnPickUpEvent += [&] { ++taken; };
    Place(0);
    WalkTo(5);
    // Raises a second entry by hand, after the walk has already passed the tool at x = 4; it must
    // not count again.
    StaticSensor::Below(tool).OnPlayerEnterEvent();  // who turns about at once
    Run(0.5f);
    EXPECT_EQ(taken, 1);
    EXPECT_FALSE(tool.Active());
}

TEST_F(LevelThingsTest, FoodIsAskedForUntilThePlayerBringsIt) {
    Build({"=========="});
    Object& hungry = Area(10);
    hungry.SetActive(true);
    Object& food = Put("VUV/Fixtures/Food", {4, 1, 0});
    // The food has to know who wants it before the first frames run; after them the icon is
    // expected over the hungry one.
    food.Get<FoodPickup>()->TargetSensor = hungry.Get<StaticSensor>();
    Run(0.1f);
    // Searches anew at each call, since the icon is expected to disappear during the test.
    const auto icon = [&] { return hungry.GetBelow<PickupIcon>(); };
    ASSERT_TRUE(icon());
    // Begins to the right of both, so the way to 8 passes the hungry one at 10 with nothing in
    // hand. The food at 4 is fetched next, and the way back to 11 passes 10 again and delivers it.
    Place(12);
    WalkTo(8);
    EXPECT_TRUE(icon()) << "with empty hands";
    WalkTo(3);
    Run(1);
    EXPECT_FALSE(food.Active());
    EXPECT_TRUE(icon());
    WalkTo(11);
    EXPECT_FALSE(icon());
}

TEST_F(LevelThingsTest, AnAnimationBeginsWithItsDelay) {
    Build({"=="});
    Object& man = Put("VUV/Props/Man", {20, 0, 1.1f});
    man.Add<AnimationDelay>().delay = 0.5f;
    const auto& animator = *man.Get<Animator>();
    // With a delay of 0.5 s the animation still has to stand at 0.4 s and to run at 0.6 s.
    Run(0.4f);
    EXPECT_EQ(animator.speed, 0);
    Run(0.2f);
    EXPECT_EQ(animator.speed, 1);
}

TEST_F(LevelThingsTest, EndsReportEachTimeAimsAndMarkersOnce) {
    Build({"========"});
    // One log for the three areas, so the checks see the order of the reports as well as their
    // number.
    std::string told;
    Object& end = Area(4);
    end.Add<EndGameArea>().nextScene = "next";
    end.Get<EndGameArea>()->AreaComplete += [&](const std::string& next) { told += next + " "; };
    Object& aim = Area(4);
    auto& objective = aim.Add<TriggerObjective>();
    objective.sensor = aim.Get<StaticSensor>();
    objective.objectiveId = "find_rope";
    objective.objectiveIndex = 2;
    objective.Completed += [&](const std::string& id, int index) { told += id + std::to_string(index) + " "; };
    Object& marker = Area(4);
    marker.Add<VUVProgressTracker>().index = 7;
    marker.Get<VUVProgressTracker>()->ProgressTrackerEvent += [&](int index) { told += std::to_string(index) + " "; };
    // Switched on only now that the handlers and fields are set. The three lie at the same x, so
    // one walk enters them all.
    for (Object* area : {&end, &aim, &marker}) area->SetActive(true);
    Place(0);
    WalkTo(7);
    EXPECT_EQ(told, "next find_rope2 7 ");
    EXPECT_FALSE(marker.Active());
    // Passes x = 4 a second time, and only the end adds its word again.
    WalkTo(1);
    EXPECT_EQ(told, "next find_rope2 7 next ");
}

TEST_F(LevelThingsTest, WhoFallsComesBackAtTheLastCheckpointWithItsThingsAsTheyWere) {
    Build({"======  ="});
    // Far from the player's way, so that nothing but the checkpoint's ResetList can bring it back.
    Object& raft = Put("VUV/Tiles/Raft", {20, 9, 0});
    auto& second = TileAt(3).Owner().Add<Checkpoint>();
    // Facing left puts "behind the middle" on the right: the tile's middle is at 6, and the player
    // is expected at 6.4.
    second.Direction = PlayerController::Directions::Left;
    second.ResetList.push_back(raft.Get<MovingPlatform>());
    Object& light = Object::Make("Light");
    // Dark at first, so that finding it active later shows that reaching the checkpoint has
    // switched it on.
    light.SetActive(false);
    second.light = &light;
    Place(0);
    Run(0.1f);
    EXPECT_EQ(player->LastCheckpoint.Get(), TileAt(0).Owner().Get<Checkpoint>()) << "the level's start is one by itself";
    WalkTo(6);
    EXPECT_EQ(player->LastCheckpoint.Get(), &second);
    EXPECT_TRUE(light.Active());
    // Takes the raft away after the checkpoint was reached. At speed 10 the 3 units take 0.3 s, so
    // it has moved by the time the player returns.
    raft.Get<MovingPlatform>()->Move({3, 0, 0}, 10, {});
    // The floor ends after the sixth tile, at x = 11, and the next one begins at 15: running on
    // without a jump means falling.
    Hold({"Right"});
    ASSERT_TRUE(RunUntil([&] { return At().y < -1; }, 4));
    const double fallen = Time::Now();
    Hold({});
    // Waits up to 6 s although 5 is the limit, so a return that is slightly late fails with the
    // message below.
    ASSERT_TRUE(RunUntil([&] { return AtRest() && At().y > -0.1f; }, 6));
    EXPECT_LT(Time::Now() - fallen, 5) << "a child waits too long";
    EXPECT_NEAR(At().x, 6.4f, 0.05f) << "behind the middle, seen from where it faces";
    EXPECT_LT(player->DirectionX(), 0);
    EXPECT_EQ(raft.Transform.Position(), Vector3(20, 9, 0));
}

TEST_F(LevelThingsTest, AMovingFloorTakesThePlayerAlongAndTurnsOnTheSpot) {
    Build({"==   ==", "=======", "#######"});
    // Fills the first place of the gap in the upper row, with its middle one unit above the floor
    // on which the player stands, at y = 4.
    Object& raft = Put("VUV/Tiles/Raft", {4, 5, 0});
    auto& platform = *raft.Get<MovingPlatform>();
    // The tilemap has to be told of a floor that moves, as the raft was put into the level
    // separately from the map.
    VUVManager::Instance()->Tilemap->AddDynamicTile(*raft.Get<DynamicTile>());
    Run(0.1f);
    Place(4, false, 4);
    ASSERT_TRUE(platform.IsPlayerStandsOn);
    int arrived = 0;
    platform.PingPongMove({4, 1, 0}, 4, [&] { ++arrived; });
    Run(0.3f);
    // What the raft has covered so far. The player must have been shifted by the same amount,
    // sideways and upwards.
    const Vector3 way = raft.Transform.Position() - Vector3(4, 5, 0);
    EXPECT_GT(way.x, 0.3f);
    EXPECT_NEAR(At().x, 4 + way.x, 0.1f);
    EXPECT_NEAR(At().y, 4 + way.y, 0.05f);
    // Turns back in the middle of the first move. The raft may not jump to an end of its path
    // before it reverses.
    platform.PingPongMove({-4, -1, 0}, 4, [&] { ++arrived; });
    EXPECT_LT(glm::distance(raft.Transform.Position() - Vector3(4, 5, 0), way), 0.01f);
    // In 0.3 s at speed 4 it came about 1.2 units far, so the way back takes about 0.3 s as well.
    // The full path of 4.1 units would take over 1 s and miss the limit.
    ASSERT_TRUE(RunUntil([&] { return platform.IsFinished(); }, 0.4f)) << "the way back is as short as the way there";
    // One call for two moves: the interrupted one never reports an arrival.
    EXPECT_EQ(arrived, 1);
    EXPECT_NEAR(raft.Transform.Position().x, 4, 0.01f);

    // This move lasts 6 / 3 = 2 s, so the raft travels on while the player is in the air, and
    // landing on it means having kept its speed.
    platform.Move({6, 0, 0}, 3, {});
    Run(0.3f);
    Hold({"Space"});
    Run(0.1f);
    Hold({});
    ASSERT_TRUE(RunUntil([&] { return At().y > 4.6f; }, 0.6f));
    EXPECT_FALSE(platform.IsPlayerStandsOn);
    ASSERT_TRUE(RunUntil([&] { return AtRest(); }, 2));
    EXPECT_TRUE(platform.IsPlayerStandsOn) << "a jump on the spot comes down where it began";
}

TEST_F(LevelThingsTest, AFerryCrossesWithThePlayerWhateverKeysAreHeldAndComesBackForWhoIsLeftBehind) {
    Build({"==        =="});
    // Derives a boat from the ferry with a way of its own: from x = 4 it goes 14 units to 18,
    // right beside the far floor that begins with the tile at 20.
    Write("Boat.template",
          R"({ "template": "VUV/Tiles/Ferry", "name": "Boat", "set": { "Ferry.way": [{ "relativeMove": [14, 0, 0], "speed": 4 }] } })");
    Object& boat = Put("Boat", {4, 1, 0});
    VUVManager::Instance()->Tilemap->AddDynamicTile(*boat.Get<DynamicTile>());
    Run(0.1f);
    Place(2);
    Run(1);
    EXPECT_EQ(boat.Transform.Position().x, 4) << "it waits";
    Hold({"Right"});
    // Ten rounds of half a second make 5 s, longer than the crossing, which takes 14 / 4 = 3.5 s.
    // Running and jumping must not carry the player overboard at any point.
    for (int jump = 0; jump < 10; ++jump) {
        Hold({"Right", "Space"});
        Run(0.1f);
        Hold({"Right"});
        Run(0.4f);
    }
    ASSERT_TRUE(RunUntil([&] { return At().x > 20; }, 4));
    EXPECT_NEAR(At().y, 0, 0.1f);
    // Puts the player back on the near side. Sailing home would take 3.5 s, so being at 4 after
    // 0.1 s means that the boat is set there at once.
    Place(0);
    Run(0.1f);
    EXPECT_EQ(boat.Transform.Position().x, 4);
}

TEST_F(LevelThingsTest, NarratorsLeaveTimeToReadAndSayHintsOnlyWhereTheyHelp) {
    Build({"==================="});
    NarrativeManager& narrators = *VUVManager::Instance()->NarrativeManager;
    const auto& bar = *Scenes::Get().FindFirst<NarrativeCanvasElements>();
    // A line counts as said only while the bar is more than half visible, as the text may outlast
    // its fading.
    const auto said = [&] { return bar.Owner().Get<OpacityGroup>()->alpha > 0.5f ? bar.narrativeText->text : ""; };
    const std::string story = "Simon and his friends have fished all night and caught nothing.";
    const auto line = [](std::string text) {
        Narrative lines(1);
        lines[0].text = std::move(text);
        return lines;
    };
    auto& hint = *Put("VUV/Fixtures/Hint", {20, 4, 0}).Get<StoryNarrative>();
    hint.linearNarrative = line("A gap!");
    // Long enough that the hint can't run out by itself during the walks: when it vanishes, the
    // player's leaving is the reason.
    hint.linearNarrative[0].time = 20;

    narrators.AddNarrative(line(story));
    Run(9);
    EXPECT_EQ(said(), story) << "nothing else waits";
    WalkTo(18);
    Run(1.5f);
    EXPECT_EQ(said(), "A gap!") << "it was there for its time, and makes way";
    WalkTo(30);
    Run(1);
    EXPECT_EQ(said(), "") << "the player is beyond it";
    WalkTo(20);
    Run(1);
    EXPECT_EQ(said(), "A gap!") << "there was no time to read it";
    WalkTo(30);

    // A place ties a line to where the player is, so that EndNarrative(place) can withdraw it
    // while it still waits its turn.
    const int place = narrators.NewPlace();
    narrators.AddNarrative(line(story));
    narrators.AddNarrative(line("Jump now!"), place);
    // The story is still being read after 2 s, so the hint has to wait. Its place ends before it
    // was said, and 7 s later it must not have replaced the story.
    Run(2);
    narrators.EndNarrative(place);
    Run(7);
    EXPECT_EQ(said(), story) << "its turn came too late";
}

TEST_F(LevelThingsTest, NarratorsSpeakOneAfterTheOtherAndNobodyIsCutShort) {
    Build({"==================="});
    NarrativeManager& narrators = *VUVManager::Instance()->NarrativeManager;
    Narrative lines(3);
    for (int i = 0; i < 3; ++i) {
        const std::string name = std::to_string(i);
        lines[i] = {.text = name, .time = 1};
        // Three seconds of silence: 48000 * 3 samples in one channel at 48000 a second. The clip
        // outlasts the line's time of 1 s, which shows which of the two decides.
        lines[i].audio.clip = std::make_shared<SoundClip>(name, Samples{std::vector<std::int16_t>(48000 * 3), 1, 48000});
    }
    const auto speaks = [] {
        std::string who;
        // Joins the names of all sources that are playing, so two voices at once would show up as
        // "01".
        for (const SoundSource* source : Scenes::Get().FindAll<SoundSource>())
            if (source->Playing() && source->Clip()) who += source->Clip()->Name();
        return who;
    };
    const int place = narrators.NewPlace();
    narrators.AddNarrative({lines[0]});
    narrators.AddNarrative({lines[1]}, place);
    narrators.AddNarrative({lines[2]});
    Run(2.5f);
    EXPECT_EQ(speaks(), "0") << "longer than a line without a clip";
    // 5 s have passed: the first clip ended after 3 and the second is in its middle when its place
    // ends.
    Run(2.5f);
    EXPECT_EQ(speaks(), "1");
    EXPECT_TRUE(narrators.EndNarrative(place));
    Run(1);
    EXPECT_EQ(speaks(), "1") << "the player is gone, but the sentence isn't over";
    // With the time scale at 0 the voice must pause, not stop: once time runs again, the same clip
    // is expected to go on.
    Loop::Get().SetTimeScale(0);
    for (int frame = 0; frame < 300; ++frame) Runtime().Frame(frameTime);
    EXPECT_EQ(speaks(), "") << "time stands still";
    Loop::Get().SetTimeScale(1);
    Run(0.2f);
    EXPECT_EQ(speaks(), "1");
    Run(3);
    EXPECT_EQ(speaks(), "2");
    narrators.EndNarrative();
    Run(0.5f);
    EXPECT_EQ(speaks(), "2") << "the chapter is over, but the sentence isn't";
    // Unlike EndNarrative, this breaks off the sentence that is being spoken.
    NarrativeAudio::Stop();
    Run(0.5f);
    EXPECT_EQ(speaks(), "");
}

TEST_F(LevelThingsTest, AMovingThingNeedsNoFloor) {
    Build({"==="});
    // Has neither a tile nor a collider added to it. The platform must still cover its 2 units,
    // which take 0.2 s at speed 10.
    auto& door = Object::Make("Door").Add<MovingPlatform>();
    Run(0.1f);
    door.Move({0, 2, 0}, 10, {});
    Run(0.5f);
    EXPECT_NEAR(door.Owner().Transform.Position().y, 2, 0.01f);
}

TEST_F(LevelThingsTest, AThoughtComesAndGoesGraduallyAndMayNeverReturn) {
    Build({"=="});
    Place(1);
    ThoughtBubble& thought = *ThoughtBubble::Instantiate(&VUVManager::Instance()->Player->Owner());
    const auto& background = *thought.Owner().Find("BG")->Get<SpriteRenderer>();
    // Calls the step once per frame, because each call fades by just a little: 30 frames of 1/60 s
    // make half a second, in which the opacity changes by about 0.5.
    const auto fade = [&](auto step) {
        for (int frame = 0; frame < 30; ++frame) {
            Run(1 / 60.0f);
            step();
        }
        return background.color.A;
    };
    EXPECT_NEAR(fade([&] { thought.FadeIn(); }), 0.5f, 0.05f);
    EXPECT_NEAR(fade([&] { thought.FadeOut(false); }), 0, 0.05f);
    EXPECT_NEAR(fade([&] { thought.FadeIn(); }), 0.5f, 0.05f);
    // Fading out with true is for good. Two rounds leave time to reach the end, where the bubble
    // is switched off and a later FadeIn has no effect; after FadeOut(false) it could still
    // return.
    fade([&] { thought.FadeOut(true); });
    fade([&] { thought.FadeOut(true); });
    EXPECT_FALSE(thought.Owner().Active());
    EXPECT_EQ(fade([&] { thought.FadeIn(); }), 0);
}

TEST_F(LevelThingsTest, AJumpOnATileWithAnActionDoesThatAndItsBubbleShowsIt) {
    Build({"======"});
    auto& whistle = TileAt(3).Owner().Add<Whistle>();
    // The tile has to point to its action; adding the component to the same object is a separate
    // step.
    TileAt(3).SpecialAction = &whistle;
    // After being done once it is not offered again until Reset.
    whistle.OneShot = true;
    Place(0);
    const auto& background = *whistle.Bubble().Owner().Find("BG")->Get<SpriteRenderer>();
    EXPECT_FALSE(whistle.ButtonEnabled());
    WalkTo(5.8f);
    // Gives the bubble time to fade in completely before its opacity is compared with exactly 1.
    Run(1.1f);
    EXPECT_TRUE(whistle.ButtonEnabled());
    EXPECT_EQ(background.color.A, 1);
    Hold({"Space"});
    Run(0.3f);
    EXPECT_EQ(whistle.done, 1);
    EXPECT_NEAR(At().y, 0, 0.1f) << "it jumped as well";
    Run(0.4f);
    EXPECT_LT(background.color.A, 0.7f) << "once was enough, so the bubble goes";
    Run(1);
    EXPECT_FALSE(whistle.ButtonEnabled());
    // Lets go and presses anew, since Space has been held since the first action and a jump needs
    // a fresh press.
    Hold({});
    Hold({"Space"});
    Run(0.3f);
    EXPECT_GT(At().y, 0.3f) << "now a jump is a jump";
    EXPECT_EQ(whistle.done, 1);
    Hold({});
    whistle.Reset();
    // Leaves time to land and for the action to be offered again after the Reset.
    Run(1.5f);
    whistle.Bubble().PerformAction();
    EXPECT_EQ(whistle.done, 2) << "a tap does it, too";
}

TEST_F(LevelThingsTest, TheJumpButtonShowsWhatAJumpDoesHere) {
    Build({"========="});
    const auto picture = [] { return Hands::Find("JumpButton")->Get<Image>()->Sprite; };
    // Kept from before any action is near, to compare with at the end.
    const auto jump = picture();
    for (const int row : {2, 3}) {
        auto& whistle = TileAt(row).Owner().Add<Whistle>();
        // Two different pictures, so that the button can't show the neighbour's unnoticed.
        whistle.IconSprite = Resources::Get().Load<Sprite>(row == 2 ? "Textures/UI/Kit:star" : "Textures/UI/Kit:tick");
        TileAt(row).SpecialAction = &whistle;
    }
    Place(0);
    Put("VUV/Fixtures/HungrySheep", {14, 1, 0});
    // The border between the two tiles is at x = 5, so these places change between row 2 and row 3
    // at each step.
    for (const float x : {4.2f, 5.4f, 4.6f, 5.4f}) {  // each time before the neighbour's bubble has faded out
        Hold({x < At().x ? "Left" : "Right"});
        ASSERT_TRUE(RunUntil([&] { return std::abs(At().x - x) < 0.1f; }, 3));
        Run(0.05f);
        EXPECT_EQ(picture(), TileAt(player->CurrentGrid.Row).SpecialAction->IconSprite) << "at " << At().x;
    }
    WalkTo(13.6f);
    Run(1.2f);
    EXPECT_EQ(picture(), jump) << "a hungry animal is fed with something from the bag";
}

TEST_F(LevelThingsTest, ARockThatIsWoundUpKnowsItsTopAtAnyHeight) {
    Build({"======"});
    // The same 3 s apply at height 1 and at 21. A failure names its height and lets the others
    // still be tried.
    for (const float height : {1, 3, 7, 9, 21}) {
        auto& rock = *Put("VUV/Fixtures/Winch", {4, height, 0}).GetBelow<SmashyRock>();
        Run(0.1f);
        rock.Raise();
        EXPECT_TRUE(RunUntil([&] { return rock.AtTop; }, 3)) << height;
    }
}

TEST_F(LevelThingsTest, PeopleLookAtWhoComesByAndWaveOnce) {
    Build({"==========="});
    Object& man = Put("VUV/Props/Man", {12, 0, 1.1f});
    const auto& animator = *man.GetBelow<Animator>();
    // Compares hashes of the state's full name, layer included, because the animator gives its
    // current state as a hash.
    const auto waves = [&] { return AnimatorName("Base Layer.Wave").Hash == animator.CurrentState(); };
    Place(0);
    EXPECT_FALSE(waves());
    Hold({"Right"});
    EXPECT_TRUE(RunUntil(waves, 5));
    // The wave has to begin while the player is still approaching, before it passes the man at 12.
    EXPECT_LT(At().x, 12);
    ASSERT_TRUE(RunUntil([&] { return At().x > 14; }, 5));
    Hold({});
    Run(2);
    EXPECT_FALSE(waves());
    // The player is to the right by now, so the man must have turned after it: his forward
    // direction points along x.
    EXPECT_GT(man.Transform.Forward().x, 0.5f);
}

TEST_F(LevelThingsTest, APlanShowsWhereItLeadsUntilItIsGivenUp) {
    Build({"   ==", "=####"});
    Place(0);
    AutoMovePlanner& planner = *player->AutoMovePlanner;
    // To the left of the first tile there is no floor, so no plan can lead there.
    EXPECT_FALSE(planner.DoLeftSidePlan());
    Build({"  ==", "==##"});
    Place(2);
    // Fetched again, because the second Build sets up another level and the planner above was
    // taken from the first.
    AutoMovePlanner& plans = *player->AutoMovePlanner;
    plans.RebuildPlans();
    ASSERT_TRUE(plans.DoRightSidePlan());
    // Held separately, since CurrentStep is empty after clearing and the goal's mark is still to
    // be checked then.
    const Ref<WayPoint> goal = plans.CurrentStep->Goal;
    // The player stands on row 1 in the lower column, and the next floor to the right is one step
    // higher: row 2, column 1.
    EXPECT_EQ(goal->ParentTile->Grid, Grid(2, 1, 0));
    EXPECT_TRUE(goal->IsNextTarget());
    EXPECT_TRUE(plans.DoRightSidePlan()) << "it is under way already";
    // A step that can't be interrupted refuses another plan and keeps its goal marked.
    // ClearCurrentStep ends it all the same and takes the mark away.
    plans.CurrentStep->IsInterruptable = false;
    EXPECT_FALSE(plans.ChangePlan(std::make_shared<AutoMovePlan>()));
    EXPECT_TRUE(goal->IsNextTarget());
    plans.ClearCurrentStep();
    EXPECT_FALSE(goal->IsNextTarget());
    EXPECT_FALSE(plans.CurrentStep);
}
