#include "game/players/account/AccountLinkingController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "game/data/tasks/RecruitTasks.h"
#include "game/ui/UICanvasNames.h"

namespace Game {

using UICanvasNames::AccountLinkingCanvas;

AccountLinkingController::AccountLinkingController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractCanvasController(gameManager, parent), player(gameManager.User->Descriptor) {}

std::shared_ptr<Engine::TaskChain> AccountLinkingController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({AccountLinkingCanvas}));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void AccountLinkingController::SetupUI() {
    elements = InstantiateRootElement(AccountLinkingCanvas).Get<AccountLinkingCanvasElements>();
    elements->backButton->Clicked += Platform::Bind(this, [this] { OnBack.Raise(); });
    elements->closeButton->Clicked += Platform::Bind(this, [this] { OnClose.Raise(); });
    elements->submitButton->Clicked += Platform::Bind<&AccountLinkingController::HandleSubmit>(this);
    elements->editInputFieldButton->Clicked += Platform::Bind<&AccountLinkingController::HandleEdit>(this);
    elements->editFieldOkButton->Clicked += Platform::Bind<&AccountLinkingController::HandleInputFieldConfirmClicked>(this);
}

std::shared_ptr<Engine::TaskChain> AccountLinkingController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { ShowEmpty(); });
    return chain;
}

void AccountLinkingController::ShowEmpty() {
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
