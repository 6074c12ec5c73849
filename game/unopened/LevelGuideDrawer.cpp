/*
 * Draws debug lines and boxes over a running scene, in a colour for each kind of thing. OnLate
 * first joins the navigation nodes, which needs no player, and then asks the VUVManager for one;
 * without it nothing more is drawn. The rest goes through ForAllNear, which picks the things close
 * to the player and hands them to a small lambda that calls DrawVolume, DrawBox or DrawLine.
 */
#include "game/unopened/LevelGuideDrawer.h"

#include "engine/framework/debug/DebugManager.h"
#include "game/level/dangers/DeathWaterSurface.h"
#include "game/level/fixtures/gifts/InteractiveFeedingByStanders.h"
#include "game/level/fixtures/ways/Zipline.h"
#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/sensors/DynamicSensor.h"
#include "game/level/telling/StoryNarrative.h"
#include "game/level/telling/TriggerNPCTalk.h"
#include "game/map/citizens/NavigationNode.h"
#include "platform/physics/BoxCollider.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

using namespace Platform;

namespace Game {
namespace {

constexpr float REACH = 14, WIDTH = 2;  // units to either side of the player, and pixels
constexpr Color RED = {1, 0, 0, 1}, WATER = {1, 0, 0, 0.75f}, YELLOW = {1, 0.92f, 0.016f, 1}, CYAN = {0, 1, 1, 1}, BLUE = {0, 0, 1, 1},
                PALE_BLUE = {0, 0, 1, 0.5f}, GREY = {0.5f, 0.5f, 0.5f, 1}, VIOLET = {136 / 255.0f, 92 / 255.0f, 247 / 255.0f, 0.25f};

void DrawLine(Vector3 from, Vector3 to, Color colour) {
    Engine::DebugManager::Get().AddLine3D(from, to, WIDTH, colour);
}

// The three low bits of a corner's number choose its side on x, y and z: corner 5 lies at +x, -y,
// +z.
void DrawBox(Vector3 centre, Vector3 size, Color colour) {
    const auto corner = [&](int number) {  // a bit for each axis
        return centre + size * Vector3(number & 1 ? 0.5f : -0.5f, number & 2 ? 0.5f : -0.5f, number & 4 ? 0.5f : -0.5f);
    };
    // An edge starts only where the axis bit is clear and ends where it is set, so the twelve
    // edges come once each. Corner 0 starts three of them, corner 7 none.
    for (int from = 0; from < 8; ++from)
        for (const int axis : {1, 2, 4})
            if (!(from & axis)) DrawLine(corner(from), corner(from | axis), colour);
}

// Its box, or as large as its object is scaled.
void DrawVolume(const Component& thing, Color colour) {
    const Transform& place = thing.Owner().Transform;
    const auto* box = thing.Owner().Get<BoxCollider>();
    // The collider's centre is local and goes through the transform, while its size is only
    // multiplied by the scale. The edges stay along the world's axes however the object is turned.
    DrawBox(box ? place.ToWorld(box->Centre) : place.Position(), place.Scale() * (box ? box->Size : Vector3(1)), colour);
}

template <class T, class Draw>
void ForAllNear(float x, Draw draw) {
    // Only x counts, not height or depth. With the player at 20, things between 6 and 34 are
    // drawn.
    for (const T* thing : Scenes::Get().FindAll<T>())
        if (std::abs(thing->Owner().Transform.Position().x - x) < REACH) draw(*thing);
}

}  // namespace

REGISTER_COMPONENT(LevelGuideDrawer)

void LevelGuideDrawer::OnLate() {
    for (const NavigationNode* node : Scenes::Get().FindAll<NavigationNode>())
        for (const auto& neighbor : node->neighbors)
            if (neighbor) DrawLine(node->Owner().Transform.Position(), neighbor->Owner().Transform.Position(), RED);

    const VUVManager* level = VUVManager::Instance();
    // This must come after the navigation lines, which are also wanted where no level is running.
    if (!level || !level->Player) return;
    const Vector3 player = level->Player->Owner().Transform.Position();
    // The box reaches from 0.01 to 1.43 above the player's position, so that position is taken to
    // be at the feet.
    DrawBox(player + Vector3(0, 0.72f, 0), {0.24f, 1.42f, 0.24f}, RED);

    ForAllNear<Tile>(player.x, [](const Tile& tile) { DrawBox(tile.Owner().Transform.Position(), Grid::TILE_SIZE, VIOLET); });
    ForAllNear<StaticSensor>(
        player.x, [](const StaticSensor& sensor) { DrawVolume(sensor, dynamic_cast<const DynamicSensor*>(&sensor) ? CYAN : YELLOW); });
    ForAllNear<StoryNarrative>(player.x, [](const StoryNarrative& narrator) { DrawVolume(narrator, BLUE); });
    ForAllNear<TriggerNPCTalk>(player.x, [](const TriggerNPCTalk& talk) { DrawVolume(talk, GREY); });
    ForAllNear<DeathWaterSurface>(player.x, [](const DeathWaterSurface& water) { DrawVolume(water, WATER); });
    // Nearness is judged by the pole that owns the link, so a rope is drawn whole even if its
    // other end is out of reach.
    ForAllNear<Zipline>(player.x, [](const Zipline& pole) {
        if (pole.TargetZipline) DrawLine(pole.ConnectionPoint, pole.TargetZipline->ConnectionPoint, RED);
    });
    ForAllNear<InteractiveFeedingByStanders>(player.x, [](const InteractiveFeedingByStanders& person) {
        if (person.targetDestination) DrawBox(person.targetDestination->Transform.Position(), Vector3(0.1f), PALE_BLUE);
    });
}

}  // namespace Game
