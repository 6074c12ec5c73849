#pragma once

#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class Button;
}

namespace Game {

// Goes on, but not at once: what it stands under is to be read first.
class OnboardingContinueButton : public Platform::Component {
public:
    Platform::Ref<Platform::Button> continueButton;
    float fadeinDuration = 2;  // seconds until it can be pressed

    void Setup(Platform::Callback<void()> onButtonCallback);

    void OnFrame() override;

    COMPONENT(OnboardingContinueButton, Platform::Component, continueButton, fadeinDuration)

private:
    float timeLeft = 0;
};

}  // namespace Game
