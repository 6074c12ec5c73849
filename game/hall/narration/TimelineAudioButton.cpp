#include "game/hall/narration/TimelineAudioButton.h"

#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

REGISTER_COMPONENT(TimelineAudioButton)

void TimelineAudioButton::SetButtonImage(AudioButtonStates state) {
    const std::shared_ptr<Platform::Sprite> images[] = {playImage, pauseImage, loadingImage, noAudioImage, nullptr};
    buttonIcon->Sprite = images[static_cast<int>(state)];
    button->Owner().SetActive(buttonIcon->Sprite != nullptr);
}

void TimelineAudioButton::AddClickListener(Platform::Callback<void()> handler) {
    button->Clicked += std::move(handler);
}

void TimelineAudioButton::SetInteractable(bool value) {
    button->interactable = value;
}

}  // namespace Game
