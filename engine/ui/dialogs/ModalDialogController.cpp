#include "engine/ui/dialogs/ModalDialogController.h"

#include "engine/ui/dialogs/DialogCanvases.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(ModalDialogElements)

std::shared_ptr<TaskChain> ModalDialogController::GetInitialisationTasks(Data initData) {
    initData.As<Args>();
    args = initData.Shared<Args>();
    auto chain = AbstractCanvasController::GetInitialisationTasks(initData);
    chain->Add(CreateLoadAssetsTask({DialogCanvases::ModalDialogCanvas}));
    return chain;
}

std::shared_ptr<TaskChain> ModalDialogController::GetActivationTasks(Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { BuildUI(); });
    return chain;
}

void ModalDialogController::BuildUI() {
    elements = InstantiateRootElement(DialogCanvases::ModalDialogCanvas).Get<ModalDialogElements>();
    elements->topMessageTextElement->Localise(args->TopMessage);
    elements->bottomMessageTextElement->Localise(args->BottomMessage);
    elements->confirmButtonLabelTextElement->Localise(args->ConfirmButtonLabel);
    elements->cancelButtonLabelTextElement->Localise(args->CancelButtonLabel);
    AddButtonListener(elements->confirmButton.Get(), CloseWith(OnConfirmButtonClicked));
    AddButtonListener(elements->cancelButton.Get(), CloseWith(OnCancelButtonClicked));
}

void ModalDialogController::ReplaceToken(const std::string& token, const std::string& replace) {
    if (token.empty()) return;
    for (LocalisedText* label : {elements->topMessageTextElement.Get(), elements->bottomMessageTextElement.Get()})
        for (std::size_t at = label->text.find(token); at != std::string::npos; at = label->text.find(token, at + replace.size()))
            label->text.replace(at, token.size(), replace);
}

}  // namespace Engine
