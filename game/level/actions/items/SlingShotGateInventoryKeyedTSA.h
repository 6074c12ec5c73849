#pragma once

#include "game/level/actions/items/InventoryKeyedGateTSA.h"

namespace Game {

// A gate that a well-aimed stone opens.
class SlingShotGateInventoryKeyedTSA : public InventoryKeyedGateTSA {
public:
    SlingShotGateInventoryKeyedTSA() { TSAType = SpecialActions::Slingshot; }

    COMPONENT(SlingShotGateInventoryKeyedTSA, InventoryKeyedGateTSA)

protected:
    const char* Opening() const override { return "Open"; }
};

}  // namespace Game
