#include "game/level/actions/ZiplineSwingTSA.h"

#include "game/level/grid/Tile.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(ZiplineSwingTSA)

void ZiplineSwingTSA::OnStart() {
    TileSpecialAction::OnStart();
    TSAType = SpecialActions::ZiplineSwing;
    if (Zipline && TargetTile) CreateContextSensitiveButton(Zipline->Owner(), "ZiplineBubble");
}

bool ZiplineSwingTSA::CheckAvailability() const {
    if (!Zipline || RunsAwayFrom(Zipline->GripPoint->Transform.Position()) || !IsButtonAvailable()) return false;
    if (Player->NormalisedSpeed > RUNNING && !IsAhead(Zipline->GripPoint->Transform.Position())) Player->SpeedX = 0;
    return true;
}

void ZiplineSwingTSA::PerformAction(Object&) {
    if (!Zipline || !Zipline->TargetZipline || !LandingTile()) return;
    Zipline->ZiplineSwingTSA = this;
    Player->ZiplineSwing(Zipline);
}

}  // namespace Game
