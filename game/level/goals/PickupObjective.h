#pragma once

#include "game/level/goals/Objective.h"

namespace Game {

// Reached by picking up the pickup on its object.
class PickupObjective : public Objective {
public:
    COMPONENT(PickupObjective, Objective)

protected:
    void Init() override;
};

}  // namespace Game
