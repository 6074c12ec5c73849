#include "game/level/pickups/FoodPickup.h"

#include "game/level/sensors/StaticSensor.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(FoodPickup)

void FoodPickup::OnPickedUpEnded() {
    Owner().SetActive(false);
}

}  // namespace Game
