/*
 * Turns a jump into a vault while HandTarget lies ahead of the player. Unlike the base it doesn't
 * ask CanPerformAction, and without a HandTarget TryRun never gets as far as PerformAction.
 */
#include "game/level/actions/VaultTSA.h"

#include "game/level/player/PlayerController.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(VaultTSA)

void VaultTSA::OnStart() {
    TileSpecialAction::OnStart();
    TSAType = SpecialActions::Vault;
}

bool VaultTSA::CheckAvailability() const {
    return HandTarget && IsAhead(HandTarget->Transform.Position()) && IsButtonAvailable();
}

void VaultTSA::PerformAction(Platform::Object&) {
    Player->Vault(HandTarget);
}

}  // namespace Game
