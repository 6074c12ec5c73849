#pragma once

#include "game/level/goals/AreaCompleteDispatcher.h"

namespace Game {

// The end of an area: every time that the player walks into the sensor on it or below.
class EndGameArea : public AreaCompleteDispatcher {
public:
    std::string nextScene;  // empty: the chapter is over

    void GoNextLevel() { HandleAreaComplete(nextScene); }

    void OnCreated() override;

    COMPONENT(EndGameArea, AreaCompleteDispatcher, nextScene)
};

}  // namespace Game
