#include "game/ui/QuitPopupController.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(QuitPopupElements)

void QuitPopupController::ActivateUI() {
    elements->title->SetLocalisedTextID(args->TitleID);
    elements->description->SetLocalisedTextID(args->DescriptionID);
    for (const auto& no : {elements->quitExitButton, elements->cancel}) AddButtonListener(no, [this] { CloseThen(args->Cancel); });
    AddButtonListener(elements->confirm, [this] { CloseThen(args->Quit); });
}

void QuitPopupController::CloseThen(const std::function<void()>& action) {
    const auto keep = args;  // the action may destroy this popup
    Deactivate();
    action();
}

}  // namespace Game
