#pragma once

#include <variant>

#include "platform/core/Ref.h"

namespace Platform {
class Object;
}

namespace Game {

class BouncyTent;
class DynamicSensor;
class InteractableObject;
class Ladder;
class SmashyRock;
class Zipline;

// What a climb needs to know of its ledge. Without it each climb has its own.
struct PlayerActionClimbArgs {
    DynamicSensor* Sensor = nullptr;  // has to touch the goal
    float MinDistance = 0;            // units; for a goal further away …
    float MinSpeed = 0;               // … the player has to be this fast, see PlayerController::NormalisedSpeed
};

// The object of the level that an action is about.
struct PlayerActionBounceJumpArgs {
    Platform::Ref<BouncyTent> Tent;
};
struct PlayerActionLadderClimbArgs {
    Platform::Ref<Game::Ladder> Ladder;
};
struct PlayerActionZiplineArgs {
    Platform::Ref<Game::Zipline> Zipline;
};
struct PlayerActionVaultArgs {
    Platform::Ref<Platform::Object> HandTarget;  // where the hand goes on the obstacle
};
struct PlayerActionOperateWinchArgs {
    Platform::Ref<Game::SmashyRock> SmashyRock;
};
struct PlayerActionDeadArgs {};  // nothing
struct PlayerActionHandOutArgs {
    Platform::Ref<InteractableObject> Target;
};

// What an action is started with; most need nothing.
using PlayerActionArgs =
    std::variant<std::monostate, PlayerActionClimbArgs, PlayerActionBounceJumpArgs, PlayerActionLadderClimbArgs, PlayerActionZiplineArgs,
                 PlayerActionVaultArgs, PlayerActionOperateWinchArgs, PlayerActionHandOutArgs, PlayerActionDeadArgs>;

}  // namespace Game
