#include "game/level/telling/Bearers.h"

#include "game/level/fixtures/platforms/MovingPlatform.h"
#include "game/level/grid/Tilemap.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/telling/NPCController.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(Bearers)

static constexpr float OUT_OF_SIGHT = 17;  // units to the player: there they hurry
static constexpr float NEAR = 7;

void Bearers::OnStart() {
    Show(0);
}

void Bearers::OnFrame() {
    const VUVManager* level = VUVManager::Instance();
    if (!level || !level->Player || !level->Player->ControlsEnabled()) return Show(0);
    if (level->Player->IsDead()) return Show(0);  // what follows on their arrival would be refused, and they arrive once
    const float player = level->Player->Owner().Transform.Position().x;
    Vector3 place = Owner().Transform.Position();
    const float way = (player > goal - behind ? goal : player - behind) - place.x;  // the last bit they find by themselves
    if (way > 0.05f && HasWay(place)) {
        const float velocity = player - place.x > OUT_OF_SIGHT ? 4 * speed : speed;
        place.x += std::min(way, velocity * Time::Delta());
        Owner().Transform.SetPosition(place);
        return Show(speed);
    }
    Show(0);
    if (isThere || place.x < goal - 0.1f || std::abs(player - place.x) > NEAR) return;
    isThere = true;
    arrived.Raise();
}

bool Bearers::HasWay(Vector3 place) const {
    const Tile* next = VUVManager::Instance()->Tilemap->GetTile(Grid(place + Vector3(front, Grid::TILE_OFFSET_Y, 0)));
    if (!next || next->TileType != TileData::TileTypes::Floor) return false;
    const auto* plank = next->Owner().Get<MovingPlatform>();
    return !plank || (plank->IsFinished() && std::abs(next->Owner().Transform.Position().y - Grid::TILE_OFFSET_Y - place.y) < 0.2f);
}

void Bearers::Show(float velocity) {
    if (std::exchange(shown, velocity) == velocity) return;
    for (NPCController* person : Owner().GetAllBelow<NPCController>()) person->ShowSpeed(velocity);
}

}  // namespace Game
