/*
 * Holds two looks, one for a cost that can be met and one for a cost that cannot, and the images
 * that wear them. Nothing is compared here: the caller works out the answer and passes it in.
 */
#pragma once

#include "platform/screen/Image.h"

namespace Game {

// Shows whether the player has what a quest costs.
class QuestCostIndicatorElements : public Platform::Component {
public:
    std::shared_ptr<Platform::Material> canAffordMaterial, cannotAffordMaterial;
    std::shared_ptr<Platform::Sprite> canAffordSprite, cannotAffordSprite;
    Platform::Ref<Platform::Image> bgImage, indicatorIcon, indicatorIconBG;

    void UpdateIndicator(bool canAfford) const;
    COMPONENT(QuestCostIndicatorElements, Platform::Component, canAffordMaterial, cannotAffordMaterial, canAffordSprite, cannotAffordSprite,
              bgImage, indicatorIcon, indicatorIconBG)
};

}  // namespace Game
