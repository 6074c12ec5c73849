#pragma once

#include <string>

#include "platform/scene/ComponentType.h"

namespace Platform {
class Sprite;
}

namespace Game {

// A place where a card with a picture and a few words explains something, as long as the player is in one of the sensors on this object or
// below. The card is the scene's "TutorialCanvas".
class TutorialTrigger : public Platform::Component {
public:
    std::string TutorialText;  // or "locId_…,group"
    std::shared_ptr<Platform::Sprite> TutorialImage;
    bool ImageFlipLeftRight = false, ImageFlipUpDown = false;

    void OnCreated() override;

    COMPONENT(TutorialTrigger, Platform::Component, TutorialText, TutorialImage, ImageFlipLeftRight, ImageFlipUpDown)

private:
    void OnPlayerEnter();
    void OnPlayerExit();

    Platform::Ref<Platform::Object> tutorialCanvas;
};

}  // namespace Game
