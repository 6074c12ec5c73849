#pragma once

#include "game/level/actions/OneTimeEventTileSpecialAction.h"

namespace Game {

// Where something of the bag is needed: a hint, and feed for the first animal.
class ItemHintOnboardingTileSpecialAction : public OneTimeEventTileSpecialAction {
public:
    Platform::Ref<OnboardingCanvas> itemHintOnboardingCanvas;
    Platform::Ref<Platform::Object> textBoxAnchor;  // an element of a screen

    void PerformAction(Platform::Object& parent) override;
    void OnCreated() override;

    COMPONENT(ItemHintOnboardingTileSpecialAction, OneTimeEventTileSpecialAction, itemHintOnboardingCanvas, textBoxAnchor)

private:
    void HandleClose();
};

}  // namespace Game
