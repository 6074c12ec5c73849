#include "game/level/actions/TentJumpTSA.h"

#include "game/level/grid/Tile.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(TentJumpTSA)

static constexpr float ROOM_ABOVE = 0.8f;  // units between the feet and the floor where one lands

void TentJumpTSA::OnStart() {
    TileSpecialAction::OnStart();
    TSAType = SpecialActions::TentJump;
    if (Tent && TargetTile) CreateContextSensitiveButton(Tent->Owner(), "TentBubble");
}

// A run towards the tent goes on into the bounce.
bool TentJumpTSA::CheckAvailability() const {
    if (!Tent || RunsAwayFrom(Tent->Locator()) || !IsButtonAvailable()) return false;
    if (Player->Doing(PlayerController::PlayerActions::Turn)) return false;  // nobody can jump then, but soon
    Player->SpeedX = Player->NormalisedSpeed > RUNNING && IsAhead(Tent->Locator()) ? 2.0f : 0.0f;
    return true;
}

void TentJumpTSA::PerformAction(Object&) {
    Game::Tile* target = Tent && TargetTile ? TileAt(*TargetTile) : nullptr;
    if (!target) return;
    Tent->TargetTile = target;
    const float rise = target->Owner().Transform.Position().y - 1 - Tent->Locator().y;
    Tent->BounceHeight = std::max(BounceHeight, rise + ROOM_ABOVE);
    Tent->FinishDirection = FinishDirection;
    Player->TentJump(Tent);
}

}  // namespace Game
