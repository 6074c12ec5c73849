#pragma once

#include <vector>

#include "platform/core/Maths.h"
#include "platform/core/Single.h"

namespace Platform {

class NavigationAgent;
class NavigationArea;
class WalkSurface;

// Moves all agents once a frame. See NavigationArea and NavigationAgent, which take part in it.
class Navigation : public Single<Navigation> {
public:
    Navigation();

    // --- For the components of this folder ---
    void Add(NavigationArea& area) { areas.push_back(&area); }
    void Remove(NavigationArea& area);
    void AreasChanged();  // agents look for their surface again
    void Add(NavigationAgent& agent) { agents.push_back(&agent); }
    void Remove(NavigationAgent& agent);
    WalkSurface* SurfaceAt(Vector3 position) const;  // none when there is nothing to walk on near that place

private:
    void Update(float seconds);

    std::vector<NavigationArea*> areas;
    std::vector<NavigationAgent*> agents;
};

}  // namespace Platform
