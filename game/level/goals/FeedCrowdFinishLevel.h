#pragma once

#include "game/level/goals/AreaCompleteDispatcher.h"

namespace Game {

// The chapter is over when the cutscene on its object is.
class FeedCrowdFinishLevel : public AreaCompleteDispatcher {
public:
    void OnStart() override;

    COMPONENT(FeedCrowdFinishLevel, AreaCompleteDispatcher)
};

}  // namespace Game
