#pragma once

#include "engine/framework/utils/OneTimeEventID.h"
#include "game/level/actions/TileSpecialAction.h"
#include "game/ui/OnboardingCanvas.h"

namespace Game {

class GameManager;
class PlayerInventoryCanvasController;

// Explains something to a player who steps on its tile for the first time, in whatever level. Until the hint is closed the player stands
// still. A level that runs without the game explains nothing.
class OneTimeEventTileSpecialAction : public TileSpecialAction {
public:
    Engine::OneTimeEventID eventID = Engine::OneTimeEventID::None;
    OnboardingTypes onboardingType = OnboardingTypes::none;

    bool HasOneTimeEventHappened() const;
    void RecordOneTimeEvent();

    bool TryRun() override { return false; }  // neither a jump nor a tap does it
    void Reset() override {}
    void OnStart() override;
    void OnFrame() override;

    COMPONENT(OneTimeEventTileSpecialAction, TileSpecialAction, eventID, onboardingType)

protected:
    void Finish();                                           // seen: never again
    static PlayerInventoryCanvasController* InventoryBar();  // none outside of a story

    Platform::Ref<Game::GameManager> gameManager;

private:
    bool oneTimeEventInProgress = false;
};

}  // namespace Game
