#pragma once

#include <optional>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {

class WalkSurface;

// Walks its object to where it is sent, round walls and other agents, on the surface of a NavigationArea. Without a surface it stands
// still. It is neither a body nor a mover: no trigger notices it.
class NavigationAgent : public Component {
public:
    float Speed = 1.5f;  // units per second
    float Radius = 0.3f;
    bool TurnsObject = true;  // so that it faces its way

    // Goes as near to this point as the surface leads.
    void GoTo(Vector3 position);
    void Stop();
    // From the frame after it was sent until it has arrived.
    bool HasPath() const;
    Vector3 Velocity() const;         // of the last frame
    Vector3 DesiredVelocity() const;  // what its path alone asks for

    void OnRunningChanged() override;
    COMPONENT(NavigationAgent, Component, Speed, Radius, TurnsObject, Stop)

private:
    friend class Navigation;

    void Prepare();  // tells the surface what has changed
    void Walk(float seconds);
    void Join();
    void Leave();

    std::optional<Vector3> goal;
    bool sent = false;  // the surface knows the goal
    WalkSurface* surface = nullptr;
    int place = -1;  // among those who walk there
    std::uint32_t knownPose = 0;
};

}  // namespace Platform
