/*
 * Declares a question dialog whose four texts come from the caller as localisation queries and
 * whose answers go out as two events. The arguments travel through the Screen base to ActivateUI,
 * which writes them into the texts held by the elements component.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/dialogs/DialogCanvases.h"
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

// The queries are taken by value and moved into place, so a caller can hand over temporaries
// without a further copy.
struct ModalDialogArgs : Args {
    ModalDialogArgs(LocalisationLookupQuery topMessage, LocalisationLookupQuery bottomMessage, LocalisationLookupQuery confirmButtonLabel,
                    LocalisationLookupQuery cancelButtonLabel)
        : TopMessage(std::move(topMessage)),
          BottomMessage(std::move(bottomMessage)),
          ConfirmButtonLabel(std::move(confirmButtonLabel)),
          CancelButtonLabel(std::move(cancelButtonLabel)) {}
    LocalisationLookupQuery TopMessage, BottomMessage, ConfirmButtonLabel, CancelButtonLabel;
};

// Asks the player something with two answers. Each answer raises its event and closes the dialog; activated again, it shows a fresh one.
class ModalDialogController : public Screen<ModalDialogElements, ModalDialogArgs> {
public:
    using Args = ModalDialogArgs;

    // Another canvas may be passed in. ActivateUI dereferences all four text references, so that
    // canvas has to fill them as well.
    ModalDialogController(AbstractGameManager& gameManager, AbstractController* parent, AssetID canvas = DialogCanvases::ModalDialogCanvas)
        : Screen(gameManager, parent, std::move(canvas)) {}

    Platform::Event<> OnConfirmButtonClicked, OnCancelButtonClicked;

    // In all words as they are shown.
    void ReplaceToken(const std::string& token, const std::string& replace);

protected:
    // Localises the texts anew on activation, so tokens have to be replaced after it.
    void ActivateUI() override;
};

}  // namespace Engine
