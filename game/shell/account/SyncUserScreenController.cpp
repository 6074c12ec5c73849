/*
 * Lets a player sync an account by name and password. Activation loads the canvas, and SetupUI
 * then finds the fields and the button in it. A click starts the sync task, and success is bubbled
 * up as an event for a parent to act on.
 */
#include "shell/account/SyncUserScreenController.h"

#include "framework/utils/NodeUtils.h"
#include "services/users/SyncUserTask.h"
#include "ui/tables/UICanvasNames.h"

namespace Game {

using Engine::UICanvasNames::SyncUserCanvas;

std::shared_ptr<Engine::TaskChain> SyncUserScreenController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->Add(CreateLoadAssetsTask({SyncUserCanvas}));
    chain->AddFunctionCallTask([this] { SetupUI(); });
    return chain;
}

void SyncUserScreenController::SetupUI() {
    Platform::Object& form = *InstantiateRootElement(SyncUserCanvas).Find("Container");
    username = form.At("Username/InputField")->Get<Platform::InputField>();
    password = form.At("Password/InputField")->Get<Platform::InputField>();
    syncButton = Engine::NodeUtils::GetComponentNamed<Platform::Button>(form, "SyncButton");
    syncButton->Clicked += Platform::Bind<&SyncUserScreenController::HandleSyncClicked>(this);
}

void SyncUserScreenController::HandleSyncClicked() {
    // The form is locked until the task answers, so a second click can't start another sync
    // meanwhile.
    SetFormEnabled(false);
    const auto enable = Platform::Bind(this, [this] { SetFormEnabled(true); });
    const auto done = Platform::Bind(this, [this] {
        SetFormEnabled(true);
        BubbleEventUp(USER_SYNC_COMPLETED);
    });
    // The other two outcomes just give the form back, with no event, so the player can try again.
    std::make_shared<Engine::SyncUserTask>(username->Value(), password->Value())->Execute(done, enable, enable);
}

void SyncUserScreenController::SetFormEnabled(bool value) {
    username->interactable = password->interactable = syncButton->interactable = value;
}

}  // namespace Game
