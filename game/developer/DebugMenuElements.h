#pragma once

#include "platform/screen/Button.h"
#include "platform/screen/InputField.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/Text.h"

namespace Game {

// A line of the developers' menus: a button, and what its kind adds.
class DebugMenuButtonElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> button;
    Platform::Ref<Platform::Text> buttonText, description;
    Platform::Ref<Platform::InputField> inputField;
    Platform::Ref<Platform::Text> toggleValue;
    COMPONENT(DebugMenuButtonElements, Platform::Component, button, buttonText, description, inputField, toggleValue)
};

class DebugMenuElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> exitButton, releaseInfoButton;
    Platform::Ref<Platform::VerticalGroup> listContainer;
    Platform::Ref<DebugMenuButtonElements> plainButton, inputFieldButton, toggleButton;  // hidden; each line is a copy of one
    COMPONENT(DebugMenuElements, Platform::Component, exitButton, releaseInfoButton, listContainer, plainButton, inputFieldButton,
              toggleButton)
};

}  // namespace Game
