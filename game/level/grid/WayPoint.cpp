/*
 * Finds the way point's tile and marker as it is created, then lets the marker flicker on each
 * frame while it is the next target. The collider is looked up at first demand and kept.
 */
#include "game/level/grid/WayPoint.h"

#include "game/level/grid/Tile.h"
#include "platform/core/Log.h"
#include "platform/physics/SphereCollider.h"
#include "platform/render/MeshRenderer.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(WayPoint)

void WayPoint::OnCreated() {
    // The tile is two levels up: own object, container, tile.
    const Object* container = Owner().Parent();
    if (container && container->Parent()) ParentTile = container->Parent()->Get<Tile>();
    marker = Owner().GetBelow<MeshRenderer>();
    if (marker) originalColor = marker->color;
}

void WayPoint::SetIsNextTarget(bool value) {
    isNextTarget = value;
    if (!value && marker) marker->color = originalColor;
}

SphereCollider* WayPoint::TriggerCollider() {
    if (!triggerCollider) triggerCollider = Owner().GetBelow<SphereCollider>();
    if (!triggerCollider) Log::Warning("There is a waypoint have no trigger in!");
    return triggerCollider.Get();
}

void WayPoint::OnFrame() {
    if (!isNextTarget || !marker) return;
    timer += Time::Delta() / FLICK_DURATION;
    // PingPong rises over timer 0 to 1 and falls until 2, so one flicker lasts 0.6 seconds.
    if (timer > 2)
        timer = 0;
    else
        marker->color = Maths::Lerp(originalColor, Color(), Maths::PingPong(timer, 1));
}

}  // namespace Game
