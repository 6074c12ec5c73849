/*
 * Fills a two-answer dialog with localised texts when it is activated and connects its buttons to
 * the two events.
 */
#include "engine/ui/dialogs/ModalDialogController.h"

#include "engine/services/localisation/LocalisationUtils.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

using LocalisationUtils::LocaliseTextElement;

REGISTER_COMPONENT(ModalDialogElements)

void ModalDialogController::ActivateUI() {
    LocaliseTextElement(*elements->topMessageTextElement, args->TopMessage);
    LocaliseTextElement(*elements->bottomMessageTextElement, args->BottomMessage);
    LocaliseTextElement(*elements->confirmButtonLabelTextElement, args->ConfirmButtonLabel);
    LocaliseTextElement(*elements->cancelButtonLabelTextElement, args->CancelButtonLabel);
    AddButtonListener(elements->confirmButton, CloseWith(OnConfirmButtonClicked));
    AddButtonListener(elements->cancelButton, CloseWith(OnCancelButtonClicked));
}

// An empty token would be found at every position, so it is turned away first. The search goes on
// behind the inserted text: replacing "X" by "XX" in "aX" gives "aXX" and ends, where searching
// from the same place would never stop.
void ModalDialogController::ReplaceToken(const std::string& token, const std::string& replace) {
    if (token.empty()) return;
    for (Platform::Text* label : elements->Owner().GetAllBelow<Platform::Text>())
        for (std::size_t at = label->text.find(token); at != std::string::npos; at = label->text.find(token, at + replace.size()))
            label->text.replace(at, token.size(), replace);
}

}  // namespace Engine
