/*
 * Turns rows of characters into a scene file, loads it and steers the player through fed keys.
 * Build comes first, as it sets `player` and keeps the picture in which Place looks up floors.
 * Time passes only in RunUntil and the loading loop, frame by frame, so a test decides how much of
 * it goes by.
 */
#include "support/PlayedLevel.h"

#include <nlohmann/json.hpp>

#include "game/level/player/AbstractPlayerAction.h"
#include "game/level/runtime/AbstractVuvBridge.h"
#include "platform/input/Input.h"
#include "platform/physics/CharacterMover.h"
#include "platform/scene/Scenes.h"
#include "support/Folders.h"

using namespace Platform;
using namespace Game;

PlayedLevel::PlayedLevel() {
    settings.Assets.emplace_back(TestsFolder() + "/../assets");
    Runtime();
    AbstractVuvBridge::DestroyInstance();  // an earlier test may have left the game's
    Loop::Get().Pause(true);               // of the sound alone: mixing it takes as long as all the rest
}

void PlayedLevel::Build(const std::vector<std::string>& rows) {
    picture = rows;
    // A tile is 2 wide and its column's centre lies at twice the column. Three columns give a
    // width of 6 with centres at 0, 2 and 4, so the middle is 2.
    const float width = 2.0f * rows.front().size(), middle = width / 2 - 1;
    // The player begins on the lowest floor, at its left end.
    std::size_t row = rows.size() - 1;
    while (row > 0 && rows[row].find_first_of("=-") == std::string::npos) --row;
    // Rows are drawn from the top but heights count from the bottom. For the two rows "  =" and
    // "==#" the lower one is found, and the player starts at x 0 and height 0.05, just above the
    // ground. The picture needs at least one floor.
    const Vector3 start = {2 * rows[row].find_first_of("=-"), 2 * (rows.size() - 1 - row) + 0.05f, 0};
    const Json scene = {
        {"objects",
         {{{"name", "MainCamera"}, {"components", {"Camera", "VUVMainCamera"}}},
          {{"name", "StartCamera"},
           {"position", {middle, 2, -20}},
           {"components", {{{"type", "Camera"}, {"enabled", false}}, "VUVCamera"}}},
          {{"name", "Tiles"},
           {"position", {0, 1, 0}},
           {"legend", {{"=", "VUV/Tiles/Floor"}, {"#", "VUV/Tiles/Block"}, {"-", "VUV/Tiles/FloatingFloor"}, {"~", "Water"}}},
           {"rows", rows}},
          {{"name", "Abyss"},
           {"layer", "Ignore Raycast"},
           {"position", {middle, -6, 0}},
           {"components", {{{"type", "BoxCollider"}, {"isTrigger", true}, {"size", {width + 60, 2, 10}}}, "KillPlayerZone"}}},
          {{"template", "VUV/GameObjects/Player"}, {"position", {start.x, start.y, 0}}},
          {{"name", "Level"},
           {"components",
            {{{"type", "VUVManager"}, {"isDebugMode", false}, {"mainCamera", "#MainCamera"}, {"startCamera", "#StartCamera"}}}}}}}};
    Write("Water.template",
          R"({ "name": "Water", "components": [{ "type": "BoxCollider", "isTrigger": true, "size": [2, 1, 2] }, "DeathWaterSurface"] })");
    const std::string name = "played" + std::to_string(++built);  // each file is read once
    Write("Scenes/" + name + ".scene", scene.dump());
    const auto load = Scenes::Get().Load(name);
    for (int i = 0; i < 600 && !load->Done(); ++i) Frames(1);
    if (!load->Done() || load->Failed()) throw std::runtime_error("the level can't be loaded: " + load->Fault());
    player = Scenes::Get().FindTagged("Player")->Get<PlayerController>();
    // Time to drop onto the floor and settle.
    Run(0.6f);
}

void PlayedLevel::Place(float x, bool facesLeft, float height) {
    // Keys are let go first, since a held one could keep the player from coming to rest. After 5
    // seconds it goes on regardless.
    Hold({});
    RunUntil([this] { return AtRest(); }, 5);
    // The nearest column: x 1.2 is 0.6 columns, hence column 1.
    const int column = static_cast<int>(std::lround(x / 2));
    const int rows = static_cast<int>(picture.size());
    // From the top down, ending at the first floor, as `height` is then no longer negative; a
    // height given by the caller skips the search. In the rows "  =" and "==#", x 4 finds the
    // upper row and height 2, x 1.2 the lower and height 0. The column must exist in the rows
    // searched.
    for (int row = 0; row < rows && height < 0; ++row)
        if (const char tile = picture[row][column]; tile == '=' || tile == '-') height = 2.0f * (rows - 1 - row);
    player->Owner().Transform.SetPosition({x, height + 0.02f, 0});
    player->AdjustFacingDirection(facesLeft ? PlayerController::Directions::Left : PlayerController::Directions::Right);
    player->CharacterController->Move(Vector3(0));
    Run(0.2f);
}

void PlayedLevel::Hold(std::initializer_list<const char*> keys) {
    // Only differences are fed, releases before presses. After Hold({"Right"}), Hold({"Right",
    // "Space"}) presses Space alone and Right simply stays down, with no second press.
    for (const std::string& key : held)
        if (std::find(keys.begin(), keys.end(), key) == keys.end()) Input::Get().FeedKey(key, false);
    for (const std::string key : keys)
        if (!key.empty() && std::find(held.begin(), held.end(), key) == held.end()) Input::Get().FeedKey(key, true);
    held.assign(keys.begin(), keys.end());
}

void PlayedLevel::Run(float seconds) {
    // A condition that never comes true uses up the whole time.
    RunUntil([] { return false; }, seconds);
}

bool PlayedLevel::AtRest() const {
    // Stricter than IsOnFoot, which asks neither for zero speed nor for the animator and also
    // accepts moving left or right.
    return player->Doing(Actions::Idle) && !player->IsFloating && player->SpeedX == 0 &&
           player->AnimatorController->TestAtAnim(PlayerAnimationDefines::Nodes::Locomotion);
}

bool PlayedLevel::IsOnFoot() const {
    return !player->IsFloating && (player->Doing(Actions::Idle) || player->Doing(Actions::MoveLeft) || player->Doing(Actions::MoveRight));
}
