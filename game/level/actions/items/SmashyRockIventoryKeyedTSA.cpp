/*
 * Lets the player turn a winch that drives a rock, once a handle from the bag is on it. Until then
 * the keyed action decides what shows and runs. Afterwards the flag isWinchActive takes the item
 * check out of both.
 */
#include "game/level/actions/items/SmashyRockIventoryKeyedTSA.h"

#include "game/level/fixtures/winch/SmashyRock.h"
#include "game/level/fixtures/winch/SmashyRockWinch.h"
#include "game/level/player/PlayerController.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(SmashyRockIventoryKeyedTSA)

void SmashyRockIventoryKeyedTSA::OnStart() {
    InventoryKeyedTSA::OnStart();
    TSAType = SpecialActions::SmashyRock;
    if (!TargetSmashyRock || !Winch) return;
    TargetSmashyRock->SmashyRockWinch = Winch;
    Winch->ShowHandle(false);
    CreateContextSensitiveButton(Owner(), "SmashyRockBubble");
}

void SmashyRockIventoryKeyedTSA::UpdateAvailability() {
    // The button counts as in use while the rock is smashing, and for good once it has finished.
    buttonInUse = TargetSmashyRock && (TargetSmashyRock->IsFinished() || TargetSmashyRock->IsSmashing());
}

// With the handle on it, the winch needs nothing more, whatever the bag holds.
void SmashyRockIventoryKeyedTSA::Show(States newState) {
    InventoryKeyedTSA::Show(isWinchActive && newState != States::PlayerOffTile ? States::ItemActive : newState);
}

bool SmashyRockIventoryKeyedTSA::TryRun() {
    // With the handle on, the run skips the item check of InventoryKeyedTSA.
    return isWinchActive ? TileSpecialAction::TryRun() : InventoryKeyedTSA::TryRun();
}

void SmashyRockIventoryKeyedTSA::PerformAction(Object&) {
    if (!ButtonEnabled()) return;
    // The exchange lets only the first turn use up the item.
    if (!std::exchange(isWinchActive, true)) {
        Player->UseCurrentlyActiveItem();
        Winch->ShowHandle(true);
    }
    hold.Begin(*Player, *Button, *TargetSmashyRock);
}

void SmashyRockIventoryKeyedTSA::OnFrame() {
    InventoryKeyedTSA::OnFrame();
    hold.Update();
}

}  // namespace Game
