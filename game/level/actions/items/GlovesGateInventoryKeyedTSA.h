/*
 * Adapts the keyed gate to brambles with just a type and a trigger; closing, opening and the
 * thoughts are inherited.
 */
#pragma once

#include "game/level/actions/items/InventoryKeyedGateTSA.h"

namespace Game {

// Brambles in the way.
class GlovesGateInventoryKeyedTSA : public InventoryKeyedGateTSA {
public:
    GlovesGateInventoryKeyedTSA() { TSAType = SpecialActions::BrambleBush; }

    COMPONENT(GlovesGateInventoryKeyedTSA, InventoryKeyedGateTSA)

protected:
    // Goes to SetTrigger, so the gate's animator needs a trigger of this name.
    const char* Opening() const override { return "Open"; }
};

}  // namespace Game
