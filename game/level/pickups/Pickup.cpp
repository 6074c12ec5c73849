/*
 * The sensor's first player entry leads to OnPickedUp, which plays the sound and tells the
 * listeners. Ending is left to the derived kinds, which call OnPickedUpEnded when their show is
 * over.
 */
#include "game/level/pickups/Pickup.h"

#include "game/level/pickups/PickupIcon.h"
#include "game/level/player/PlayerController.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/sensors/StaticSensor.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(Pickup)

void Pickup::OnCreated() {
    Sensor = &StaticSensor::Below(Owner());
    Sensor->OnPlayerEnterEvent += Platform::Bind(this, [this] {
        // The flag is set before the call, so listeners already see IsPickedUp as true and a
        // second entry does nothing.
        if (!std::exchange(isPickedUp, true)) OnPickedUp();
    });
}

void Pickup::OnPickedUp() {
    PickupAudio.PlayAsSFX();
    OnPickUpEvent();
    taken.Raise();
}

void Pickup::PickupAndActivate(ContentDefines::PlayerInventoryItemTypes itemKey) {
    VUVManager::Instance()->Player->PickupItem(itemKey);
}

void Pickup::ShowIconAt(Platform::Object& place) {
    PickupIcon = Game::PickupIcon::Instantiate(&place);
    const auto* look = Owner().GetBelow<Platform::SpriteRenderer>();
    // Without a sprite below the pickup, the icon stays as made.
    if (!PickupIcon || !look) return;
    PickupIcon->Owner().Transform.SetPosition(place.Transform.Position());
    PickupIcon->SetIconImage(look->Sprite);
}

void Pickup::OnPickedUpEnded() {
    Owner().Destroy();
}

}  // namespace Game
