/*
 * Loads the quit popup, connects its three buttons to two answers, and runs the function that the
 * opener gave for the chosen one.
 */
#include "game/settings/QuitPopupController.h"

#include "game/ui/UICanvasNames.h"

namespace Game {

using UICanvasNames::QuitPopupCanvas;

std::shared_ptr<Engine::TaskChain> QuitPopupController::GetInitialisationTasks(Engine::Data initData) {
    initData.As<QuitPopupArgs>();
    // Taken here because initData is moved away in the next step.
    args = initData.Shared<QuitPopupArgs>();
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({QuitPopupCanvas}));
    chain->AddFunctionCallTask([this] { container = InstantiateRootElement(QuitPopupCanvas).Find("QuitContainer"); });
    return chain;
}

std::shared_ptr<Engine::TaskChain> QuitPopupController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->OnResult += Platform::Bind<&QuitPopupController::ConnectButtons>(this);
    return chain;
}

void QuitPopupController::ConnectButtons() {
    const auto cancel = Platform::Bind(this, [this] { CloseThen(args->Cancel); });
    AddButtonListener(*container, "QuitExitButton", cancel);
    AddButtonListener(*container, "Cancel", cancel);
    AddButtonListener(*container, "Confirm", Platform::Bind(this, [this] { CloseThen(args->Quit); }));
}

void QuitPopupController::CloseThen(const std::function<void()>& action) {
    // `action` refers to a function inside args, so this second pointer keeps it alive while it
    // runs.
    const auto keep = args;  // the action may destroy this popup
    // Closed before the action, so that an action which shows the popup again isn't undone.
    Deactivate();
    action();
}

}  // namespace Game
