#pragma once

#include <boost/describe/class.hpp>

#include "game/dezod/rules/LevelEvents.h"

namespace Game::Dezod {

// What a level asks for, and what it gives.
struct DezodLevelData {
    int Firebugs = 8;  // before the player's talent

    EventType Objective = EventType::None;
    int ObjectiveAmount = 1;  // also how many pegs are chosen to be orange
    EventType SpecialObjective = EventType::None;
    int SpecialObjectiveAmount = 1;
    EventType Fail = EventType::None;
    int FailAmount = 1;

    BOOST_DESCRIBE_CLASS(DezodLevelData, (),
                         (Firebugs, Objective, ObjectiveAmount, SpecialObjective, SpecialObjectiveAmount, Fail, FailAmount), (), ())
};

}  // namespace Game::Dezod
