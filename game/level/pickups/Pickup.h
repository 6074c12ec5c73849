#pragma once

#include "game/data/definitions/ContentDefines.h"
#include "game/level/player/PlayerAudio.h"
#include "platform/core/Event.h"
#include "platform/scene/BoundEvent.h"
#include "platform/scene/ComponentType.h"

namespace Game {

class PickupIcon;
class StaticSensor;

// Something that the player takes by walking into the sensor on it or below, once. Each kind shows in its own way how it goes, and then
// ends itself.
class Pickup : public Platform::Component {
public:
    Platform::Event<> OnPickUpEvent;
    Platform::BoundEvent taken;  // the same for files
    PlayerAudio::VUVAudio PickupAudio;
    Platform::Ref<Game::PickupIcon> PickupIcon;

    virtual void OnPickedUp();  // comes once
    virtual void OnPickedUpEnded();
    bool IsPickedUp() const { return isPickedUp; }
    void PickupAndActivate(ContentDefines::PlayerInventoryItemTypes itemKey);  // into the player's bag
    // Its picture hangs there, until somebody takes that away.
    void ShowIconAt(Platform::Object& place);

    void OnCreated() override;

    COMPONENT(Pickup, Platform::Component, taken, PickupAudio)

protected:
    Platform::Ref<StaticSensor> Sensor;

private:
    bool isPickedUp = false;
};

}  // namespace Game
