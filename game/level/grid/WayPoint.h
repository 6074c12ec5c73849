#pragma once

#include <boost/describe/enum.hpp>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class MeshRenderer;
class SphereCollider;
}  // namespace Platform

namespace Game {

class Tile;

// A point of a tile that the player's moves lead to. It hangs below a child of the tile, and has a trigger and a marker below itself; the
// marker flickers while a move leads there.
class WayPoint : public Platform::Component {
public:
    enum class WayPointTypes { Stand = 0, GrabLeft = 1, GrabRight = 2, EdgeLeft = 3, EdgeRight = 4 };
    BOOST_DESCRIBE_NESTED_ENUM(WayPointTypes, Stand, GrabLeft, GrabRight, EdgeLeft, EdgeRight)

    static constexpr float FLICK_DURATION = 0.3f;  // seconds from the marker's own colour to white

    WayPointTypes WayPointType = WayPointTypes::Stand;
    float Radius = 0;  // for whoever draws levels
    Platform::Ref<Tile> ParentTile;

    bool IsNextTarget() const { return isNextTarget; }
    void SetIsNextTarget(bool value);
    // None, with a warning, when it has no trigger.
    Platform::SphereCollider* TriggerCollider();

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(WayPoint, Platform::Component, WayPointType, Radius)

private:
    bool isNextTarget = false;
    float timer = 0;
    Platform::Ref<Platform::SphereCollider> triggerCollider;
    Platform::Ref<Platform::MeshRenderer> marker;
    Platform::Color originalColor;
};

}  // namespace Game
