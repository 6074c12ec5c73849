#include "game/level/actions/items/InventoryKeyedGateTSA.h"

#include "game/level/grid/Tile.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(InventoryKeyedGateTSA)

void InventoryKeyedGateTSA::OnStart() {
    InventoryKeyedTSA::OnStart();
    if (targetGateCollider) gateTile = TileAt(targetGateCollider->Owner());
    Close(true);
}

// A closed cell counts as a wall: the player stops before it, and runs on once it is open.
void InventoryKeyedGateTSA::Close(bool closed) {
    isClosed = closed;
    if (targetGateCollider) targetGateCollider->SetEnabled(closed);
    if (gateTile) gateTile->TileType = closed ? TileData::TileTypes::Block : TileData::TileTypes::Floor;
}

void InventoryKeyedGateTSA::Show(States newState) {
    if (isClosed && newState == States::ItemActive) Open();
    Think(isClosed && newState != States::PlayerOffTile);
}

void InventoryKeyedGateTSA::Open() {
    if (targetGateAnimator) targetGateAnimator->SetTrigger(Opening());
    Close(false);
}

}  // namespace Game
