// What the player calls of the level's world until that is there; the real functions take their place by themselves.
#include "level/world/AutoMovePlanner.h"
#include "level/world/Checkpoint.h"
#include "scene/Object.h"

namespace Game {

[[gnu::weak]] Platform::Vector3 Checkpoint::RespawnPoint() const {
    return Owner().Transform.Position();
}
[[gnu::weak]] void Checkpoint::RestoreState() {}
[[gnu::weak]] bool AutoMovePlanner::PerformAction(Platform::Vector2) {
    return false;
}

}  // namespace Game
