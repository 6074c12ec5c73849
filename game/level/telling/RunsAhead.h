#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Game {

class NPCController;

// Somebody who races the player to the right, and leaps over whatever comes: gaps, steps up and down. Never gets far ahead: there it stops
// and waves.
class RunsAhead : public Platform::Component {
public:
    float goal = 100;      // the place (x) where the race ends
    float fastest = 5.4f;  // units a second: a little more than the player
    float lead = 6;        // units ahead of the player, at most

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(RunsAhead, Platform::Component, goal, fastest, lead)

private:
    bool FindLanding(Platform::Vector3 from);
    void Leap(float units);
    void Show(float newSpeed);

    Platform::Ref<NPCController> npc;
    Platform::Vector3 takeoff = {0, 0, 0}, landing = {0, 0, 0};
    float leapt = 1;  // part of the present leap
    float speed = 0;
    bool hasWaved = false;
};

}  // namespace Game
