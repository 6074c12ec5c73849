#pragma once

#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

// Shows whether a press would be recorded.
class TimelineAudioTimesRecordButton : public Platform::Component {
public:
    Platform::Ref<Platform::Button> recordButton;
    std::shared_ptr<Platform::Sprite> onSprite, offSprite;

    bool IsRecording() const { return isRecording; }
    void SetIsRecording(bool value);
    COMPONENT(TimelineAudioTimesRecordButton, Platform::Component, recordButton, onSprite, offSprite)

private:
    bool isRecording = false;
};

}  // namespace Game
