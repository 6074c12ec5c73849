/*
 * Turns the player along a slanting way to another layer while its bottom sensor touches this
 * tile. OnStart works out angle and side of the destination once and subscribes to that sensor.
 * OnFrame then renews the player's path and angles as long as it stands here, and Leave settles
 * the angles it walks on with.
 */
#include "game/level/grid/DirectionTile.h"

#include <cmath>

#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/sensors/DynamicSensor.h"
#include "platform/physics/Collider.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(DirectionTile)

static constexpr float RIGHT = PlayerController::DEFAULT_RIGHT_ANGLE, LEFT = PlayerController::DEFAULT_LEFT_ANGLE;

void DirectionTile::OnStart() {
    DynamicTile::OnStart();
    if (NoDestination) {
        rotationLerpMultiplier = LERP_STRENGTH;
    } else {
        if (!DestinationTile) return;
        const Game::Grid destination(DestinationTile->Owner().Transform.Position());
        // In the same row way.x, the divisor below, may be 0. The tile then subscribes to nothing,
        // so isPlayerStandsOn stays false and OnFrame stops before it reaches the unset player.
        if (destination.Row == Grid.Row || destination.Layer == Grid.Layer) return;
        const Vector3 way = DestinationTile->Owner().Transform.Position() - Owner().Transform.Position();
        exitDirection = way.x > 0 ? -1.0f : 1.0f;
        // A way of (4, 0, 2) gives about 26.6 degrees, exitDirection -1 and a multiplier of 26.6 /
        // 90 * 2 + 1, about 1.6.
        angle = glm::degrees(std::atan(way.z / way.x));
        rotationLerpMultiplier = std::abs(angle) / 90 * LERP_STRENGTH + 1;
    }
    player = VUVManager::Instance()->Player;
    player->BottomSensor->OnTriggerEnterEvent += Bind(this, [this](Collider& collider) { SetPlayerStandsOn(collider, true); });
    player->BottomSensor->OnTriggerExitEvent += Bind(this, [this](Collider& collider) { SetPlayerStandsOn(collider, false); });
}

void DirectionTile::SetPlayerStandsOn(Collider& collider, bool stands) {
    if (DynamicCollider != &collider) return;
    isPlayerStandsOn = stands;
    if (!stands) Leave();
}

void DirectionTile::Leave() {
    player->FacingCorrectionLerpMultiplier = 1;
    if (NoDestination || player->IsDead()) return;
    // Away from the destination the slant ends; otherwise both sides keep it, so turning round
    // stays on the way.
    if (player->DirectionX() * exitDirection > 0) return player->ResetTargetFacingAngle();
    player->TargetFacingAngleLeft = LEFT - angle;
    player->TargetFacingAngleRight = RIGHT - angle;
}

void DirectionTile::OnFrame() {
    DynamicTile::OnFrame();
    if (!isPlayerStandsOn || player->IsDead()) return;
    if (NoDestination) return player->ResetTargetFacingAngle();
    player->UsingCustomDirection = true;
    player->CustomDirectionStart = Owner().Transform.Position() - Vector3(0, Game::Grid::TILE_OFFSET_Y, 0);
    player->CustomDirectionEnd = DestinationTile->Owner().Transform.Position() - Vector3(0, Game::Grid::TILE_OFFSET_Y, 0);
    player->CustomDirectionAngle = angle;
    player->FacingCorrectionLerpMultiplier = rotationLerpMultiplier;
    // On the tile only the side towards the destination slants, the other keeps its default angle.
    player->TargetFacingAngleLeft = exitDirection < 0 ? LEFT : LEFT - angle;
    player->TargetFacingAngleRight = exitDirection < 0 ? RIGHT - angle : RIGHT;
}

}  // namespace Game
