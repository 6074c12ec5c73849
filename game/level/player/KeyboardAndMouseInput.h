#pragma once

#include "game/level/grid/AutoMovePlanner.h"

namespace Game {

// What the user of a level wants by keys and mouse. A jump and a tap stay asked for until somebody clears them.
class KeyboardAndMouseInput {
public:
    Platform::Vector2 PerformActionPosition = {0, 0};  // of the last tap

    void Update();  // every frame
    bool GetRequest(AutoMovePlanner::AutoMoves action) const;
    void ClearJumpRequest() { requestAutoJump = false; }
    void ClearPerformActionRequest() { requestPerformAction = false; }
    void RepeatJumpRequest() { requestAutoJump = true; }  // as if jump had been pressed just now

private:
    bool requestAutoMoveLeft = false, requestAutoMoveRight = false, requestAutoJump = false, requestLandingRoll = false;
    bool requestPerformAction = false;
};

}  // namespace Game
