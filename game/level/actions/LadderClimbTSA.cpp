#include "game/level/actions/LadderClimbTSA.h"

#include "game/level/grid/Tile.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(LadderClimbTSA)

void LadderClimbTSA::OnStart() {
    TileSpecialAction::OnStart();
    TSAType = SpecialActions::LadderClimb;
    if (TargetLadder && TargetTile) CreateContextSensitiveButton(TargetLadder->Owner(), "LadderBubble");
}

// Whoever runs away from it jumps as ever; all others stop.
bool LadderClimbTSA::CheckAvailability() const {
    if (!TargetLadder || RunsAwayFrom(TargetLadder->LadderPositionA()) || !IsButtonAvailable()) return false;
    Player->SpeedX = 0;
    return true;
}

void LadderClimbTSA::PerformAction(Object&) {
    const Game::Tile* target = TargetTile ? TileAt(*TargetTile) : nullptr;
    const auto stand = target ? target->GetWayPointsByType(WayPoint::WayPointTypes::Stand) : std::vector<WayPoint*>();
    if (stand.empty()) return;
    TargetLadder->FromPosition = Tile->Owner().Transform.Position();
    TargetLadder->ToPosition = stand.front()->Owner().Transform.Position();
    Player->ClimbLadder(TargetLadder);
}

}  // namespace Game
