/*
 * Adds to an animated pickup the kind of tool it gives, a slingshot unless set otherwise.
 */
#pragma once

#include "game/data/definitions/ContentDefines.h"
#include "game/level/pickups/AnimatedPickup.h"

namespace Game {

// A tool for the player's bag.
class InventoryItemKey : public AnimatedPickup {
public:
    ContentDefines::PlayerInventoryItemTypes itemKey = ContentDefines::PlayerInventoryItemTypes::SlingShot;

    // Already true while the clip still plays.
    bool HasPickedUp() const { return IsPickedUp(); }
    void OnPickedUp() override;
    void OnPickedUpEnded() override;

    COMPONENT(InventoryItemKey, AnimatedPickup, itemKey)
};

}  // namespace Game
