#include "game/players/account/SyncUserScreenController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/users/SyncUserTask.h"
#include "game/players/account/LoginCanvasController.h"
#include "game/ui/UICanvasNames.h"
#include "platform/screen/Text.h"

namespace Game {

using UICanvasNames::SyncUserCanvas;

std::shared_ptr<Engine::TaskChain> SyncUserScreenController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->Add(CreateLoadAssetsTask({SyncUserCanvas}));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void SyncUserScreenController::SetupUI() {
    if (!RootTransform) InstantiateRootElement(SyncUserCanvas);
    Platform::Object& form = *RootTransform->Owner().Find("Container");
    username = form.At("Username/InputField")->Get<Platform::InputField>();
    password = form.At("Password/InputField")->Get<Platform::InputField>();
    syncButton = Engine::NodeUtils::GetComponentNamed<Platform::Button>(form, "SyncButton");
    errorText = Engine::NodeUtils::GetComponentNamed<Platform::Text>(form, "ErrorText");
    working = form.Find("Working");
    AddButtonListener(syncButton.Get(), Platform::Bind<&SyncUserScreenController::HandleSyncClicked>(this));
    AddButtonListener(RootTransform->Owner(), "BackButton", Platform::Bind<&SyncUserScreenController::Deactivate>(this));
}

// Nothing that was typed survives leaving the form.
void SyncUserScreenController::Deactivate() {
    AbstractCanvasController::Deactivate();
    if (!RootTransform) return;
    username->SetValue("");
    password->SetValue("");
    errorText->text.clear();
}

void SyncUserScreenController::HandleSyncClicked() {
    errorText->text.clear();
    SetFormEnabled(false);
    const auto sync = std::make_shared<Engine::SyncUserTask>(username->Value(), password->Value());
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
    errorText->text = LoginCanvasController::TextOfFault(data);
}

void SyncUserScreenController::SetFormEnabled(bool value) {
    username->interactable = password->interactable = syncButton->interactable = value;
    working->SetActive(!value);
}

}  // namespace Game
