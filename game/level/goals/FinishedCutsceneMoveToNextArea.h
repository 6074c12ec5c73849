#pragma once

#include "game/level/goals/AreaCompleteDispatcher.h"

namespace Game {

// An area that ends with the cutscene of the trigger on its object.
class FinishedCutsceneMoveToNextArea : public AreaCompleteDispatcher {
public:
    bool waitForTransitionComplete = true;  // until the camera has flown back
    std::string nextScene;                  // empty: the chapter is over

    void OnStart() override;

    COMPONENT(FinishedCutsceneMoveToNextArea, AreaCompleteDispatcher, waitForTransitionComplete, nextScene)
};

}  // namespace Game
