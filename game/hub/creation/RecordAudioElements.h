#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

class RecordAudioElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> RecordButton, StopButton, PlayButton, DoneButton;
    Platform::Ref<Platform::Button> ClickOffArea;
    Platform::Ref<Platform::Image> Fill;  // how much of the time is used up
    Platform::Ref<Engine::LocalisedText> DescriptionText;
    COMPONENT(RecordAudioElements, Platform::Component, RecordButton, StopButton, PlayButton, DoneButton, ClickOffArea, Fill,
              DescriptionText)
};

}  // namespace Game
