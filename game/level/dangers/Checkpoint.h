#pragma once

#include <vector>

#include "game/level/dangers/AbstractResetableObject.h"
#include "game/level/player/PlayerController.h"

namespace Game {

class VUVCamera;

// A tile where the player comes back after a death, once it has stood there: with the camera and the things of the level as they were.
class Checkpoint : public Platform::Component {
public:
    PlayerController::Directions Direction = PlayerController::Directions::Right;  // that the player then faces
    std::vector<Platform::Ref<AbstractResetableObject>> ResetList;
    Platform::Ref<Platform::Object> light;  // shown from the first visit on; optional
    Platform::Ref<VUVCamera> LastCamera;    // that filmed the player here

    Platform::Vector3 RespawnPoint() const;  // a little behind the middle: depends on where the player faces
    void RestoreState();

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(Checkpoint, Platform::Component, Direction, ResetList, light)

private:
    Platform::Ref<Tile> tile;
    Platform::Ref<PlayerController> player;
};

}  // namespace Game
