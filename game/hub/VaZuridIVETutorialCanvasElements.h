#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"

namespace Game {

// A hint over the community's screens.
class VaZuridIVETutorialCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> button;
    Platform::Ref<Engine::LocalisedText> text;
    COMPONENT(VaZuridIVETutorialCanvasElements, Platform::Component, button, text)
};

}  // namespace Game
