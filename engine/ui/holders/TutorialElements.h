#pragma once

#include <string>
#include <vector>

#include "screen/Button.h"
#include "ui/widgets/LocalisedText.h"

namespace Engine {

// A page of texts that the player taps through.
class TutorialElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> canvasButton;  // over the whole screen
    Platform::Ref<LocalisedText> textDisplay;
    std::vector<std::string> tutorialLocalisationIds;  // one a tap
    COMPONENT(TutorialElements, Platform::Component, canvasButton, textDisplay, tutorialLocalisationIds)
};

// A hint over the community's screens.
class VaZuridIVETutorialCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> button;
    Platform::Ref<LocalisedText> text;
    COMPONENT(VaZuridIVETutorialCanvasElements, Platform::Component, button, text)
};

}  // namespace Engine
