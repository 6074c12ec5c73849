#pragma once

#include "game/level/pickups/AnimatedPickup.h"

namespace Game {

// The handle that a winch lacks.
class SmashyRockKey : public AnimatedPickup {
public:
    bool HasPickedUp() const { return IsPickedUp(); }
    void OnPickedUpEnded() override;

    COMPONENT(SmashyRockKey, AnimatedPickup)
};

}  // namespace Game
