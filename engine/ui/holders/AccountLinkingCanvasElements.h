/*
 * Holds references to the buttons, texts, input field, popup and result images of the account
 * linking canvas, for other code to drive. It has no behaviour of its own.
 */
#pragma once

#include "screen/Button.h"
#include "screen/InputField.h"
#include "screen/Text.h"

namespace Engine {

class AccountLinkingCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> closeButton, backButton, editInputFieldButton, submitButton, editFieldOkButton;
    Platform::Ref<Platform::Text> inputFieldText, username;
    Platform::Ref<Platform::Object> successImage, faultImage, editFieldPopup;
    Platform::Ref<Platform::InputField> inputField;
    // Fields are listed by name, so renaming one means changing it here too.
    COMPONENT(AccountLinkingCanvasElements, Platform::Component, closeButton, backButton, editInputFieldButton, submitButton,
              editFieldOkButton, inputFieldText, username, successImage, faultImage, editFieldPopup, inputField)
};

}  // namespace Engine
