/*
 * Drives the walking of all agents in three passes: each tells its surface what is new, the crowds
 * move, and each takes over its result. Areas and agents are kept as plain pointers, so they must
 * be removed before they are destroyed.
 */
#include "platform/navigation/Navigation.h"

#include "platform/navigation/NavigationAgent.h"
#include "platform/navigation/NavigationArea.h"
#include "platform/navigation/WalkSurface.h"
#include "platform/scene/Loop.h"

namespace Platform {
namespace {

constexpr float LONGEST_STRIDE = 0.05f;  // seconds; a longer frame is walked in parts
const Vector3 REACH = {0.5f, 1, 0.5f};   // an agent further than this from a surface does not stand on it

}  // namespace

Navigation::Navigation() {
    Loop::Get().At(Phase::Motion, [this] { Update(Time::Delta()); });
}

void Navigation::Update(float seconds) {
    if (seconds <= 0 || agents.empty()) return;
    for (NavigationAgent* agent : agents) agent->Prepare();
    // A frame of 0.12 seconds is walked as 0.05, 0.05 and 0.02. An area without a surface gets no
    // time.
    for (const NavigationArea* area : areas)
        for (float rest = area->surface ? seconds : 0; rest > 0; rest -= LONGEST_STRIDE)
            area->surface->Crowd.update(std::min(rest, LONGEST_STRIDE), nullptr);
    for (NavigationAgent* agent : agents) agent->Walk(seconds);
}

WalkSurface* Navigation::SurfaceAt(Vector3 position) const {
    // Where areas overlap, the one added first wins.
    for (const NavigationArea* area : areas)
        if (area->surface && area->surface->NearestTo(position, REACH).Polygon) return area->surface.get();
    return nullptr;
}

void Navigation::AreasChanged() {
    // The next Prepare then takes the agent for moved and joins it anew. This relies on Version()
    // not being 0.
    for (NavigationAgent* agent : agents) agent->knownPose = 0;
}

void Navigation::Remove(NavigationArea& area) {
    // Agents point into the surface that the area owns, so they let go of it first.
    for (NavigationAgent* agent : agents)
        if (agent->surface && agent->surface == area.surface.get()) agent->Leave();
    std::erase(areas, &area);
    AreasChanged();
}

void Navigation::Remove(NavigationAgent& agent) {
    agent.Leave();
    agent.knownPose = 0;
    std::erase(agents, &agent);
}

}  // namespace Platform
