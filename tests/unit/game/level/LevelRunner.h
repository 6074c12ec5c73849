#pragma once

#include "LevelWorld.h"
#include "game/level/actions/TileSpecialAction.h"
#include "game/level/goals/AreaCompleteDispatcher.h"
#include "game/level/goals/EndTutorialArea.h"
#include "game/level/goals/Objective.h"
#include "game/level/grid/Tile.h"
#include "game/level/pickups/Collectable.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/AbstractVuvBridge.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/sensors/DynamicSensor.h"
#include "platform/input/Input.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Scenes.h"

// Plays a level as a child does who knows the keys: always to the right, and jumps where the way ends. It looks at the map only as far as
// one sees.
class LevelRunner : public LevelWorld {
protected:
    LevelRunner() { Game::AbstractVuvBridge::DestroyInstance(); }  // an earlier test may have left the game's

    // A hint may say once more what somebody has said.
    void TearDown() override {
        for (const std::string& fault : TakeFaults()) EXPECT_TRUE(fault.starts_with("DUPLICATE LOCALISATION REQUEST")) << fault;
    }

    void Open(const std::string& scene) {
        const auto loading = Platform::Scenes::Get().Load(scene);
        for (int i = 0; i < 600 && !loading->Done(); ++i) Frames(1);
        ASSERT_FALSE(loading->Failed()) << loading->Fault();
        Frames(1);
        for (auto* end : Platform::Scenes::Get().FindAll<Game::AreaCompleteDispatcher>()) end->AreaComplete += [this] { finished = true; };
        for (auto* end : Platform::Scenes::Get().FindAll<Game::EndTutorialArea>()) end->TutorialComplete += [this] { finished = true; };
        for (auto* orb : Platform::Scenes::Get().FindAll<Game::Collectable>())
            orb->Collected += [this](const std::string& id) { orbs.insert(id); };
        for (auto* objective : Platform::Scenes::Get().FindAll<Game::Objective>()) {
            ++objectives;
            objective->Completed += [this] { ++reached; };
        }
    }

    // How far to the right the level ends.
    static float End() {
        const Platform::Component* end = Platform::Scenes::Get().FindFirst<Game::AreaCompleteDispatcher>();
        if (!end) end = Platform::Scenes::Get().FindFirst<Game::EndTutorialArea>();
        return end ? end->Owner().Transform.Position().x : 40;
    }
    Game::PlayerController& Player() { return *Game::VUVManager::Instance()->Player; }
    // The floor of a cell near the player, or none.
    Game::Tile* Floor(int right, int up) {
        const Game::Grid here = Player().CurrentGrid;
        Game::Tile* tile = Game::VUVManager::Instance()->Tilemap->GetTile({here.Row + right, here.Column + up, here.Layer});
        return tile && tile->TileType == Types::Floor ? tile : nullptr;
    }

    // Seconds that it took. Gives up after `patience`, and sooner when it gets no further: coming back from a checkpoint is no progress.
    double Run(
        double patience, const std::function<void()>& eachFrame = [] {}) {
        constexpr double STUCK = 20;  // seconds
        const double start = Platform::Time::Now();
        double progress = start;
        float farthest = Player().Owner().Transform.Position().x;
        while (!finished && Platform::Time::Now() < std::min(start + patience, progress + STUCK)) {
            Decide();
            Frames(1);
            eachFrame();
            const float x = Player().Owner().Transform.Position().x;
            if (x > farthest || !Player().ControlsEnabled()) progress = Platform::Time::Now();
            farthest = std::max(farthest, x);
        }
        Press("Right", false);
        Press("Space", false);
        return Platform::Time::Now() - start;
    }

    // Whether the player gets anywhere in at most so many seconds, by running and jumping. A cutscene may come between, but has to end.
    bool CanMove(double patience) {
        double start = Platform::Time::Now();
        const float from = Player().Owner().Transform.Position().x;
        for (int frame = 0; Platform::Time::Now() < start + patience; ++frame) {
            const bool left = Platform::Time::Now() > start + patience / 2;
            Press("Left", left);
            Press("Right", !left);
            Press("Space", frame % 60 == 59);
            Frames(1);
            if (finished) return true;  // the end takes the controls
            const double seen = Platform::Time::Now();
            while (!Player().ControlsEnabled() && Platform::Time::Now() < seen + 30) {
                Press("Space", !Platform::Input::Get().Held("Space"));
                Frames(1);
            }
            start += Platform::Time::Now() - seen;
            if (!Player().IsFloating && Player().SpeedX > 1 && std::abs(Player().Owner().Transform.Position().x - from) > 0.2f) return true;
        }
        return false;
    }
    void Press(const char* key, bool down) {
        if (Platform::Input::Get().Held(key) != down) Platform::Input::Get().FeedKey(key, down);
    }

    bool finished = false;
    std::set<std::string> orbs;
    int objectives = 0, reached = 0;

private:
    // What is under the player's feet, also when it has moved out of the player's cell.
    Game::Tile* Ground() {
        for (const auto& contact : Player().BottomSensor->ContactList)
            if (contact && contact->Owner().Tag == "Collider") return contact->Owner().GetAbove<Game::Tile>();
        return nullptr;
    }
    static float MiddleOf(const Game::Tile& tile) { return tile.Owner().Transform.Position().x; }

    void Decide() {
        if (!Player().ControlsEnabled()) {  // somebody speaks: it has read that soon
            Press("Right", false);
            return Press("Space", !Platform::Input::Get().Held("Space"));
        }
        const Game::Tile* own = Ground();
        const float edge = (own ? MiddleOf(*own) : Player().CurrentGrid.GetPosition().x) + 1;
        const float toEdge = edge - Player().Owner().Transform.Position().x;
        const Game::Tile* next = Floor(1, 0) ? Floor(1, 0) : Floor(2, 0);
        const float gap = next ? MiddleOf(*next) - 1 - edge : 9;
        const bool ledge = Floor(1, 1) || (gap > 2.1f && Floor(2, 1));
        const bool onward = gap < 0.1f || ledge || Floor(1, -1) || Floor(1, -2);
        const bool near = gap < 2.1f && std::abs(gap - std::exchange(lastGap, gap)) < 0.001f;  // it waits for what moves
        const bool jump = ledge ? toEdge < 1.2f : !onward && near && toEdge < 0.6f;
        const auto action = Player().CurrentFloorTile ? Player().CurrentFloorTile->SpecialAction : nullptr;
        const bool offered = action && (IsVault(*action) ? toEdge < 1.2f : !onward && toEdge < 0.8f);
        Press("Right", onward || near || toEdge > 0.7f);
        Press("Space", (jump || offered) && !Platform::Input::Get().Held("Space"));
    }
    static bool IsVault(const Game::TileSpecialAction& action) { return action.TSAType == Game::TileSpecialAction::SpecialActions::Vault; }

    float lastGap = 0;
};
