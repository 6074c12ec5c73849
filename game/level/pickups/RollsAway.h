#pragma once

#include "game/level/grid/Grid.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class LineRenderer;
}

namespace Game {

// A ball of wool that nobody can catch at first: it rolls on along the floors as soon as the player is near, hops over steps and gaps, and
// leaves its thread behind. At the end of its way it lies still.
class RollsAway : public Platform::Component {
public:
    float end = 100;     // how far to the right it gets
    float lead = 4.5f;   // units to the player
    float speed = 6.5f;  // units a second
    float radius = 0.34f;
    Platform::Ref<Platform::LineRenderer> thread;

    void OnFrame() override;

    COMPONENT(RollsAway, Platform::Component, end, lead, speed, radius, thread)

private:
    bool FindNext();
    float Height(float x) const;
    void Spin(Platform::Vector3 place);

    bool rolls = false;
    Grid here, next;  // floors: it is between their middles
    float turn = 0;   // radians
};

}  // namespace Game
