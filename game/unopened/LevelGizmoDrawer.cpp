/*
 * Draws the outline of a level and a grid inside it with debug lines, whenever OnLate runs. Two
 * lambdas, one for uprights and one for level lines, measure from the same lower left corner, so
 * grid and frame share one origin.
 */
#include "game/unopened/LevelGizmoDrawer.h"

#include "engine/framework/debug/DebugManager.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::Dezod {

using Platform::Vector3;

REGISTER_COMPONENT(LevelGizmoDrawer)

void LevelGizmoDrawer::OnLate() {
    constexpr Platform::Color BLUE = {0.3f, 0.5f, 1, 1}, PALE = {0.3f, 0.5f, 1, 0.4f};
    constexpr float FRAME = 6, GRID = 2;  // pixels
    const Platform::Object& anchor = Owner().Parent() ? *Owner().Parent() : Owner();
    // The room runs from 8 units left of the anchor to the anchor itself, and from 5 below it to 5
    // above.
    const Vector3 corner = anchor.Transform.Position() - Vector3(LEVEL_WIDTH, LEVEL_HEIGHT / 2, 0);
    const auto upright = [&](float x, bool frame) {
        const Vector3 foot = corner + Vector3(x, 0, 0);
        Engine::DebugManager::Get().AddLine3D(foot, foot + Vector3(0, LEVEL_HEIGHT, 0), frame ? FRAME : GRID, frame ? BLUE : PALE);
    };
    const auto level = [&](float y, bool frame) {
        const Vector3 left = corner + Vector3(0, y, 0);
        Engine::DebugManager::Get().AddLine3D(left, left + Vector3(LEVEL_WIDTH, 0, 0), frame ? FRAME : GRID, frame ? BLUE : PALE);
    };
    const auto fits = [](float cell) { return cell > 0.01f && cell < 0.5f; };
    if (fits(cellWidth) && fits(cellHeight)) {
        // A cell of 0.25 gives uprights at 2, 4 and 6. Stopping at 0.999 keeps a sum rounded to
        // just under 1 from drawing over the frame.
        for (float part = cellWidth; part < 0.999f; part += cellWidth) upright(LEVEL_WIDTH * part, false);
        for (float part = cellHeight; part < 0.999f; part += cellHeight) level(LEVEL_HEIGHT * part, false);
    }
    for (const float side : {0.0f, LEVEL_WIDTH}) upright(side, true);
    for (const float side : {0.0f, LEVEL_HEIGHT}) level(side, true);
}

}  // namespace Game::Dezod
