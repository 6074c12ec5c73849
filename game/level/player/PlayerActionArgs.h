#pragma once

#include <variant>

namespace Game {

class DynamicSensor;

// What a climb needs to know of its ledge. Without it each climb has its own.
struct PlayerActionClimbArgs {
    DynamicSensor* Sensor = nullptr;  // has to touch the goal
    float MinDistance = 0;            // units; for a goal further away …
    float MinSpeed = 0;               // … the player has to be this fast, see PlayerController::NormalisedSpeed
};

// What an action is started with; most need nothing.
using PlayerActionArgs = std::variant<std::monostate, PlayerActionClimbArgs>;

}  // namespace Game
