#include "engine/ui/dialogs/DisplayMessageController.h"

#include "engine/ui/dialogs/DialogCanvases.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(DisplayMessageElements)
REGISTER_COMPONENT(CharacterSpeechboxDisplayElements)

// --- DisplayMessageController ---

std::shared_ptr<TaskChain> DisplayMessageController::GetInitialisationTasks(Data initData) {
    initData.As<Args>();
    args = initData.Shared<Args>();
    auto chain = AbstractCanvasController::GetInitialisationTasks(initData);
    chain->Add(CreateLoadAssetsTask({DialogCanvases::DisplayMessageCanvas}));
    return chain;
}

std::shared_ptr<TaskChain> DisplayMessageController::GetActivationTasks(Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { BuildUI(); });
    return chain;
}

void DisplayMessageController::BuildUI() {
    const DisplayMessageElements& elements = *InstantiateRootElement(DialogCanvases::DisplayMessageCanvas).Get<DisplayMessageElements>();
    elements.topMessageTextElement->Localise(args->TopMessage);
    elements.bottomMessageTextElement->Localise(args->BottomMessage);
    if (args->TopMessage.LocalisationId.empty()) {  // the other one takes its room
        Platform::RectTransform& message = *elements.bottomMessageTextElement->Owner().Rect();
        const float top = elements.topMessageTextElement->Owner().Rect()->OffsetMax().y;
        message.SetOffsets(message.OffsetMin(), {message.OffsetMax().x, top});
    }
    elements.buttonLabelTextElement->Localise(args->ButtonLabel);
    AddButtonListener(elements.closeButton.Get(), CloseWith(OnClose));
}

// --- CharacterDisplayMessageCanvasController ---

std::shared_ptr<TaskChain> CharacterDisplayMessageCanvasController::GetInitialisationTasks(Data initData) {
    initData.As<Args>();
    args = initData.Shared<Args>();
    auto chain = AbstractCanvasController::GetInitialisationTasks(initData);
    chain->Add(CreateLoadAssetsTask({DialogCanvases::CharacterMessageCanvas}));
    return chain;
}

std::shared_ptr<TaskChain> CharacterDisplayMessageCanvasController::GetActivationTasks(Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { BuildUI(); });
    return chain;
}

void CharacterDisplayMessageCanvasController::BuildUI() {
    elements = InstantiateRootElement(DialogCanvases::CharacterMessageCanvas).Get<CharacterSpeechboxDisplayElements>();
    UpdateMessage();
    AddButtonListener(elements->closeButton.Get(), CloseWith(OnClose));
}

void CharacterDisplayMessageCanvasController::UpdateMessage() {
    elements->speechboxTextElement->Localise(args->MessageId);
}

}  // namespace Engine
