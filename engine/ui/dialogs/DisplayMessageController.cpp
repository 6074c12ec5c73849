#include "engine/ui/dialogs/DisplayMessageController.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(DisplayMessageElements)
REGISTER_COMPONENT(CharacterSpeechboxDisplayElements)

// --- DisplayMessageController ---

void DisplayMessageController::ActivateUI() {
    elements->topMessageTextElement->Localise(args->TopMessage);
    elements->bottomMessageTextElement->Localise(args->BottomMessage);
    if (args->TopMessage.LocalisationId.empty()) {  // the other one takes its room
        Platform::RectTransform& message = *elements->bottomMessageTextElement->Owner().Rect();
        const float top = elements->topMessageTextElement->Owner().Rect()->OffsetMax().y;
        message.SetOffsets(message.OffsetMin(), {message.OffsetMax().x, top});
    }
    elements->buttonLabelTextElement->Localise(args->ButtonLabel);
    AddButtonListener(elements->closeButton, CloseWith(OnClose));
}

// --- CharacterDisplayMessageCanvasController ---

void CharacterDisplayMessageCanvasController::ActivateUI() {
    UpdateMessage();
    AddButtonListener(elements->closeButton, CloseWith(OnClose));
}

void CharacterDisplayMessageCanvasController::UpdateMessage() {
    elements->speechboxTextElement->Localise(args->MessageId);
}

}  // namespace Engine
