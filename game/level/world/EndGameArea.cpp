/*
 * Goes to the next level when the sensor below this object reports the player's entry.
 */
#include "level/world/EndGameArea.h"

#include "level/world/StaticSensor.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(EndGameArea)

void EndGameArea::OnCreated() {
    StaticSensor::Below(Owner()).OnPlayerEnterEvent += Platform::Bind<&EndGameArea::GoNextLevel>(this);
}

}  // namespace Game
