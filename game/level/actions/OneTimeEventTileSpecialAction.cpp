#include "game/level/actions/OneTimeEventTileSpecialAction.h"

#include "engine/framework/utils/OneTimeEventManager.h"
#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/level/screens/VuvHudController.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game {

REGISTER_COMPONENT(OneTimeEventTileSpecialAction)

void OneTimeEventTileSpecialAction::OnStart() {
    TileSpecialAction::OnStart();
    gameManager = Platform::Scenes::Get().FindFirst<GameManager>();
}

bool OneTimeEventTileSpecialAction::HasOneTimeEventHappened() const {
    return gameManager->OneTimeEventManager->HasEventBeenRecorded(eventID);
}

void OneTimeEventTileSpecialAction::OnFrame() {
    if (!gameManager || oneTimeEventInProgress || !Player->ControlsEnabled() || !(Player->CurrentGrid == Tile->Grid)) return;
    if (HasOneTimeEventHappened()) return;
    oneTimeEventInProgress = true;
    PerformAction(Owner());
    Player->DisableControls();
}

void OneTimeEventTileSpecialAction::Finish() {
    gameManager->OneTimeEventManager->RecordEvent(eventID);
    oneTimeEventInProgress = false;
    Player->EnableControls();
}

PlayerInventoryCanvasController* OneTimeEventTileSpecialAction::InventoryBar() {
    const auto* state = dynamic_cast<PlayModuleState*>(GameManager::Current().CurrentGameState.Get());
    return state ? state->PlayHudController()->PlayerInventoryController() : nullptr;
}

}  // namespace Game
