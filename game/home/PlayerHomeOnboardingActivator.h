#pragma once

#include <vector>

#include "engine/framework/utils/OneTimeEventID.h"
#include "game/ui/OnboardingCanvas.h"

namespace Game {

// Tells who comes home for the first time what there is. Until that has been read, nothing else lies over the home.
class PlayerHomeOnboardingActivator : public Platform::Component {
public:
    Platform::Ref<Platform::Object> onboardingAnchor;
    Engine::OneTimeEventID oneTimeEventId = Engine::OneTimeEventID::None;
    OnboardingTypes onboardingType = OnboardingTypes::none;
    Platform::Ref<OnboardingCanvas> onboardingCanvas;
    std::vector<Platform::Ref<Platform::Object>> toDeactivate;  // beside the home's own canvas

    void TryActivate();

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(PlayerHomeOnboardingActivator, Platform::Component, onboardingAnchor, oneTimeEventId, onboardingType, onboardingCanvas,
              toDeactivate)

private:
    bool IsSeen() const;
    void ShowOthers(bool shown) const;
    void HandleClose();
};

}  // namespace Game
