#pragma once

#include "platform/screen/Button.h"
#include "platform/screen/InputField.h"
#include "platform/screen/Text.h"

namespace Game {

class AccountLinkingCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> closeButton, backButton, editInputFieldButton, submitButton, editFieldOkButton;
    Platform::Ref<Platform::Text> inputFieldText, username;
    Platform::Ref<Platform::Object> successImage, faultImage, editFieldPopup;
    Platform::Ref<Platform::InputField> inputField;
    COMPONENT(AccountLinkingCanvasElements, Platform::Component, closeButton, backButton, editInputFieldButton, submitButton,
              editFieldOkButton, inputFieldText, username, successImage, faultImage, editFieldPopup, inputField)
};

}  // namespace Game
