/*
 * Builds a walk surface once, when it starts, from the box round its object, and takes part in
 * Navigation while it runs.
 */
#include "platform/navigation/NavigationArea.h"

#include "platform/navigation/Navigation.h"
#include "platform/navigation/WalkSurface.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(NavigationArea)

NavigationArea::NavigationArea() = default;
// Defined here because deleting the surface needs the whole WalkSurface type, which the header
// only declares.
NavigationArea::~NavigationArea() = default;

void NavigationArea::OnStart() {
    const Vector3 middle = Owner().Transform.Position() + Centre;
    surface = WalkSurface::Build({middle - Size * 0.5f, middle + Size * 0.5f, Radius, Height, StepHeight, SlopeLimit});
    // Agents that found no surface earlier get another try.
    Navigation::Get().AreasChanged();
}

void NavigationArea::OnRunningChanged() {
    if (Running())
        Navigation::Get().Add(*this);
    else
        Navigation::Get().Remove(*this);
}

}  // namespace Platform
