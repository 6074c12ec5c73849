/*
 * Moves its object to the right by setting its position, up to lead units before the player or to
 * the goal. OnFrame carries on a leap, waits or runs; where the floor ends, FindLanding stores
 * takeoff and landing and sets leapt to 0, and Leap then has the frames to itself until leapt is
 * 1. Everything rests while the player has no controls.
 */
#include "game/level/telling/RunsAhead.h"

#include "game/level/grid/Tilemap.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/telling/NPCController.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(RunsAhead)

static constexpr int FURTHEST = 4, HIGHEST = 1, LOWEST = -2;  // cells that one leap leads
static constexpr float EDGE = 0.75f;                          // units from the middle of a cell
static constexpr float HEIGHT = 0.9f;                         // of a leap, above the higher end

void RunsAhead::OnStart() {
    npc = Owner().Get<NPCController>();
}

void RunsAhead::OnFrame() {
    const VUVManager* level = VUVManager::Instance();
    if (!level || !level->Player || !level->Player->ControlsEnabled()) return Show(0);
    const float dt = Time::Delta();
    if (leapt < 1) return Leap(fastest * dt);
    Vector3 place = Owner().Transform.Position();
    const Vector3 player = level->Player->Owner().Transform.Position();
    const float room = std::min(player.x + lead, goal) - place.x;
    // With the player at 20, a lead of 6 and itself standing at 25, room is 1 and it stays; it
    // sets off once room is 2. In the last 2 units before the goal any room will do.
    if (room <= 0 || (speed == 0 && room < 2 && place.x < goal - 2)) {  // it doesn't set off for a single step
        if (speed > 0 && npc) npc->RotateTowards(level->Player->Owner());
        if (npc && room <= 0 && !std::exchange(hasWaved, true)) npc->TriggerAnimation("Wave");
        return Show(0);
    }
    hasWaved = false;
    Owner().Transform.SetRotation(Maths::Slerp(Owner().Transform.Rotation(), Maths::LookRotation({1, 0, 0}), std::min(10 * dt, 1.0f)));
    if (FindLanding(place)) return Leap(0);
    place.x += std::min(room, fastest * dt);
    Owner().Transform.SetPosition(place);
    Show(fastest);
}

// Whether the floor ends here, and where it goes on.
bool RunsAhead::FindLanding(Vector3 from) {
    const Tilemap& map = *VUVManager::Instance()->Tilemap;
    const Grid cell(Vector3(from.x, from.y + Grid::TILE_OFFSET_Y, 0));
    const auto isFloor = [&](int ahead, int up) {
        const Tile* tile = map.GetTile(cell + Grid(ahead, up, 0));
        return tile && tile->TileType == TileData::TileTypes::Floor;
    };
    if (isFloor(1, 0) || from.x < cell.GetPosition().x + EDGE) return false;
    // The nearest column wins, and in it the highest floor: a step down in the next cell comes
    // before level floor two cells on.
    for (int ahead = 1; ahead <= FURTHEST; ++ahead)
        for (int up = HIGHEST; up >= LOWEST; --up) {
            if (!isFloor(ahead, up)) continue;
            takeoff = from;
            landing = (cell + Grid(ahead, up, 0)).GetPosition() - Vector3(EDGE, Grid::TILE_OFFSET_Y, 0);
            landing.z = from.z;
            leapt = 0;
            return true;
        }
    return false;
}

void RunsAhead::Leap(float units) {
    // A way under 1 unit counts as 1, so the division never meets zero.
    leapt = std::min(leapt + units / std::max(glm::distance(takeoff, landing), 1.0f), 1.0f);
    Vector3 place = Maths::Lerp(takeoff, landing, leapt);
    // Nothing at both ends, most in the middle: 0.9 on level ground; with 2 units between the
    // heights 0.9 + 2 / 4 = 1.4.
    place.y += 4 * (HEIGHT + std::abs(landing.y - takeoff.y) / 4) * leapt * (1 - leapt);
    Owner().Transform.SetPosition(place);
    Show(fastest);
}

void RunsAhead::Show(float newSpeed) {
    if (std::exchange(speed, newSpeed) != newSpeed && npc) npc->ShowSpeed(newSpeed);
}

}  // namespace Game
