/*
 * Switches the object of the food off when its pick-up has ended.
 */
#include "level/world/FoodPickup.h"

#include "level/world/StaticSensor.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(FoodPickup)

void FoodPickup::OnPickedUpEnded() {
    Owner().SetActive(false);
}

}  // namespace Game
