/*
 * Shows its picture at the target sensor from the start. Being picked up arms that sensor to
 * remove the picture, so entering it earlier does nothing to the icon.
 */
#include "game/level/pickups/FoodPickup.h"

#include "game/level/pickups/PickupIcon.h"
#include "game/level/sensors/StaticSensor.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(FoodPickup)

void FoodPickup::OnStart() {
    if (TargetSensor) ShowIconAt(TargetSensor->Owner());
}

void FoodPickup::OnPickedUp() {
    AnimatedPickup::OnPickedUp();
    if (PickupIcon && TargetSensor)
        TargetSensor->OnTriggerEnterEvent += Platform::Bind(PickupIcon.Get(), [icon = PickupIcon] { icon->FadeOut(); });
}

void FoodPickup::OnPickedUpEnded() {
    // Switched off instead of destroyed as in Pickup.
    Owner().SetActive(false);
}

}  // namespace Game
