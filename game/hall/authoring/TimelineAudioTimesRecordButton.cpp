#include "game/hall/authoring/TimelineAudioTimesRecordButton.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(TimelineAudioTimesRecordButton)

void TimelineAudioTimesRecordButton::SetIsRecording(bool value) {
    isRecording = value;
    recordButton->Owner().Get<Platform::Image>()->Sprite = value ? onSprite : offSprite;
}

}  // namespace Game
