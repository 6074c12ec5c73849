#pragma once

#include <boost/describe/enum.hpp>

#include "platform/screen/Button.h"
#include "platform/screen/InputField.h"
#include "platform/screen/Text.h"

namespace Game {

enum class DivivSpeechboxSpeaker { Vigilor = 0, Diviv = 1 };
BOOST_DESCRIBE_ENUM(DivivSpeechboxSpeaker, Vigilor, Diviv)

// One box of a conversation: who is there, and who says what.
struct DivivSpeechboxOptions {
    std::string localisationId;
    bool showDiviv = false, showVigilor = false;
    DivivSpeechboxSpeaker speaker = DivivSpeechboxSpeaker::Vigilor;
    bool divivMiddle = false;
    BOOST_DESCRIBE_CLASS(DivivSpeechboxOptions, (), (localisationId, showDiviv, showVigilor, speaker, divivMiddle), (), ())
};

class RegistrationScreenElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> registerButton, helpButton, exitButton, noConnectionCloseButton, editFieldOkButton;
    Platform::Ref<Platform::Object> noConnectionPopup, editFieldPopup;
    Platform::Ref<Platform::InputField> inputField;
    Platform::Ref<Platform::Text> editFieldNameText;
    std::vector<DivivSpeechboxOptions> onboardingSpeechbox;                  // at the first visit
    std::vector<DivivSpeechboxOptions> openingAccountInstructionsSpeechbox;  // before the form
    COMPONENT(RegistrationScreenElements, Platform::Component, registerButton, helpButton, exitButton, noConnectionCloseButton,
              editFieldOkButton, noConnectionPopup, editFieldPopup, inputField, editFieldNameText, onboardingSpeechbox,
              openingAccountInstructionsSpeechbox)
};

}  // namespace Game
