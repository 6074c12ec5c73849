#include "game/level/actions/ZiplineSwingTSA.h"

#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerActionArgs.h"
#include "game/level/player/PlayerAnimationDefines.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(ZiplineSwingTSA)

void ZiplineSwingTSA::OnStart() {
    TileSpecialAction::OnStart();
    TSAType = SpecialActions::ZiplineSwing;
    if (Zipline && TargetTile) CreateContextSensitiveButton(Zipline->Owner(), "ZiplineBubble");
}

// Who runs crosses the rope's cell in less than half a second, and a jump from the cell before ends in the gap: both take hold of it, too.
void ZiplineSwingTSA::OnFrame() {
    TileSpecialAction::OnFrame();
    if (!Tile || !Zipline || !Zipline->TargetZipline) return;
    if (!(IsPlayerAside(1) || IsPlayerAside(-1)) || !LandingTile()) return;  // in this order: the tile is searched for in the whole level
    const int way = Zipline->TargetZipline->Owner().Transform.Position().x > Owner().Transform.Position().x ? 1 : -1;
    Game::Tile* floor = Player->CurrentFloorTile.Get();
    if (floor && !floor->SpecialAction && IsPlayerAside(-way)) floor->SpecialAction = this;
    if (!floor && IsPlayerAside(way) && IsPlayerOnFeet() && CheckAvailability()) {
        Zipline->ZiplineSwingTSA = this;
        Player->ForceOverrideAction(PlayerController::PlayerActions::Zipline, PlayerActionZiplineArgs{Zipline});
    }
}

bool ZiplineSwingTSA::IsPlayerAside(int cells) const {
    return Player->CurrentGrid == Grid(Tile->Grid.Row + cells, Tile->Grid.Column, Tile->Grid.Layer);
}
bool ZiplineSwingTSA::IsPlayerOnFeet() const {
    return !Player->IsFloating && Player->AnimatorController->TestAtAnim(PlayerAnimationDefines::Nodes::Locomotion);
}

bool ZiplineSwingTSA::CheckAvailability() const {
    constexpr float JUMPED_OVER = 1.2f;  // units before the cell, from where a running jump leads beyond it
    if (!Zipline || !Zipline->TargetZipline || !IsButtonAvailable()) return false;
    if (RunsAwayFrom(Zipline->TargetZipline->Owner().Transform.Position())) return false;
    const float toCell = std::abs(Owner().Transform.Position().x - Player->Owner().Transform.Position().x) - Grid::TILE_WIDTH / 2.0f;
    if (toCell > 0 && (toCell > JUMPED_OVER || Player->NormalisedSpeed <= RUNNING)) return false;
    if (Player->NormalisedSpeed > RUNNING && !IsAhead(Zipline->GripPoint->Transform.Position())) Player->SpeedX = 0;
    return true;
}

void ZiplineSwingTSA::PerformAction(Object&) {
    if (!Zipline || !Zipline->TargetZipline || !LandingTile()) return;
    Zipline->ZiplineSwingTSA = this;
    Player->ZiplineSwing(Zipline);
}

}  // namespace Game
