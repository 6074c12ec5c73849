#pragma once

#include <memory>

#include "game/data/definitions/Timeline.h"
#include "platform/core/Event.h"
#include "platform/render/Texture.h"
#include "platform/scene/ComponentType.h"

namespace Engine {
class SwipeDetector;
}
namespace Platform {
class Button;
class Image;
class Text;
}  // namespace Platform

namespace Game {

// One of the frames on the ring. It shows one story after another, and always faces outwards.
class CarouselItem : public Platform::Component {
public:
    using ClickHandler = Platform::Callback<void(std::shared_ptr<const TimelineEvent>)>;

    Platform::Ref<Platform::Text> titleDisplay;
    Platform::Ref<Platform::Object> lockedDisplay, disabledDisplay;
    Platform::Ref<Platform::Button> activateButton;
    Platform::Ref<Engine::SwipeDetector> swipeDetector;
    Platform::Ref<Platform::Image> thumbnailImage;

    // The handler hears of clicks as long as this story is shown and unlocked.
    void SetDetails(const TimelineEventDisplay& display, ClickHandler onClick, std::shared_ptr<Platform::Sprite> thumbnail);
    void SetActivateButtonInteractable(bool interactable);

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(CarouselItem, Platform::Component, titleDisplay, lockedDisplay, disabledDisplay, activateButton, swipeDetector,
              thumbnailImage)

private:
    TimelineEventDisplay shown;
    ClickHandler clickHandler;
};

}  // namespace Game
