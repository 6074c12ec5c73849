#pragma once

#include "engine/framework/game/Screen.h"
#include "game/home/RoomElements.h"
#include "game/home/trophies/TrophyDisplayController.h"
#include "game/home/trophies/TrophyInformationCanvasController.h"
#include "game/home/trophies/TrophySelectionController.h"

namespace Game {

// The trophy room while the player is in it: shelves that turn, trophies that come near to be looked at, and the way out.
class TrophyRoomCanvasController : public Engine::Screen<TrophyRoomCanvasElements> {
public:
    TrophyRoomCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void SetupUI() override;
    void ActivateUI() override;
    void AllowInput() { SetInput(true); }
    void DisableInput() { SetInput(false); }
    void SetInput(bool allowed);
    void SelectedTrophyObject(TrophyObject& trophy);
    void FinishTrophySelection(TrophyObject& trophy);

    Platform::Ref<TrophyRoom> room;
    Platform::Ref<TrophyRoomBridge> trophyRoomBridge;
    TrophyInformationCanvasController& trophyInformationController;
    TrophySelectionController& trophySelectController;
    TrophyDisplayController& trophyDisplayController;
};

}  // namespace Game
