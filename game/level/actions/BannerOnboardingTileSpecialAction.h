#pragma once

#include <vector>

#include "game/level/actions/OneTimeEventTileSpecialAction.h"

namespace Game {

// A hint beside something in the level, such as a banner.
class BannerOnboardingTileSpecialAction : public OneTimeEventTileSpecialAction {
public:
    Platform::Ref<Platform::Object> onboardingCanvasAnchor;
    std::vector<Platform::Ref<Platform::Object>> toDeactivateDuring;  // what would be in its way
    Platform::Ref<OnboardingCanvas> onboardingCanvas;

    void PerformAction(Platform::Object& parent) override;
    void OnCreated() override;

    COMPONENT(BannerOnboardingTileSpecialAction, OneTimeEventTileSpecialAction, onboardingCanvasAnchor, toDeactivateDuring,
              onboardingCanvas)

private:
    void HandleClose();
    void ShowOthers(bool shown) const;
};

}  // namespace Game
