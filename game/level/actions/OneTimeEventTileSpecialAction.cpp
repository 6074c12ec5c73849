#include "game/level/actions/OneTimeEventTileSpecialAction.h"

#include "engine/framework/utils/OneTimeEventManager.h"
#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/screens/VuvHudController.h"
#include "game/level/telling/NarrativeManager.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game {

REGISTER_COMPONENT(OneTimeEventTileSpecialAction)

void OneTimeEventTileSpecialAction::OnStart() {
    TileSpecialAction::OnStart();
    if (Tile && Tile->SpecialAction == this) Tile->SpecialAction = nullptr;  // a jump is for what else is there
    gameManager = Platform::Scenes::Get().FindFirst<GameManager>();
}

bool OneTimeEventTileSpecialAction::HasOneTimeEventHappened() const {
    if (!gameManager) throw std::logic_error("One time event manager has not been found. Are you calling this check too early?");
    return gameManager->OneTimeEventManager->HasEventBeenRecorded(eventID);
}

void OneTimeEventTileSpecialAction::RecordOneTimeEvent() {
    gameManager->OneTimeEventManager->RecordEvent(eventID);
}

void OneTimeEventTileSpecialAction::OnFrame() {
    if (!gameManager || oneTimeEventInProgress || !Player->ControlsEnabled() || !(Player->CurrentGrid == Tile->Grid)) return;
    if (HasOneTimeEventHappened()) return;
    oneTimeEventInProgress = true;
    VUVManager::Instance()->NarrativeManager->SetVisible(false);  // one thing at a time
    PerformAction(Owner());
    Player->DisableControls();
}

void OneTimeEventTileSpecialAction::Finish() {
    RecordOneTimeEvent();
    oneTimeEventInProgress = false;
    VUVManager::Instance()->NarrativeManager->SetVisible(true);
    Player->EnableControls();
}

PlayerInventoryCanvasController* OneTimeEventTileSpecialAction::InventoryBar() {
    const auto* state = dynamic_cast<PlayModuleState*>(GameManager::Current().CurrentGameState.Get());
    return state ? state->PlayHudController()->PlayerInventoryController() : nullptr;
}

}  // namespace Game
