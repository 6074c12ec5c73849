/*
 * Switches both backgrounds to one shared material and the icon to the matching sprite, according
 * to the caller's answer.
 */
#include "game/unopened/QuestCostIndicatorElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(QuestCostIndicatorElements)

void QuestCostIndicatorElements::UpdateIndicator(bool canAfford) const {
    bgImage->material = indicatorIconBG->material = canAfford ? canAffordMaterial : cannotAffordMaterial;
    indicatorIcon->Sprite = canAfford ? canAffordSprite : cannotAffordSprite;
}

}  // namespace Game
