/*
 * Ties together the three controllers of the trophy room: selection, shelves and information. A
 * tap raises onObjectSelected, which stops input, brings the trophy near and opens its
 * information; closing that sends the trophy back, and input returns through the callback. The
 * room's own events switch input as the camera comes and goes. SetInput is the one place where
 * selection, shelves and close button are switched, so they stay in step.
 */
#include "game/home/trophies/TrophyRoomCanvasController.h"

#include "platform/scene/Scenes.h"

namespace Game::UICanvasNames {
const Engine::AssetID TrophyRoomCanvas = "Prefabs/UI/Canvas/TrophyRoomCanvas";
}

using Platform::Bind;

namespace Game {

TrophyRoomCanvasController::TrophyRoomCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::TrophyRoomCanvas),
      trophyInformationController(CreateController<TrophyInformationCanvasController>()),
      trophySelectController(CreateController<TrophySelectionController>()),
      trophyDisplayController(CreateController<TrophyDisplayController>()) {
    trophySelectController.onObjectSelected += Bind<&TrophyRoomCanvasController::SelectedTrophyObject>(this);
    trophyInformationController.OnCloseInformation += Bind<&TrophyRoomCanvasController::FinishTrophySelection>(this);
}

std::shared_ptr<Engine::TaskChain> TrophyRoomCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    chain->Add(trophyInformationController.GetInitialisationTasks());
    chain->Add(trophySelectController.GetInitialisationTasks());
    chain->Add(trophyDisplayController.GetInitialisationTasks());
    return chain;
}

std::shared_ptr<Engine::TaskChain> TrophyRoomCanvasController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    // These two are delegates because trophyRoomBridge is read when the task runs, not while the
    // chain is built; SetupUI has to find it first.
    chain->AddTaskDelegate([this] { return trophySelectController.GetActivationTasks(trophyRoomBridge->TrophyCamera.Get()); });
    chain->AddTaskDelegate([this] { return trophyDisplayController.GetActivationTasks(trophyRoomBridge.Get()); });
    // Selection is available by default, so it is switched off here until the room raises OnEnter.
    chain->AddFunctionCallTask([this] { DisableInput(); });
    return chain;
}

void TrophyRoomCanvasController::SetupUI() {
    trophyRoomBridge = Platform::Scenes::Get().FindFirst<TrophyRoomBridge>();
    room = Platform::Scenes::Get().FindFirst<TrophyRoom>();
    room->OnEnter += Bind(this, [this] {
        elements->canvas->SetEnabled(true);
        AllowInput();
    });
    room->OnExit += Bind<&TrophyRoomCanvasController::DisableInput>(this);
    // The canvas stays hidden until the camera has arrived, when OnEnter shows it.
    elements->canvas->SetEnabled(false);
}

void TrophyRoomCanvasController::ActivateUI() {
    AddButtonListener(elements->closeButton, [this] {
        // Hidden before the camera leaves; the next OnEnter shows it again.
        elements->canvas->SetEnabled(false);
        room->Exit();
    });
}

// While a trophy is away from its shelf, or the camera on its way, the player can only wait or turn it.
void TrophyRoomCanvasController::SetInput(bool allowed) {
    trophySelectController.EnableTrophySelection(allowed);
    trophyDisplayController.AllowDisplayInput(allowed);
    elements->closeButton->Owner().SetActive(allowed);
}

void TrophyRoomCanvasController::SelectedTrophyObject(TrophyObject& trophy) {
    DisableInput();
    trophy.SelectTrophy(*trophyRoomBridge->TrophyCamera->modelDisplayPosition);
    trophyInformationController.Activate({}, &trophy);
}

void TrophyRoomCanvasController::FinishTrophySelection(TrophyObject& trophy) {
    trophyInformationController.Deactivate();
    // AllowInput is handed over, not called: if input came back right away, another trophy could
    // be chosen while this one is still on its way.
    trophy.FinishTrophySelection(Bind<&TrophyRoomCanvasController::AllowInput>(this));
}

}  // namespace Game
