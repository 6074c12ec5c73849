#pragma once

#include "platform/scene/ComponentType.h"

namespace Game::Dezod {

// For those who draw levels of the House of Lights: the room that a level has, and a grid in it. Its parent is the level.
class LevelGizmoDrawer : public Platform::Component {
public:
    static constexpr float LEVEL_WIDTH = 8, LEVEL_HEIGHT = 10;  // to the left of the level's origin, and half of it above

    float cellWidth = 0.1f, cellHeight = 0.1f;  // of the whole; no grid unless both lie between 0.01 and 0.5

    void OnLate() override;
    COMPONENT(LevelGizmoDrawer, Platform::Component, cellWidth, cellHeight)
};

}  // namespace Game::Dezod
