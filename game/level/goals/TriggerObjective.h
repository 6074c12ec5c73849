/*
 * Declares an objective that a sensor completes, at most once.
 */
#pragma once

#include "game/level/goals/Objective.h"

namespace Game {

class StaticSensor;

// Reached by going there.
class TriggerObjective : public Objective {
public:
    // Must be set before OnCreated, where Init subscribes to it.
    Platform::Ref<StaticSensor> sensor;

    void OnPlayerEnter();

    COMPONENT(TriggerObjective, Objective, sensor)

protected:
    void Init() override;

private:
    bool triggered = false;
};

}  // namespace Game
