#include "game/level/player/actions/PlayerActionJumpToFreehang.h"

#include "game/level/dangers/DeathWaterSurface.h"
#include "game/level/grid/AutoMovePlanner.h"
#include "platform/animation/Animator.h"
#include "platform/physics/Collider.h"
#include "platform/physics/Physics.h"
#include "platform/scene/ProjectSettings.h"

using namespace Platform;

namespace Game {

void PlayerActionJumpToFreehang::Start(const PlayerActionArgs& args) {
    if (!IsGroundBelow()) {
        Stop();
        return Player.AutoMovePlanner->Clear();
    }
    Animator().Set(Parameters::JumpBig, true);
    PlayerActionFreehangClimb::Start(args);
}

bool PlayerActionJumpToFreehang::IsGroundBelow() const {
    const std::uint32_t layers = ProjectSettings::Get().LayerMask({"TileColliders", "Default"});
    const Vector3 front = Player.Owner().Transform.Position() + Vector3(0.25f * Player.DirectionX(), 1, 0);
    const RayHit hit = Physics::Get().Raycast(front, {0, -1, 0}, Physics::ENDLESS, layers);
    return hit && !hit.Collider->Owner().Get<DeathWaterSurface>();
}

void PlayerActionJumpToFreehang::Stop() {
    Animator().Set(Parameters::JumpBig, false);
    PlayerActionFreehangClimb::Stop();
}

}  // namespace Game
