#include "game/level/telling/WalksAlong.h"

#include "game/level/grid/Tile.h"
#include "game/level/grid/Tilemap.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/sensors/StaticSensor.h"
#include "game/level/telling/NPCController.h"
#include "platform/animation/Animator.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(WalksAlong)

// Land of the player's way that rises one cell or more above the road. It goes on behind a ditch. A closed door or gate bears no land.
static bool IsHill(const VUVManager& level, float x) {
    const auto rises = [&, row = Grid::GetRow(x)](int beside) {
        const Tile* tile = level.Tilemap->GetTile({row + beside, 0, 0});
        return tile && tile->TileType == TileData::TileTypes::Block && level.Tilemap->GetTile({row + beside, 1, 0});
    };
    return rises(0) || (rises(-1) && rises(1));
}

void WalksAlong::OnCreated() {
    if (light) StaticSensor::Below(*light->Parent()).OnPlayerEnterEvent += Bind<&WalksAlong::SetOff>(this);
}

void WalksAlong::OnStart() {
    for (NPCController* walker : Owner().GetAllBelow<NPCController>()) walkers.emplace_back(walker);
}

void WalksAlong::SetOff() {
    if (light->Active()) return;
    light->SetActive(true);
    for (const auto& walker : walkers) walker->SetMood(0);
}

void WalksAlong::OnFrame() {
    constexpr float STROLL = 1.4f, QUICKEST_STEPS = 2.4f;  // units a second that a step makes; more of them would be a flurry
    constexpr Vector3 AHEAD = {1, 0, -0.45f};              // and a little towards the viewer, who wants to see their faces
    constexpr float SEEN = 14, UNSEEN_SPEED = 5;           // units to the player; units a second
    const VUVManager* level = VUVManager::Instance();
    if (!level || !level->Player || (light && !light->Active())) return;
    Vector3 place = Owner().Transform.Position();
    const float player = level->Player->Owner().Transform.Position().x;
    const float left = std::max(std::min(player + beside, until) - place.x, 0.0f);
    const float fastest = player - place.x > SEEN ? std::max(hurry, UNSEEN_SPEED) : hurry;
    speed = Maths::Lerp(speed, std::min(2 * left, fastest), std::min(6 * Time::Delta(), 1.0f));
    if (speed < 0.1f) speed = 0;
    place.x += std::min(speed * Time::Delta(), left);
    Owner().Transform.SetPosition(place);
    HideBehindHills(*level);
    for (const auto& walker : walkers) {
        if (!walker || !walker->Animator) continue;
        walker->ShowSpeed(speed);
        walker->Animator->speed = std::clamp(speed / STROLL, 1.0f, QUICKEST_STEPS);
        if (speed == 0) continue;
        Platform::Transform& body = walker->Owner().Transform;
        body.SetRotation(Maths::Slerp(body.Rotation(), Maths::LookRotation(AHEAD), std::min(6 * Time::Delta(), 1.0f)));
    }
}

// The road dips there: else nothing but hair would grow out of the grass.
void WalksAlong::HideBehindHills(const VUVManager& level) {
    constexpr float DIP = 0.9f, HIDDEN = 0.4f, DOWN = 3;  // units; units from the hill's edge; units a second
    for (Object* one : Owner().Children()) {
        const float x = one->Transform.Position().x;
        const float goal = IsHill(level, x - HIDDEN) && IsHill(level, x + HIDDEN) ? -DIP : 0;
        Vector3 place = one->Transform.LocalPosition();
        if (place.y == goal || place.y > 0) continue;
        place.y += std::clamp(goal - place.y, -DOWN * Time::Delta(), DOWN * Time::Delta());
        one->Transform.SetLocalPosition(place);
    }
}

}  // namespace Game
