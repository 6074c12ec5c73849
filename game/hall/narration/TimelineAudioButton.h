#pragma once

#include <memory>

#include "platform/core/Event.h"
#include "platform/render/Texture.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class Button;
class Image;
}  // namespace Platform

namespace Game {

// Starts and pauses the reading of a story, and shows how it stands with it.
class TimelineAudioButton : public Platform::Component {
public:
    enum class AudioButtonStates { Play, Pause, Loading, NoAudio, Disabled };

    Platform::Ref<Platform::Button> button;
    Platform::Ref<Platform::Image> buttonIcon;
    std::shared_ptr<Platform::Sprite> playImage, pauseImage, noAudioImage, loadingImage;

    void SetButtonImage(AudioButtonStates state);
    void AddClickListener(Platform::Callback<void()> handler);
    void SetInteractable(bool value);

    COMPONENT(TimelineAudioButton, Platform::Component, button, buttonIcon, playImage, pauseImage, noAudioImage, loadingImage)
};

}  // namespace Game
