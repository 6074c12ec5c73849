#pragma once

#include "game/level/actions/items/InventoryItemCheckTSA.h"

namespace Game {

class CementApplier;

// Slows down the level's platforms as soon as the player takes cement into the hand, wherever that is.
class UseCementTSA : public InventoryItemCheckTSA {
public:
    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(UseCementTSA, InventoryItemCheckTSA)

private:
    Platform::Ref<CementApplier> applier;  // one for the whole level
};

}  // namespace Game
