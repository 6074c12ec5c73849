#pragma once

#include <vector>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class Animator;
}

namespace Game {

// Life for somebody on a map: walks to and fro along its places, with pauses. Without places it stands, and looks round now and then.
class OlvaneMapCharacterMovement : public Platform::Component {
public:
    std::vector<Platform::Ref<Platform::Object>> movementWaypoints;  // none, or at least two; it begins at the first

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(OlvaneMapCharacterMovement, Component, movementWaypoints)

private:
    void SetNextWaypoint();
    void UpdateWaypointMovement(float dt);
    void SetRotationVariables();
    void UpdateRandomTurning(float dt);
    bool IsPausing(float dt);

    Platform::Ref<Platform::Animator> anim;
    int currentWaypoint = 0;
    bool ascendingWaypoints = true;
    float startMoveTimer = 0, startMoveTime = 0;  // seconds of the present pause: over, and in all
    float waypointMovingTime = 0;                 // 0 to 1, from one place to the next
    float rotationAmount = 0;                     // degrees
    float rotationTime = 0;                       // 0 to 1 through a turn
    Platform::Quaternion startingRotation = {1, 0, 0, 0};
};

}  // namespace Game
