#pragma once

#include <boost/describe/enum.hpp>
#include <vector>

#include "platform/scene/ComponentType.h"

namespace Game {

// What happens to a citizen who gets there: walks on, stays for a while among others, is indoors for a while, leaves the district.
enum class NodeType { Regular, CongregationPoint, Building, SpawnPoint };
BOOST_DESCRIBE_ENUM(NodeType, Regular, CongregationPoint, Building, SpawnPoint)

// A place on the ways of a district. A way that one of its ends names leads back, too. A place to gather has a box collider: its room.
class NavigationNode : public Platform::Component {
public:
    Game::NodeType nodeType = NodeType::Regular;
    std::vector<Platform::Ref<NavigationNode>> neighbors;

    // Of a place to gather, in seconds: a visit, and each pause between two strolls.
    float congregationZoneMinTime = 20, congregationZoneMaxTime = 60;
    float congregationZoneMinPauseTime = 3, congregationZoneMaxPauseTime = 9;
    float congregationMoveSpeedModifier = 1;  // of the steps, not of the way that they make

    void AddNeighbor(NavigationNode& node);
    void RemoveNeighbor(NavigationNode& node);
    void RemoveLastNeighbor();
    void SetNeighborAt(int index, NavigationNode& node);  // in place of the one that is there

    void OnCreated() override;

    COMPONENT(NavigationNode, Component, nodeType, neighbors, congregationZoneMinTime, congregationZoneMaxTime,
              congregationZoneMinPauseTime, congregationZoneMaxPauseTime, congregationMoveSpeedModifier)

private:
    bool Knows(const NavigationNode& node) const;
};

}  // namespace Game
