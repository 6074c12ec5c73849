/*
 * Declares the screen that owns the flow between tools, board and popups. Its three child
 * controllers report by events, and the room's state is the single place that records which step
 * is current.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "game/home/RoomElements.h"
#include "game/home/talents/AttributeSelectionController.h"
#include "game/home/talents/TalentInformationCanvasController.h"
#include "game/home/talents/TalentSelectionController.h"

namespace Game {

// The talents room while the player is in it. The room's state says what can be touched.
class TalentsRoomCanvasController : public Engine::Screen<TalentsRoomCanvasElements> {
public:
    TalentsRoomCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void ProcessInput(Engine::InputState& input) override;

private:
    void SetupUI() override;
    void ActivateUI() override;
    // Listens to the room's state changes, and is called once by hand during setup.
    void SetInputStates(TalentsRoomState state);
    void ExitCurrentRoomState();

    // The tools
    void SetUpEnhancements();
    void SelectedTalentObject(TalentObject& talent);
    void FinishTalentSelection(TalentObject& talent);

    // The board
    bool IsAtBoard() const;
    // Takes one of the three popup canvases, or null to close them; it works only at the board.
    void ShowPopup(const Platform::Object* popup);
    void RefreshPointsText();
    void ShowAttributeInfo(AttributeType type);
    void PurchaseAttribute();
    void ResetPoints();

    // The same profile data that the board's controller changes, so the unspent points read here
    // are current after a purchase or reset.
    AttributePointData& attributePointData;
    // Found in the scene by SetupUI, as is the bridge.
    Platform::Ref<TalentsRoom> room;
    Platform::Ref<TalentsRoomBridge> talentsRoomBridge;
    // Created through CreateController in the constructor and held by reference, so they can't be
    // exchanged later.
    TalentInformationCanvasController& talentInformationController;
    TalentSelectionController& talentSelectController;
    AttributeSelectionController& attributeSelectController;
};

}  // namespace Game
