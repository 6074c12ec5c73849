#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/home/talents/TalentsRoom.h"

namespace Game {

// The board of talents: a first tap brings the camera to it, the next one chooses a talent. Activated with the TalentsRoomBridge.
class AttributeSelectionController : public Engine::AbstractController {
public:
    AttributeSelectionController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> OnZoomToAttributesBoard, OnZoomOutOfAttributesBoard;
    Platform::Event<AttributeType> OnAttributeSelected;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void ProcessInput(Engine::InputState& input) override;

    void EnableInput(bool enabled) { isInputEnabled = isJustEnabled = enabled; }
    void ShowAttributesBoard();
    void ZoomOut() { OnZoomOutOfAttributesBoard.Raise(); }
    void DisableBoard() { isBoardActive = false; }                                           // the camera leaves it
    void SetAttributeSelection(bool available) { attributeSelectionAvailable = available; }  // else the board can only be looked at

    bool IsAttributeSelected() const { return bool(attributeSelected); }
    AttributeType SelectedAttributeType() const { return attributeSelected->AttributeType; }
    bool GetSelectedAttributeFullyUpdated() const;
    void PurchaseAttribute();  // a point for the talent that was chosen, which then isn't any more
    void ResetPoints();

private:
    void RefreshAttributes();
    void UpdateAttribute(AttributeObject& attribute);

    AttributePointData& attributePointData;
    Platform::Ref<TalentsRoomBridge> talentsRoomBridge;
    Platform::Ref<AttributeObject> attributeSelected;
    bool isInputEnabled = false, isBoardActive = false, attributeSelectionAvailable = true;
    bool isJustEnabled = false;  // a quick tap on a button that uncovers the board must not go on to the board
};

}  // namespace Game
