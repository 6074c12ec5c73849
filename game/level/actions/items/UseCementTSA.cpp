/*
 * Applies cement as soon as the item check is activated, then uses the item up.
 */
#include "game/level/actions/items/UseCementTSA.h"

#include "game/level/fixtures/platforms/CementApplier.h"
#include "game/level/player/PlayerController.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game {

REGISTER_COMPONENT(UseCementTSA)

void UseCementTSA::OnCreated() {
    auto* found = Platform::Scenes::Get().FindFirst<CementApplier>();
    // The first of these actions adds the applier to its own object, and later ones find and share
    // it.
    applier = found ? found : &Owner().Add<CementApplier>();
}

void UseCementTSA::OnFrame() {
    // Applied through any action, it ends this one too.
    if (applier->Applied) {
        Show(States::PlayerOffTile);
        return StopThinking();
    }
    InventoryItemCheckTSA::OnFrame();
    if (!IsActivated()) return;
    applier->Apply();
    Player->UseCurrentlyActiveItem();
}

}  // namespace Game
