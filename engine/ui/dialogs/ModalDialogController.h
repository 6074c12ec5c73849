#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"

namespace Engine {

class ModalDialogElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> confirmButton, cancelButton;
    Platform::Ref<LocalisedText> topMessageTextElement, bottomMessageTextElement, confirmButtonLabelTextElement,
        cancelButtonLabelTextElement;
    COMPONENT(ModalDialogElements, Platform::Component, confirmButton, cancelButton, topMessageTextElement, bottomMessageTextElement,
              confirmButtonLabelTextElement, cancelButtonLabelTextElement)
};

// Asks the player something with two answers. Each answer raises its event and closes the dialog; activated again, it shows a fresh one.
class ModalDialogController : public AbstractCanvasController {
public:
    struct Args : Engine::Args {
        Args(LocalisationLookupQuery topMessage, LocalisationLookupQuery bottomMessage, LocalisationLookupQuery confirmButtonLabel,
             LocalisationLookupQuery cancelButtonLabel)
            : TopMessage(std::move(topMessage)),
              BottomMessage(std::move(bottomMessage)),
              ConfirmButtonLabel(std::move(confirmButtonLabel)),
              CancelButtonLabel(std::move(cancelButtonLabel)) {}
        LocalisationLookupQuery TopMessage, BottomMessage, ConfirmButtonLabel, CancelButtonLabel;
    };

    ModalDialogController(AbstractGameManager& gameManager, AbstractController* parent) : AbstractCanvasController(gameManager, parent) {}

    Platform::Event<> OnConfirmButtonClicked, OnCancelButtonClicked;

    // In both messages as they are shown.
    void ReplaceToken(const std::string& token, const std::string& replace);

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    std::shared_ptr<TaskChain> GetActivationTasks(Data activationData = {}) override;

private:
    void BuildUI();

    std::shared_ptr<Args> args;
    Platform::Ref<ModalDialogElements> elements;
};

}  // namespace Engine
