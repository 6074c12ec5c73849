#include "game/players/account/AccountLinkingController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "game/data/tasks/RecruitTasks.h"

namespace Game::UICanvasNames {
const Engine::AssetID AccountLinkingCanvas = "Prefabs/UI/Canvas/AccountLinkingCanvas";
}

namespace Game {

AccountLinkingController::AccountLinkingController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::AccountLinkingCanvas), player(gameManager.User->Descriptor) {}

void AccountLinkingController::ActivateUI() {
    AddButtonListener(elements->backButton, [this] { OnBack.Raise(); });
    AddButtonListener(elements->closeButton, [this] { OnClose.Raise(); });
    AddButtonListener(elements->submitButton, [this] { HandleSubmit(); });
    AddButtonListener(elements->editInputFieldButton, [this] { HandleEdit(); });
    AddButtonListener(elements->editFieldOkButton, [this] { HandleInputFieldConfirmClicked(); });

    code.clear();
    elements->inputField->SetValue("");
    elements->inputFieldText->text.clear();
    elements->username->text = player->Username.value_or("");
    elements->submitButton->interactable = false;
    elements->editInputFieldButton->interactable = true;
    for (const auto& hidden : {elements->editFieldPopup, elements->successImage, elements->faultImage}) hidden->SetActive(false);
}

void AccountLinkingController::HandleEdit() {
    elements->editFieldPopup->SetActive(true);
    elements->inputField->Click();  // begins the typing
}

void AccountLinkingController::HandleInputFieldConfirmClicked() {
    code = elements->inputFieldText->text = elements->inputField->Value();
    elements->submitButton->interactable = true;
    for (const auto& hidden : {elements->editFieldPopup, elements->successImage, elements->faultImage}) hidden->SetActive(false);
}

// One code at a time. Who leaves meanwhile finds no answer to it later.
void AccountLinkingController::HandleSubmit() {
    if (code.empty()) return ShowOutcome(false);
    elements->submitButton->interactable = elements->editInputFieldButton->interactable = false;
    const auto linking = std::make_shared<AccountLinkingTask>(std::to_string(player->UserID), code);
    AddAbortableTask<std::string>(linking);
    linking->Execute(Platform::Bind(this, [this] { ShowOutcome(true); }), Platform::Bind(this, [this] { ShowOutcome(false); }));
}

void AccountLinkingController::ShowOutcome(bool linked) {
    (linked ? elements->successImage : elements->faultImage)->SetActive(true);
    elements->submitButton->interactable = false;
    elements->editInputFieldButton->interactable = true;
}

}  // namespace Game
