/*
 * Moves the ball to the right between the middles of two floors, here and next, while it is less
 * than lead ahead of the player and short of end. On passing next, that becomes here and a new
 * floor is sought. Height and thread both follow from this pair.
 */
#include "game/level/pickups/RollsAway.h"

#include "game/level/grid/Tile.h"
#include "game/level/grid/Tilemap.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "platform/effects/LineRenderer.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(RollsAway)

static constexpr int WIDEST_GAP = 2, HIGHEST_STEP = 3;  // cells
static constexpr float STITCH = 0.2f;                   // units of the thread between two points
static constexpr float LYING = 0.03f;                   // units above the ground
static constexpr float FRONT = -0.9f;                   // z, where it is seen before the land

void RollsAway::OnFrame() {
    const VUVManager* level = VUVManager::Instance();
    if (!level || !level->Player || !level->Player->ControlsEnabled()) return;
    Vector3 place = Owner().Transform.Position();
    const float goal = std::min(end, level->Player->Owner().Transform.Position().x + lead);
    // Never past the goal: at x 14.45 with the goal at 14.5 it moves 0.05, however long the frame.
    const float way = std::min(speed * Time::Delta(), goal - place.x);
    if (way <= 0) return;
    if (!rolls) {
        here = Grid(place);
        rolls = FindNext();
        if (!rolls) return;
    }
    place.x += way;
    // A long frame may pass several floors.
    while (place.x >= next.GetPosition().x) {
        here = next;
        // The new place isn't written, so the ball stays where it last was.
        if (!FindNext()) return;
    }
    place.y = Height(place.x);
    Owner().Transform.SetPosition(place);
    // Rolls without slipping: a way of one radius turns it by one radian.
    turn -= way / radius;
    for (Object* body : Owner().Children()) body->Transform.SetLocalRotation(glm::angleAxis(turn, Vector3(0, 0, 1)));
    Spin(place);
}

// The nearest floor to the right, as level as possible.
bool RollsAway::FindNext() {
    const Tilemap& map = *VUVManager::Instance()->Tilemap;
    // From row 4, column 2, it tries row 5 with columns 2, 3, 1, 4, 0, 5, -1, then rows 6 and 7.
    for (int row = here.Row + 1; row <= here.Row + 1 + WIDEST_GAP; ++row)
        for (int step = 0; step <= HIGHEST_STEP; ++step)
            for (const int column : {here.Column + step, here.Column - step}) {
                const Tile* tile = map.GetTile({row, column, here.Layer});
                if (!tile || tile->TileType != TileData::TileTypes::Floor) continue;
                next = {row, column, here.Layer};
                return true;
            }
    return false;
}

float RollsAway::Height(float x) const {
    const Vector3 from = here.GetPosition(), to = next.GetPosition();
    const float part = (x - from.x) / (to.x - from.x);
    const bool hops = from.y != to.y || next.Row > here.Row + 1;
    // A parabola that is 0 at both middles and highest halfway: 1 unit over a level gap, 1.5 with
    // a step of one unit.
    const float hop = hops ? (1 + 0.5f * std::abs(to.y - from.y)) * 4 * part * (1 - part) : 0;
    return Maths::Lerp(from.y, to.y, part) - Grid::TILE_OFFSET_Y + radius + hop;
}

// The thread lies on the ground, hangs down at steps and is tight over gaps.
void RollsAway::Spin(Vector3 place) {
    if (!thread) return;
    const Vector3 from = here.GetPosition(), to = next.GetPosition();
    // Floors side by side leave no gap; the minimum avoids dividing by zero and makes the thread
    // drop steeply.
    const float edge = from.x + Grid::TILE_WIDTH / 2.0f, gap = std::max(to.x - Grid::TILE_WIDTH / 2.0f - edge, 0.01f);
    place.y = Maths::Lerp(from.y, to.y, std::clamp((place.x - edge) / gap, 0.0f, 1.0f)) - Grid::TILE_OFFSET_Y + LYING;
    place.z = FRONT;
    if (thread->points.empty() || glm::distance(thread->points.back(), place) > STITCH) thread->points.push_back(place);
}

}  // namespace Game
