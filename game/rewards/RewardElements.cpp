/*
 * Registers the two reward component types declared in the header.
 */
#include "game/rewards/RewardElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(DezodRewardsCanvasElements)
REGISTER_COMPONENT(RewardElement)

}  // namespace Game
