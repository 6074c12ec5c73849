/*
 * Completes an objective when its sensor reports the player.
 */
#include "level/world/TriggerObjective.h"

#include "level/world/StaticSensor.h"
#include "scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(TriggerObjective)

void TriggerObjective::Init() {
    sensor->OnPlayerEnterEvent += Platform::Bind<&TriggerObjective::OnPlayerEnter>(this);
}

void TriggerObjective::OnPlayerEnter() {
    // Sets the flag and reads its old value, so only the first entry completes.
    if (std::exchange(triggered, true)) return;
    Complete();
}

}  // namespace Game
