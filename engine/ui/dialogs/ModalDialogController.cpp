#include "engine/ui/dialogs/ModalDialogController.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(ModalDialogElements)

void ModalDialogController::ActivateUI() {
    elements->topMessageTextElement->Localise(args->TopMessage);
    elements->bottomMessageTextElement->Localise(args->BottomMessage);
    elements->confirmButtonLabelTextElement->Localise(args->ConfirmButtonLabel);
    elements->cancelButtonLabelTextElement->Localise(args->CancelButtonLabel);
    AddButtonListener(elements->confirmButton, CloseWith(OnConfirmButtonClicked));
    AddButtonListener(elements->cancelButton, CloseWith(OnCancelButtonClicked));
}

void ModalDialogController::ReplaceToken(const std::string& token, const std::string& replace) {
    if (token.empty()) return;
    for (LocalisedText* label : {elements->topMessageTextElement.Get(), elements->bottomMessageTextElement.Get()})
        for (std::size_t at = label->text.find(token); at != std::string::npos; at = label->text.find(token, at + replace.size()))
            label->text.replace(at, token.size(), replace);
}

}  // namespace Engine
