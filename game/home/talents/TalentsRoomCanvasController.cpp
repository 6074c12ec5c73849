/*
 * Ties the room's state to its screen. Events from the child controllers change the state, and
 * each change returns through SetInputStates, which decides who gets touches and what is shown. A
 * tool goes from SelectedTalentObject to the information screen and back through
 * FinishTalentSelection; at the board, an open popup is a state of its own. SetupUI must find the
 * room and the bridge before the other steps use them.
 */
#include "game/home/talents/TalentsRoomCanvasController.h"

#include <boost/describe/enum_to_string.hpp>

#include "game/data/inventory/InventoryManager.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "platform/scene/Scenes.h"

namespace Game::UICanvasNames {
const Engine::AssetID TalentsRoomCanvas = "Prefabs/UI/Canvas/TalentsRoomCanvas";
}

using Platform::Bind;
using enum Game::TalentsRoomState;

namespace Game {

TalentsRoomCanvasController::TalentsRoomCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::TalentsRoomCanvas),
      attributePointData(AsGameManager(gameManager).Profile().AttributeData),
      talentInformationController(CreateController<TalentInformationCanvasController>()),
      talentSelectController(CreateController<TalentSelectionController>()),
      attributeSelectController(CreateController<AttributeSelectionController>()) {
    talentSelectController.OnEnhancementSelected += Bind<&TalentsRoomCanvasController::SelectedTalentObject>(this);
    talentInformationController.OnCloseInformation += Bind<&TalentsRoomCanvasController::FinishTalentSelection>(this);
    attributeSelectController.OnAttributeSelected += Bind<&TalentsRoomCanvasController::ShowAttributeInfo>(this);
    // The lambda looks up room when the event is raised; it is still empty in this constructor and
    // is found in SetupUI.
    attributeSelectController.OnZoomToAttributesBoard += Bind(this, [this] { room->HandleZoomToAttributesBoard(); });
    attributeSelectController.OnZoomOutOfAttributesBoard += Bind(this, [this] { room->HandleZoomOutOfAttributesBoard(); });
}

// --- Life ---

std::shared_ptr<Engine::TaskChain> TalentsRoomCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    chain->Add(talentInformationController.GetInitialisationTasks());
    chain->Add(talentSelectController.GetInitialisationTasks());
    chain->Add(attributeSelectController.GetInitialisationTasks());
    return chain;
}

void TalentsRoomCanvasController::SetupUI() {
    talentsRoomBridge = Platform::Scenes::Get().FindFirst<TalentsRoomBridge>();
    room = Platform::Scenes::Get().FindFirst<TalentsRoom>();
    room->OnEnterStart += Bind(this, [this] { elements->canvas->SetEnabled(true); });
    room->OnStateChange += Bind<&TalentsRoomCanvasController::SetInputStates>(this);
    // Hidden until the room reports OnEnterStart.
    elements->canvas->SetEnabled(false);
    // Called directly because the room starts in InactiveState, and setting a state it already has
    // would raise no event.
    SetInputStates(InactiveState);
}

std::shared_ptr<Engine::TaskChain> TalentsRoomCanvasController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { SetUpEnhancements(); });
    chain->AddTaskDelegate([this] { return talentSelectController.GetActivationTasks(); });
    // The bridge goes along as activation data; the controller reads its attribute objects at once
    // to set their ticks.
    chain->AddTaskDelegate([this] { return attributeSelectController.GetActivationTasks(talentsRoomBridge.Get()); });
    return chain;
}

void TalentsRoomCanvasController::ActivateUI() {
    AddButtonListener(elements->closeButton, [this] { ExitCurrentRoomState(); });
    AddButtonListener(elements->attributePurchaseButton, [this] { PurchaseAttribute(); });
    AddButtonListener(elements->resetButton, [this] { ShowPopup(elements->resetPopupCanvas.Get()); });
    AddButtonListener(elements->resetPopupYesButton, [this] { ResetPoints(); });
    for (const auto& close : {elements->attributeCloseButton, elements->noPointsCloseButton, elements->resetPopupNoButton})
        AddButtonListener(close, [this] { ShowPopup(nullptr); });
}

// --- What can be touched ---

void TalentsRoomCanvasController::SetInputStates(TalentsRoomState state) {
    // Also on while the tools are shown, because a tap on the distant board is what brings the
    // camera there. Each call with true makes the controller skip one round of input.
    attributeSelectController.EnableInput(state == EnhcancementSelectionState || state == AttributeSelectionState);
    // Either value also drops a tool on which a finger is still down.
    talentSelectController.EnableTalentSelection(state == EnhcancementSelectionState);
    // The next tap on the board then zooms in again instead of choosing an attribute.
    if (state == ExitingAttributesBoardState) attributeSelectController.DisableBoard();
    // Hidden while the camera moves to or from the board and while a tool is shown. IsAtBoard asks
    // the room, which has stored the new state before raising its event.
    elements->closeButton->Owner().SetActive(IsAtBoard() || state == EnhcancementSelectionState);
    elements->pointsCanvas->SetActive(IsAtBoard() || state == EnteringAttributesBoardState);
    RefreshPointsText();
}

void TalentsRoomCanvasController::ExitCurrentRoomState() {
    // One button leaves by two levels: from the tools it leaves the room, from the board it goes
    // back to the tools. In the other states it does nothing.
    if (room->State() == EnhcancementSelectionState) {
        elements->canvas->SetEnabled(false);
        room->Exit();
    } else if (IsAtBoard()) {
        // The popup must close before zooming out: ZoomOut takes the room out of the board's
        // states, and ShowPopup would then return without hiding anything.
        ShowPopup(nullptr);
        attributeSelectController.ZoomOut();
    }
}

void TalentsRoomCanvasController::ProcessInput(Engine::InputState& input) {
    Screen::ProcessInput(input);
    for (const auto& talent : talentsRoomBridge->enhancementObjects)
        talent->Rotator().ProcessInput(input, *talentsRoomBridge->enhancementsCamera->CameraComponent);
}

// --- The tools ---

void TalentsRoomCanvasController::SetUpEnhancements() {
    const InventoryManager& bag = *AsGameManager(gameManager).InventoryManager;
    // IsOwned later answers from what is set here, so the information screen depends on this step.
    for (const auto& talent : talentsRoomBridge->enhancementObjects)
        talent->SetItemIsOwned(bag.IsPlayerInventorytemOwned(talent->EnhancementType));
}

void TalentsRoomCanvasController::SelectedTalentObject(TalentObject& talent) {
    talentsRoomBridge->ObjectZoomBackground->SetActive(true);
    talent.SelectTalent(*talentsRoomBridge->enhancementsCamera->modelDisplayPosition);
    talentInformationController.Activate({}, &talent);
    // Selecting has already switched itself off; the state also turns off the board and hides the
    // close button.
    room->SetState(DisplayingEnhancementState);
}

void TalentsRoomCanvasController::FinishTalentSelection(TalentObject& talent) {
    talentsRoomBridge->ObjectZoomBackground->SetActive(false);
    talentInformationController.Deactivate();
    // The state changes only in the callback, so neither tools nor board can be tapped until the
    // tool has finished its way back.
    talent.FinishTalentSelection(Bind(this, [this] { room->SetState(EnhcancementSelectionState); }));
}

// --- The board ---

bool TalentsRoomCanvasController::IsAtBoard() const {
    return room->State() == AttributeSelectionState || room->State() == DisplayingAttributeInfoState;
}

// At most one is open; none closes it. Behind it the board can't be touched.
void TalentsRoomCanvasController::ShowPopup(const Platform::Object* popup) {
    if (!IsAtBoard()) return;  // another finger has closed the board
    // Each canvas is compared with the wanted one, so opening one closes the others, and null
    // matches none of them.
    for (const auto& each : {elements->attributeCanvas, elements->noPurchaseCanvas, elements->resetPopupCanvas})
        each->SetActive(each.Get() == popup);
    elements->uiBlocker->Owner().SetActive(popup != nullptr);
    // Closing a popup changes the state, which enables the board's input anew and makes it skip
    // one round, so the closing tap doesn't choose an attribute behind the popup. Going from one
    // popup to another keeps the state and raises no event.
    room->SetState(popup ? DisplayingAttributeInfoState : AttributeSelectionState);
}

void TalentsRoomCanvasController::RefreshPointsText() {
    elements->pointsToSpendText->text = Engine::Localisation::Get().GetTranslation("interface.Talents_points_to_spend") + " " +
                                        std::to_string(attributePointData.UnspentAttributePoints);
}

void TalentsRoomCanvasController::ShowAttributeInfo(AttributeType type) {
    // The enumerator's name is the end of both text keys, so the two must be renamed together.
    const std::string name = boost::describe::enum_to_string(type, "");
    elements->attributeTitleText->SetLocalisedTextID("interface.Attribute_DisplayName_" + name);
    elements->attributeDecsriptionText->SetLocalisedTextID("interface.Attribute_Description_" + name);
    ShowPopup(elements->attributeCanvas.Get());
}

void TalentsRoomCanvasController::PurchaseAttribute() {
    if (!attributeSelectController.IsAttributeSelected()) return;  // a second finger
    const bool hasPoints = attributePointData.UnspentAttributePoints > 0;
    // The check for a full attribute dereferences the selection, so it relies on the early return
    // above.
    if (hasPoints && !attributeSelectController.GetSelectedAttributeFullyUpdated()) {
        attributeSelectController.PurchaseAttribute();
        RefreshPointsText();
        ShowPopup(nullptr);
    } else {
        // Lack of points is named first: with 0 points left and a full attribute, the text is the
        // one about no points. With 2 left, a refusal can only mean that the attribute is full.
        elements->noPurchaseReasonText->SetLocalisedTextID(hasPoints ? "interface.Talents_fully_upgraded" : "interface.Talents_no_points");
        ShowPopup(elements->noPurchaseCanvas.Get());
    }
}

void TalentsRoomCanvasController::ResetPoints() {
    attributeSelectController.ResetPoints();
    // Needed besides the refresh that a change of state brings, because ShowPopup does nothing
    // once the board has been left, while the points are reset all the same.
    RefreshPointsText();
    ShowPopup(nullptr);
}

}  // namespace Game
