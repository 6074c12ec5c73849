/*
 * Shows which tool is lacking across several cells. The inherited OnFrame finds the state, with
 * IsPlayerHere widened to additionalCheckTiles, and Show turns it into a thought, a hint bubble or
 * both, as the two flags say. The jump button's icon is left alone, as Wonder isn't called.
 */
#include "game/level/actions/items/InventoryItemCheckTSA.h"

#include <algorithm>

#include "game/level/player/PlayerController.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(InventoryItemCheckTSA)

void InventoryItemCheckTSA::OnStart() {
    InventoryKeyedTSA::OnStart();
    if (showHint) CreateContextSensitiveButton(PinLocation ? *PinLocation : Owner(), "ItemHint");
}

bool InventoryItemCheckTSA::IsPlayerHere() const {
    return InventoryKeyedTSA::IsPlayerHere() || std::ranges::any_of(additionalCheckTiles, [this](const auto& place) {
               return place && Grid(place->Transform.Position()) == Player->CurrentGrid;
           });
}

void InventoryItemCheckTSA::Show(States newState) {
    // With the tool active nothing is lacking, so thought and hint fade just as they do when the
    // player leaves.
    const bool lacks = newState == States::ItemNotOwned || newState == States::ItemInactive;
    if (showThoughtBubble) Think(lacks);
    if (!showHint) return;
    if (Button && lacks) {
        Button->SetIconSprite(WantedIcon());
        Button->IsOnJumpButton = IsItemOwned();  // a question mark there would only puzzle
    }
    Offer(lacks);
}

}  // namespace Game
