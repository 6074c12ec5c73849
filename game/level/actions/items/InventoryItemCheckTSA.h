#pragma once

#include <vector>

#include "game/level/actions/items/InventoryKeyedTSA.h"

namespace Game {

// Says what is needed in a whole area, and does nothing itself. Those that derive from it act as soon as the tool is in the hand.
class InventoryItemCheckTSA : public InventoryKeyedTSA {
public:
    bool showThoughtBubble = true;
    bool showHint = false;                                              // also in a bubble at PinLocation
    std::vector<Platform::Ref<Platform::Object>> additionalCheckTiles;  // things whose cells count, too

    bool TryRun() override { return false; }  // a jump is a jump

    void OnStart() override;

    COMPONENT(InventoryItemCheckTSA, InventoryKeyedTSA, showThoughtBubble, showHint, additionalCheckTiles)

protected:
    bool IsPlayerHere() const override;
    void Show(States newState) override;
};

}  // namespace Game
