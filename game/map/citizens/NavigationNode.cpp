/*
 * Keeps the links between nodes two-sided: whatever is added, removed or replaced at one end is
 * mirrored at the other. OnCreated completes links that only one end lists.
 */
#include "game/map/citizens/NavigationNode.h"

#include <algorithm>

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(NavigationNode)

void NavigationNode::OnCreated() {
    for (const auto& neighbor : std::vector(neighbors))
        if (neighbor) AddNeighbor(*neighbor);
}

bool NavigationNode::Knows(const NavigationNode& node) const {
    return std::ranges::any_of(neighbors, [&](const auto& known) { return known == &node; });
}

void NavigationNode::AddNeighbor(NavigationNode& node) {
    if (!Knows(node)) neighbors.push_back(&node);
    if (!node.Knows(*this)) node.neighbors.push_back(this);
}

void NavigationNode::RemoveNeighbor(NavigationNode& node) {
    std::erase(neighbors, &node);
    std::erase(node.neighbors, this);
}

void NavigationNode::RemoveLastNeighbor() {
    if (neighbors.empty()) return;
    // An empty slot has no other end to clear, so it is just dropped.
    if (neighbors.back())
        RemoveNeighbor(*neighbors.back());
    else
        neighbors.pop_back();
}

void NavigationNode::SetNeighborAt(int index, NavigationNode& node) {
    if (Knows(node) || index < 0 || index >= static_cast<int>(neighbors.size())) return;
    // The slot already holds the node when AddNeighbor runs, so that call adds only the way back.
    const Platform::Ref<NavigationNode> replaced = std::exchange(neighbors[index], &node);
    if (replaced) std::erase(replaced->neighbors, this);
    AddNeighbor(node);
}

}  // namespace Game
