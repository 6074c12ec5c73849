#pragma once

#include "game/level/actions/items/InventoryKeyedGateTSA.h"

namespace Game {

// Something heavy that has to fall.
class StrengthGateIventoryKeyedTSA : public InventoryKeyedGateTSA {
public:
    StrengthGateIventoryKeyedTSA() { TSAType = SpecialActions::Strength; }

    COMPONENT(StrengthGateIventoryKeyedTSA, InventoryKeyedGateTSA)

protected:
    const char* Opening() const override { return "Fall"; }
};

}  // namespace Game
