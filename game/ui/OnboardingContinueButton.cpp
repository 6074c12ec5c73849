#include "game/ui/OnboardingContinueButton.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Button.h"

namespace Game {

REGISTER_COMPONENT(OnboardingContinueButton)

void OnboardingContinueButton::Setup(Platform::Callback<void()> onButtonCallback) {
    continueButton->Clicked.Clear();
    continueButton->Clicked += std::move(onButtonCallback);
    continueButton->interactable = fadeinDuration <= 0;
    timeLeft = fadeinDuration;
}

void OnboardingContinueButton::OnFrame() {
    if (timeLeft > 0 && (timeLeft -= Platform::Time::Delta()) <= 0) continueButton->interactable = true;
}

}  // namespace Game
