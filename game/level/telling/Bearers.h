#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/BoundEvent.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// People who carry something together, on the object that holds them all. They go on with the player, but never climb or jump: where the
// floor ends or a door is closed, they wait until somebody has changed that.
class Bearers : public Platform::Component {
public:
    float speed = 3.6f;            // units a second
    float behind = 3.4f;           // units, to the player
    float front = 2.2f;            // units from their middle to the first one's toes
    float goal = 0;                // the place (x) that they want to reach
    Platform::BoundEvent arrived;  // there, and the player near them

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(Bearers, Platform::Component, speed, behind, front, goal, arrived)

private:
    bool HasWay(Platform::Vector3 place) const;
    void Show(float velocity);

    bool isThere = false;
    float shown = -1;  // units a second
};

}  // namespace Game
