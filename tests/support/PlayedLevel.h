#pragma once

#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerController.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "support/TinyWorld.h"

// The player in a small level drawn with characters, moved through its real input:
//
//     Build({"  =",     // = floor, # block, - floor without anything below it, ~ water; blanks are gaps
//            "==#"});
//     Place(1.2f);      // on the floor that is there
//     Press("Right", "Space");
class PlayedLevel : public TinyWorld {
protected:
    using Actions = Game::PlayerController::PlayerActions;

    PlayedLevel();

    // The lower left cell is (0, 0). Below everything lies a zone that kills.
    void Build(const std::vector<std::string>& rows);
    // At rest, on the topmost floor at this place, or at the one whose ground has this height.
    void Place(float x, bool facesLeft = false, float height = -1);

    void Hold(std::initializer_list<const char*> keys);  // and lets go of all others
    void Run(float seconds);                             // in frames of `frameTime`
    // Until then, at most so many seconds; false when it hasn't come.
    template <class Condition>
    bool RunUntil(Condition met, float seconds) {
        for (double end = Platform::Loop::Get().GameTime() + seconds; Platform::Loop::Get().GameTime() < end;) {
            if (met()) return true;
            Runtime().Frame(frameTime);
        }
        return met();
    }

    Platform::Vector3 At() const { return player->Owner().Transform.Position(); }
    bool AtRest() const;    // stands on the ground, idle, and its animator too
    bool IsOnFoot() const;  // stands, walks or runs

    Platform::Ref<Game::PlayerController> player;
    double frameTime = 1.0 / 60;

private:
    std::vector<std::string> held;
    std::vector<std::string> picture;
    int built = 0;
};
