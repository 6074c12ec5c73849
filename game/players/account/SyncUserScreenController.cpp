#include "game/players/account/SyncUserScreenController.h"

#include "engine/services/users/SyncUserTask.h"
#include "game/players/account/LoginCanvasController.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(SyncUserScreenElements)

void SyncUserScreenController::ActivateUI() {
    AddButtonListener(elements->syncButton, [this] { HandleSyncClicked(); });
    AddButtonListener(elements->backButton, [this] { Deactivate(); });
}

// Nothing that was typed survives leaving the form.
void SyncUserScreenController::Deactivate() {
    AbstractCanvasController::Deactivate();
    if (!elements) return;
    elements->username->SetValue("");
    elements->password->SetValue("");
    elements->errorText->text.clear();
}

void SyncUserScreenController::HandleSyncClicked() {
    elements->errorText->text.clear();
    SetFormEnabled(false);
    const auto sync = std::make_shared<Engine::SyncUserTask>(elements->username->Value(), elements->password->Value());
    AddAbortableTask<std::shared_ptr<Engine::User>>(sync);
    sync->Execute(Platform::Bind<&SyncUserScreenController::OnSynced>(this), Platform::Bind<&SyncUserScreenController::OnSyncFailed>(this),
                  Platform::Bind(this, [this] { OnSyncFailed({}); }));
}

void SyncUserScreenController::OnSynced() {
    SetFormEnabled(true);
    BubbleEventUp(USER_SYNC_COMPLETED);
}

void SyncUserScreenController::OnSyncFailed(const Engine::Data& data) {
    SetFormEnabled(true);
    elements->errorText->text = LoginCanvasController::TextOfFault(data);
}

void SyncUserScreenController::SetFormEnabled(bool value) {
    elements->username->interactable = elements->password->interactable = elements->syncButton->interactable = value;
    elements->working->SetActive(!value);
}

}  // namespace Game
