#pragma once

#include <string>

#include "platform/scene/ComponentType.h"

namespace Platform {
class Sprite;
}

namespace Game {

// A place where a card with a picture and a few words explains something, as long as the player is in one of the sensors on this object or
// below. The card is the scene's "TutorialCanvas". Who plays without a finger sees the picture and the words for keys, where there are any.
class TutorialTrigger : public Platform::Component {
public:
    std::string TutorialText;  // or "locId_…,group"
    std::shared_ptr<Platform::Sprite> TutorialImage;
    std::string KeyText;
    std::shared_ptr<Platform::Sprite> KeyImage;
    bool ImageFlipLeftRight = false, ImageFlipUpDown = false;

    void OnCreated() override;

    COMPONENT(TutorialTrigger, Platform::Component, TutorialText, TutorialImage, KeyText, KeyImage, ImageFlipLeftRight, ImageFlipUpDown)

private:
    void OnPlayerEnter();
    void OnPlayerExit();

    Platform::Ref<Platform::Object> tutorialCanvas;
};

}  // namespace Game
