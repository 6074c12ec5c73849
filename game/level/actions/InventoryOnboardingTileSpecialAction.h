#pragma once

#include "game/level/actions/OneTimeEventTileSpecialAction.h"

namespace Game {

// Two hints, one after the other: the bag of tools, and the camera in it.
class InventoryOnboardingTileSpecialAction : public OneTimeEventTileSpecialAction {
public:
    Platform::Ref<Platform::Object> inventoryIconAnchor, selfieIconAnchor;  // elements of a screen
    Platform::Ref<OnboardingCanvas> inventoryOnboardingCanvas, selfieCamonOnboardingCanvas;

    void PerformAction(Platform::Object& parent) override;
    void OnCreated() override;

    COMPONENT(InventoryOnboardingTileSpecialAction, OneTimeEventTileSpecialAction, inventoryIconAnchor, selfieIconAnchor,
              inventoryOnboardingCanvas, selfieCamonOnboardingCanvas)

private:
    void StartSelfieCamOnBoarding();
    void HandleClose();
};

}  // namespace Game
