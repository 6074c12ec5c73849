#pragma once

#include <string>
#include <vector>

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"

namespace Engine {

// A page of texts that the player taps through.
class TutorialElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> canvasButton;  // over the whole screen
    Platform::Ref<LocalisedText> textDisplay;
    std::vector<std::string> tutorialLocalisationIds;  // one a tap
    COMPONENT(TutorialElements, Platform::Component, canvasButton, textDisplay, tutorialLocalisationIds)
};

}  // namespace Engine
