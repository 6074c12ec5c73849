/*
 * Sets a moving tile up: the last child tagged "Collider" gives its collider, and it starts
 * centred in a cell.
 */
#include "game/level/grid/DynamicTile.h"

#include "platform/physics/Collider.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(DynamicTile)

void DynamicTile::OnCreated() {
    Tile::OnCreated();
    for (Object* child : Owner().ChildrenTagged("Collider")) DynamicCollider = child->Get<Collider>();
    SnapToPosition();
}

}  // namespace Game
