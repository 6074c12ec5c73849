/*
 * Writes the localised texts of two message screens when they are activated, and ties their close
 * buttons to OnClose. The texts come from args and go to the references in elements, so both must
 * be there before ActivateUI runs.
 */
#include "engine/ui/dialogs/DisplayMessageController.h"

#include "engine/services/localisation/LocalisationUtils.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

using LocalisationUtils::LocaliseTextElement;

REGISTER_COMPONENT(DisplayMessageElements)
REGISTER_COMPONENT(CharacterSpeechboxDisplayElements)

// --- DisplayMessageController ---

void DisplayMessageController::ActivateUI() {
    LocaliseTextElement(*elements->topMessageTextElement, args->TopMessage);
    LocaliseTextElement(*elements->bottomMessageTextElement, args->BottomMessage);
    if (args->TopMessage.LocalisationId.empty()) {  // the other one takes its room
        Platform::RectTransform& message = *elements->bottomMessageTextElement->Owner().Rect();
        // Only the upper edge moves: with offsets of -40 for the top text and -200 for the bottom
        // one, the bottom text now begins at -40. The number is copied as it is, so the edges meet
        // only if both texts have the same upper anchor.
        const float top = elements->topMessageTextElement->Owner().Rect()->OffsetMax().y;
        message.SetOffsets(message.OffsetMin(), {message.OffsetMax().x, top});
    }
    LocaliseTextElement(*elements->buttonLabelTextElement, args->ButtonLabel);
    AddButtonListener(elements->closeButton, CloseWith(OnClose));
}

// --- CharacterDisplayMessageCanvasController ---

void CharacterDisplayMessageCanvasController::ActivateUI() {
    UpdateMessage();
    AddButtonListener(elements->closeButton, CloseWith(OnClose));
}

// Reads args anew at each call, so after ChangeMessage it brings the new text to a screen that is
// already showing.
void CharacterDisplayMessageCanvasController::UpdateMessage() {
    LocaliseTextElement(*elements->speechboxTextElement, args->MessageId);
}

}  // namespace Engine
