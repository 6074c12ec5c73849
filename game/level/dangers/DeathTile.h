#pragma once

#include "platform/scene/ComponentType.h"

namespace Game {

class PlayerController;
class Tile;

// On a tile: whoever comes into its cell dies, once for each time.
class DeathTile : public Platform::Component {
public:
    void OnStart() override;
    void OnFrame() override;

    COMPONENT(DeathTile, Platform::Component)

private:
    Platform::Ref<Tile> tile;
    Platform::Ref<PlayerController> player;
    bool isPlayerDying = false;
};

}  // namespace Game
