/*
 * Applies the counterweight when the player is here with the item active, and keeps the lever's
 * button disabled from then on.
 */
#include "game/level/actions/items/UseCounterweightTSA.h"

#include "game/level/actions/ConsoleTSA.h"
#include "game/level/fixtures/platforms/TriggerConsole.h"
#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerController.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(UseCounterweightTSA)

void UseCounterweightTSA::OnCreated() {
    console = Owner().Get<TriggerConsole>();
    lever = Owner().Get<ConsoleTSA>();
    if (!console || !lever) return;
    // The |= only ever adds the disabling: before the counterweight hangs, an operation leaves the
    // flag as it was.
    console->OnOperate += Bind(this, [this] { lever->ManualButtonDisable |= isCounterweighted; });
    console->OnWedged += Bind(this, [this] { lever->ManualButtonDisable = true; });
}

void UseCounterweightTSA::OnFrame() {
    // Runs on the frame after the hanging: hides the bubble and ends the checks.
    if (isCounterweighted) {
        Show(States::PlayerOffTile);
        return StopThinking();
    }
    InventoryItemCheckTSA::OnFrame();
    if (!console || !InventoryKeyedTSA::IsPlayerHere() || !IsActivated()) return;
    console->ApplyCounterweight();
    isCounterweighted = true;
    if (weight) weight->SetActive(true);
    Player->UseCurrentlyActiveItem();
}

}  // namespace Game
