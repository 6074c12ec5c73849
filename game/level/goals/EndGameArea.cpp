/*
 * Raises AreaComplete with the next scene's name whenever the sensor reports that the player has
 * entered.
 */
#include "game/level/goals/EndGameArea.h"

#include "game/level/sensors/StaticSensor.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(EndGameArea)

void EndGameArea::OnCreated() {
    StaticSensor::Below(Owner()).OnPlayerEnterEvent += Platform::Bind<&EndGameArea::GoNextLevel>(this);
}

}  // namespace Game
