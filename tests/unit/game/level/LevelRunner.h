#pragma once

#include "LevelWorld.h"
#include "input/Input.h"
#include "level/player/PlayerController.h"
#include "level/runtime/VUVManager.h"
#include "level/world/Collectable.h"
#include "level/world/EndGameArea.h"
#include "level/world/Objective.h"
#include "scene/Scenes.h"

// Plays a level as a child does who knows the keys: always to the right, and jumps where the way ends. It looks at the map only as far as
// one sees.
class LevelRunner : public LevelWorld {
protected:
    void Open(const std::string& scene) {
        const auto loading = Platform::Scenes::Get().Load(scene);
        for (int i = 0; i < 600 && !loading->Done(); ++i) Frames(1);
        ASSERT_FALSE(loading->Failed()) << loading->Fault();
        Frames(1);
        for (auto* end : Platform::Scenes::Get().FindAll<Game::EndGameArea>()) end->AreaComplete += [this] { finished = true; };
        for (auto* orb : Platform::Scenes::Get().FindAll<Game::Collectable>())
            orb->Collected += [this](const std::string& id) { orbs.insert(id); };
        for (auto* objective : Platform::Scenes::Get().FindAll<Game::Objective>()) objective->Completed += [this] { ++objectives; };
    }

    Game::PlayerController& Player() { return *Game::VUVManager::Instance()->Player; }
    bool IsFloor(int right, int up) {
        const Game::Grid here = Player().CurrentGrid;
        const Game::Tile* tile = Game::VUVManager::Instance()->Tilemap->GetTile({here.Row + right, here.Column + up, here.Layer});
        return tile && tile->TileType == Types::Floor;
    }

    // Seconds that it took; gives up after `patience`.
    double Run(double patience) {
        const double start = Platform::Time::Now();
        while (!finished && Platform::Time::Now() - start < patience) {
            Decide();
            Frames(1);
        }
        Press("Right", false);
        Press("Space", false);
        return Platform::Time::Now() - start;
    }

    bool finished = false;
    std::set<std::string> orbs;
    int objectives = 0;

private:
    void Decide() {
        const float x = Player().Owner().Transform.Position().x;
        const float toEdge = Player().CurrentGrid.GetPosition().x + 1 - x;
        const bool ledge = IsFloor(1, 1) || (!IsFloor(1, 0) && IsFloor(2, 1));
        const bool wayDown = IsFloor(1, -1) || IsFloor(1, -2);
        const bool gap = !IsFloor(1, 0) && !wayDown;
        const bool wait = gap && !ledge && !IsFloor(2, 0) && toEdge < 0.7f;  // something that moves is to come
        Press("Right", !wait);
        Press("Space", !wait && ((ledge && toEdge < 1.2f) || (gap && toEdge < 0.6f)) && !Platform::Input::Get().Held("Space"));
    }
    void Press(const char* key, bool down) {
        if (Platform::Input::Get().Held(key) != down) Platform::Input::Get().FeedKey(key, down);
    }
};
