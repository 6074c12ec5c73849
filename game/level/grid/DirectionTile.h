#pragma once

#include "game/level/grid/DynamicTile.h"

namespace Game {

class PlayerController;

// Leads the player who walks on it to another one, on another layer of the level.
class DirectionTile : public DynamicTile {
public:
    static constexpr float LERP_STRENGTH = 2;  // the steeper the way, the faster the player turns to it

    bool NoDestination = false;  // here the player only walks straight on again
    Platform::Ref<DirectionTile> DestinationTile;

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(DirectionTile, DynamicTile, NoDestination, DestinationTile)

private:
    void SetPlayerStandsOn(Platform::Collider& collider, bool stands);
    void Leave();

    Platform::Ref<PlayerController> player;  // none: it leads nowhere
    bool isPlayerStandsOn = false;
    float angle = 180;        // degrees, of the way seen from above
    float exitDirection = 1;  // 1: walking to the right leads away from the destination
    float rotationLerpMultiplier = 1;
};

}  // namespace Game
