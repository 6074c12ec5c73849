/*
 * Bundles the references to the title bar, its text and the back button, so controllers can
 * receive them as one component.
 */
#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"

namespace Game {

class TimelineCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Object> titleBar;
    Platform::Ref<Platform::Button> backButton;
    Platform::Ref<Engine::LocalisedText> titleText;
    COMPONENT(TimelineCanvasElements, Platform::Component, titleBar, backButton, titleText)
};

}  // namespace Game
