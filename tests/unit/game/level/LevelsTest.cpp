/*
 * Plays whole levels with simulated keys and touches and checks what a player would meet there.
 * The lists of scenes are read from the disk when the suites are instantiated, so a new chapter or
 * practice scene is tested without a change here. Each parameterised test opens its own scene
 * through LevelRunner and then either lets Run play it or moves the player itself with Press and
 * Frames. The last two tests open one fixed level each, the first of them written on the spot.
 */
#include <fstream>
#include <nlohmann/json.hpp>
#include <random>

#include "LevelRunner.h"
#include "game/level/actions/ConsoleTSA.h"
#include "game/level/actions/SmashyRockTSA.h"
#include "game/level/dangers/Checkpoint.h"
#include "game/level/fixtures/platforms/Doorway.h"
#include "game/level/grid/Tilemap.h"
#include "game/level/pickups/HiddenCollectable.h"
#include "game/level/pickups/Pickup.h"
#include "game/level/pickups/TrophyPickup.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/telling/CutsceneTrigger.h"
#include "platform/animation/Animator.h"
#include "platform/physics/BoxCollider.h"
#include "platform/render/Camera.h"
#include "platform/scene/Scenes.h"
#include "support/Folders.h"

// The scenes of all chapters of all stories.
static std::vector<std::string> Chapters() {
    std::vector<std::string> scenes;
    for (const auto& file : std::filesystem::directory_iterator(TestsFolder() + "/../assets/WorldDefinition/VUV")) {
        const auto story = Platform::Json::parse(std::ifstream(file.path()));
        for (const auto& chapter : story.at("chapters")) scenes.push_back(chapter.at("sceneName"));
    }
    // A directory is listed in no fixed order, so sorting keeps the order of the tests the same
    // everywhere.
    std::sort(scenes.begin(), scenes.end());
    return scenes;
}

// One for each kind of fixture.
static std::vector<std::string> LevelsToPractiseIn() {
    std::vector<std::string> scenes;
    for (const auto& file : std::filesystem::directory_iterator(TestsFolder() + "/practice/Scenes"))
        scenes.push_back(file.path().stem().string());
    std::sort(scenes.begin(), scenes.end());
    return scenes;
}

class LevelsTest : public LevelRunner, public testing::WithParamInterface<std::string> {};
// Tests belong to the suite they are written for and are not inherited. This class of its own lets
// the practice scenes run HasNoPlaceToGetStuck without the tests that expect a full chapter.
class AnyLevelTest : public LevelsTest {};

// What lies off the way is found by the chapter's script, which also plays where one has to stop and work a lever or a winch.
TEST_P(LevelsTest, CanBeFinishedWithAllThatIsToBeFound) {
    // A fatal failure within a helper only leaves that helper, so the test has to ask for it and
    // stop by itself.
    Open(GetParam());
    if (HasFatalFailure()) return;
    const auto& scenes = Platform::Scenes::Get();
    // One machine of any of these three kinds is enough. Such a level is not run here at all; it
    // only has to have a script under play/chapters with the name of the scene.
    const bool hasMachines =
        scenes.FindFirst<Game::ConsoleTSA>() || scenes.FindFirst<Game::SmashyRockTSA>() || scenes.FindFirst<Game::Doorway>();
    const bool hasScript = std::filesystem::exists(TestsFolder() + "/play/chapters/" + GetParam() + ".play");
    if (hasMachines) {
        EXPECT_TRUE(hasScript) << "nobody works its machines";
        return;
    }
    Run(240);
    EXPECT_TRUE(finished) << "stuck at " << Player().CurrentGrid.ToString();
    // With a script, the plain run only has to reach the end; the three orbs and the objectives
    // are asked of it only where there is none.
    if (hasScript) return;
    EXPECT_EQ(orbs.size(), 3u);
    EXPECT_EQ(reached, objectives);
}

// Whoever runs over an edge has seen that there is ground below, and no water.
TEST_P(LevelsTest, ShowsTheGroundBelowEachStepDown) {
    Open(GetParam());
    if (HasFatalFailure()) return;
    Run(240, [this] {
        // The tile ahead and one lower comes first, and the one two lower only if that is missing.
        // With neither there is no ground to show, and the frame is passed over.
        const Game::Tile* below = Floor(1, -1) ? Floor(1, -1) : Floor(1, -2);
        const Platform::Vector3 place = Player().Owner().Transform.Position();
        // Only the last stretch before a drop counts: on foot, nothing ahead, not held back at the
        // edge. A cell is two units wide, so its edge lies 1 from the middle, and 0.7 leaves the
        // last 0.3 units.
        if (Player().IsFloating || Floor(1, 0) || Player().StopForEdge || !below || place.x < Player().CurrentGrid.GetPosition().x + 0.7f)
            return;
        const Platform::Camera& camera = Game::VUVMainCamera::Instance()->Lens();
        const Platform::Vector3 ground = below->Owner().Transform.Position() - Platform::Vector3(0, 1, 0);
        // The margin is 4 percent of the height of the picture: 43.2 pixels if it is 1080 high.
        EXPECT_GT(camera.WorldToScreen(ground).y, 0.04f * camera.PixelSize().y) << "at " << place.x << ", " << place.y;
    });
}

// It takes three seconds to be back, and two to run so far.
TEST_P(LevelsTest, AMissedJumpCostsFiveSecondsAtMost) {
    Open(GetParam());
    if (HasFatalFailure()) return;
    const int end = Game::Grid::GetRow(End());
    bool floor = true;
    int last = 1;  // where one would come back: at first, where the level begins
    for (int row = 1; row < end; ++row) {
        // Keeps whether the column before had floor and starts this one without; any floor tile at
        // heights -3 to 7 sets it again.
        const bool before = std::exchange(floor, false);
        for (int column = -3; column < 8; ++column) {
            const Game::Tile* tile = Game::VUVManager::Instance()->Tilemap->GetTile({row, column, 0});
            if (!tile || tile->TileType != Types::Floor) continue;
            floor = true;
            if (tile->Owner().Get<Game::Checkpoint>()) last = row;
        }
        // Only the first column of a gap is measured, all others give 0. With a checkpoint at 4
        // and floor up to 8, the gap begins at 9 and the way is 5, which just passes; a gap at 10
        // would fail.
        const int way = before && !floor ? row - last : 0;
        EXPECT_LE(way, 5) << "from the checkpoint before to the gap at x = " << 2 * row;
    }
}

// Also below planks and in caves.
TEST_P(LevelsTest, WhoComesBackStandsOnTheGround) {
    Open(GetParam());
    if (HasFatalFailure()) return;
    for (auto* checkpoint : Platform::Scenes::Get().FindAll<Game::Checkpoint>()) {
        // Set by hand, so that each checkpoint is tried without the run that leads to it.
        Player().LastCheckpoint = checkpoint;
        Player().Respawn();
        Frames(60);
        const Platform::Vector3 place = checkpoint->Owner().Transform.Position();
        EXPECT_FALSE(Player().IsFloating) << "at " << place.x << ", " << place.y;
    }
}

// By who runs towards it from a floor nearby, and jumps for what hangs in the air.
TEST_P(LevelsTest, PiecesOfTrophiesAreInReach) {
    Open(GetParam());
    if (HasFatalFailure()) return;
    const auto& scenes = Platform::Scenes::Get();
    if (!scenes.FindFirst<Game::TrophyPickup>()) return;
    Frames(400);
    // A piece may be destroyed when it is taken. The Ref then turns empty, which isTaken counts as
    // taken, where a plain pointer would dangle.
    for (const Platform::Ref<Game::TrophyPickup> piece : scenes.FindAll<Game::TrophyPickup>()) {
        const Platform::Vector3 place = piece->Owner().Transform.Position();
        const auto isTaken = [&] { return !piece || piece->Owner().Get<Game::Pickup>()->IsPickedUp(); };
        for (const auto* tile : scenes.FindAll<Game::Tile>()) {
            const Platform::Vector3 floor = tile->Owner().Transform.Position(), way = place - floor;
            // Heights count from the middle of the tile, and its ground lies 1 below that. The
            // piece may thus hang 0.5 to 3.5 units above the ground, at most 5 to either side.
            if (tile->TileType != Types::Floor || std::abs(way.x) > 5 || way.y < -0.5f || way.y > 2.5f) continue;
            // Where to jump off depends on how high the piece hangs, so three distances are tried
            // from each floor.
            for (const float jump : {2.4f, 1.8f, 1.2f}) {  // units before the piece
                // At -0.9 the player starts 0.1 above the ground, and the 20 frames after it let
                // it settle before it runs.
                Player().Owner().Transform.SetPosition(floor + Platform::Vector3(0, -0.9f, 0));
                Frames(20);
                for (int frame = 0; frame < 90 && !isTaken(); ++frame) {
                    const float left = place.x - Player().Owner().Transform.Position().x;
                    // Within 0.3 units neither direction is held, or the player would turn to and
                    // fro below the piece.
                    Press("Right", left > 0.3f);
                    Press("Left", left < -0.3f);
                    Press("Space", std::abs(left) < jump);
                    Frames(1);
                }
                // Keys stay down until they are released, and would carry over into the next try
                // or the next piece.
                for (const char* key : {"Right", "Left", "Space"}) Press(key, false);
            }
            if (isTaken()) break;
        }
        EXPECT_TRUE(isTaken()) << "at " << place.x << ", " << place.y;
    }
}

// What only notices the player lies before everything, and catches no taps.
TEST_P(LevelsTest, WhatIsHiddenCanBeTapped) {
    Open(GetParam());
    if (HasFatalFailure()) return;
    Frames(400);
    auto& hidden = Platform::Object::Make("Hidden").Add<Platform::BoxCollider>().Owner();
    hidden.Add<Game::HiddenCollectable>();
    hidden.Transform.SetPosition(Player().Owner().Transform.Position() + Platform::Vector3(1, 2, 0.5f));
    // The touch is given in pixels, so the place in the world has to go through the lens of the
    // camera first.
    const Platform::Vector3 place = Game::VUVMainCamera::Instance()->Lens().WorldToScreen(hidden.Transform.Position());
    Platform::Input::Get().FeedTouch(1, Platform::Touch::Phase::Began, {place.x, place.y});
    Frames(4);
    EXPECT_FALSE(hidden.Active());
}

// A child that presses anything, now here, now there, always gets on, and loses nothing that it still has to find.
TEST_P(AnyLevelTest, HasNoPlaceToGetStuck) {
    Open(GetParam());
    if (HasFatalFailure()) return;
    // The seed is fixed, so the same keys are drawn in each run and a failure can be repeated.
    std::mt19937 chance(5);
    // Kept by id, because a light that is taken may be gone at the end, when its id has to be
    // looked up among the orbs.
    std::map<std::string, Platform::Ref<Game::Collectable>> lights;
    for (auto* light : Platform::Scenes::Get().FindAll<Game::Collectable>()) lights[light->id] = light;
    std::vector<Game::Tile*> floors;
    for (auto* tile : Platform::Scenes::Get().FindAll<Game::Tile>()) {
        const float x = tile->Owner().Transform.Position().x;
        // Only floors between the beginning and the end of the level serve as starts; those beyond
        // are scenery to this test.
        if (tile->TileType == Types::Floor && x > 0 && x < End()) floors.push_back(tile);
    }
    Frames(400);
    while (Platform::Time::Now() < 120) {
        const Platform::Vector3 start = floors[chance() % floors.size()]->Owner().Transform.Position() + Platform::Vector3(0, -0.9f, 0);
        Player().Owner().Transform.SetPosition(start);
        for (int press = 0; press < 12; ++press) {
            // Right is down two times in three, Left one in four, Space one in two, each drawn for
            // itself, so that opposite keys are also held together. Each set lasts 1 to 40 frames.
            Press("Right", chance() % 3 != 0);
            Press("Left", chance() % 4 == 0);
            Press("Space", chance() % 2 == 0);
            Frames(1 + static_cast<int>(chance() % 40));
        }
        Press("Space", false);
        const Platform::Vector3 place = Player().Owner().Transform.Position();
        // The end may be reached by chance long before the time is up. The flag is cleared, and
        // controls, gravity, animator and cutscenes are put back, so that play can go on in the
        // same level.
        if (std::exchange(finished, false)) {  // there the game would go on
            Player().EnableControls();
            Player().IsGravityIgnored = false;
            Player().Animator->Set("EndTutorial", false);
            for (auto* cutscene : Platform::Scenes::Get().FindAll<Game::CutsceneTrigger>()) cutscene->IsEndOfScene = false;
        }
        ASSERT_TRUE(CanMove(12)) << "stuck at " << place.x << ", " << place.y << "; began at " << start.x << ", " << start.y;
    }
    // Each light has to be either among the collected orbs or still there and shown. One that
    // vanished without being counted fails under its id.
    for (const auto& [id, light] : lights) EXPECT_TRUE(orbs.contains(id) || (light && light->Owner().Shown())) << id;
}

// Whoever draws a level may want neither a veil nor a glide.
TEST_F(LevelRunner, ABeginningWithoutAnyStagingLetsThePlayerRunAtOnce) {
    Write("Scenes/at_once.scene", R"({ "objects": [
        { "template": "VUV/Level", "set": { "Beginning:VUVStartupObject.fadeDelay": 0, "Beginning:VUVStartupObject.fadeDuration": 0,
                                            "Beginning:VUVStartupObject.fusionDelay": 0, "Beginning:VUVStartupObject.unlockPlayerDelay": 0 } },
        { "name": "Ground", "position": [0, 1, 0], "legend": "VUV/Tiles/Legend", "rows": ["=========="] } ] })");
    Open("at_once");
    // Held from the first frame after opening: with all four delays at 0, the player has to be
    // past x = 3 after 120 frames.
    Press("Right", true);
    Frames(120);
    Press("Right", false);
    EXPECT_GT(Player().Owner().Transform.Position().x, 3);
    EXPECT_EQ(Game::VUVMainCamera::Instance()->CurrentCamera->Owner().Name, "AreaCamera");
}

// Whoever runs off while it closes is inside as well; nobody could open it from without.
TEST_F(LevelRunner, TheDoorOfTheQuietRoomHoldsUntilOneIsHeard) {
    Open("vuv_how_to_talk_to_god_area1");
    if (HasFatalFailure()) return;
    Frames(400);
    const float door = Platform::Scenes::Get().Find("WayIn")->Transform.Position().x;
    auto& player = Player().Owner().Transform;
    // Inside, 1.6 units to the right of the door. The short press of Space comes before the run to
    // the left.
    player.SetPosition({door + 1.6f, 0, 0});
    Frames(30);
    Press("Space", true);
    Frames(6);
    Press("Space", false);
    Press("Left", true);
    Frames(300);
    // After 300 frames of holding Left the player is still on the right of the door, so it was
    // shut in time.
    EXPECT_GT(player.Position().x, door);
    Press("Left", false);
    Frames(500);
    // The same key now leads out, since the door has opened during the 500 frames of waiting.
    Press("Left", true);
    Frames(120);
    EXPECT_LT(player.Position().x, door);
}

// The name of the scene becomes the name of the test. Googletest takes only letters, digits and
// underscores there, and no name twice within a suite, so scenes have to be named accordingly.
static const auto nameOfLevel = [](const auto& level) { return level.param; };
INSTANTIATE_TEST_SUITE_P(Chapters, LevelsTest, testing::ValuesIn(Chapters()), nameOfLevel);
INSTANTIATE_TEST_SUITE_P(Chapters, AnyLevelTest, testing::ValuesIn(Chapters()), nameOfLevel);
INSTANTIATE_TEST_SUITE_P(Practice, AnyLevelTest, testing::ValuesIn(LevelsToPractiseIn()), nameOfLevel);
