/*
 * Takes a new touch on the board either as a call for the camera or as the choice of an attribute,
 * and changes the points kept in the profile. Activation stores the bridge, whose attribute
 * objects are redrawn after each purchase or reset. The choice stays in attributeSelected from the
 * event until PurchaseAttribute, and the questions about the selected attribute may be asked only
 * while it is set.
 */
#include "game/home/talents/AttributeSelectionController.h"

#include "game/data/profile/VornProfile.h"
#include "game/home/TouchedObject.h"
#include "game/manager/GameManager.h"
#include "platform/scene/ProjectSettings.h"

namespace Game {

AttributeSelectionController::AttributeSelectionController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractController(gameManager, parent), attributePointData(AsGameManager(gameManager).Profile().AttributeData) {}

std::shared_ptr<Engine::TaskChain> AttributeSelectionController::GetActivationTasks(Engine::Data activationData) {
    talentsRoomBridge = &activationData.As<TalentsRoomBridge>();
    RefreshAttributes();
    return AbstractController::GetActivationTasks(std::move(activationData));
}

void AttributeSelectionController::RefreshAttributes() {
    for (const auto& attribute : talentsRoomBridge->attributeObjects) UpdateAttribute(*attribute);
}

void AttributeSelectionController::UpdateAttribute(AttributeObject& attribute) {
    attribute.SetTicks(attributePointData.GetCurrentAttributePoints(attribute.AttributeType));
}

void AttributeSelectionController::ProcessInput(Engine::InputState& input) {
    // The flag is cleared even while input is off. The first call after EnableInput(true) ends
    // here, before the base class gets the input.
    if (std::exchange(isJustEnabled, false) || !isInputEnabled) return;
    AbstractController::ProcessInput(input);
    const auto began = std::ranges::find(input.GameTouches, Engine::GameTouchState::Began, &Engine::GameTouch::TouchState);
    if (began == input.GameTouches.end()) return;
    const auto board = Platform::ProjectSettings::Get().LayerMask({"TalentRoomAttributes"});
    const auto* touched = TouchedObject(*Platform::Camera::Main(), (*began)->TouchPosition, board);
    if (!touched) return;
    // The touch that activates the board ends here, so it can't choose an attribute as well.
    if (!isBoardActive) return ShowAttributesBoard();
    auto* attribute = attributeSelectionAvailable ? touched->Get<AttributeObject>() : nullptr;
    if (!attribute) return;
    attributeSelected = attribute;
    OnAttributeSelected.Raise(SelectedAttributeType());
}

void AttributeSelectionController::ShowAttributesBoard() {
    isBoardActive = true;
    OnZoomToAttributesBoard.Raise();
}

bool AttributeSelectionController::GetSelectedAttributeFullyUpdated() const {
    return attributePointData.GetCurrentAttributePoints(SelectedAttributeType()) >= AttributePointData::MAXIMUM_POINTS_PER_SKILL;
}

void AttributeSelectionController::PurchaseAttribute() {
    attributePointData.AssignAttributePoint(SelectedAttributeType());
    // Cleared only after the point is assigned, because SelectedAttributeType dereferences it.
    // IsAttributeSelected is false from here on, which stops a second purchase from the same
    // choice.
    attributeSelected = nullptr;
    RefreshAttributes();
}

void AttributeSelectionController::ResetPoints() {
    attributePointData.ResetAttributePoints();
    RefreshAttributes();
}

}  // namespace Game
