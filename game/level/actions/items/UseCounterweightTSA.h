#pragma once

#include "game/level/actions/items/InventoryItemCheckTSA.h"

namespace Game {

class ConsoleTSA;
class TriggerConsole;

// Hangs a counterweight on the console beside it, so that its door stays open. Stands on the console's object, as its lever action does.
class UseCounterweightTSA : public InventoryItemCheckTSA {
public:
    Platform::Ref<Platform::Object> weight;  // how it looks there
    bool isCounterweighted = false;

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(UseCounterweightTSA, InventoryItemCheckTSA, weight)

private:
    Platform::Ref<TriggerConsole> console;
    Platform::Ref<ConsoleTSA> lever;
};

}  // namespace Game
