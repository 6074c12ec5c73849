/*
 * Prepares a tile whose collider sits on a child tagged "Collider"; where several children are
 * tagged, the last one counts.
 */
#include "level/world/DynamicTile.h"

#include "physics/Collider.h"
#include "scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(DynamicTile)

void DynamicTile::OnCreated() {
    Tile::OnCreated();
    for (Object* child : Owner().ChildrenTagged("Collider")) DynamicCollider = child->Get<Collider>();
    SnapToPosition();
}

}  // namespace Game
