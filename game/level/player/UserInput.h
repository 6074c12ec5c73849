#pragma once

#include <memory>

#include "game/level/grid/AutoMovePlanner.h"
#include "game/level/player/UIInput.h"
#include "platform/physics/Physics.h"

namespace Platform {
class Camera;
}

namespace Game {

// What the user of a level wants: by keys and mouse, or by the buttons on the screen.
class UserInput {
public:
    using AutoMoves = AutoMovePlanner::AutoMoves;

    UserInput();

    std::shared_ptr<Game::UIInput> UIInput;

    void Update();              // every frame
    void GameUpdate(float dt);  // every step

    bool GetUserRequest(AutoMoves action) const;
    // What of this layer lies under the pointer.
    Platform::RayHit GetUserRequest(int layer) const;
    Platform::Vector2 GetPerformActionPosition() const { return performActionPosition; }
    void ClearPerformActionRequest() { requestPerformAction = false; }
    void ClearJumpRequest();
    void RepeatJumpRequest() { requestAutoJump = true; }  // as if jump had been pressed just now

private:
    bool GetKeyRequest(AutoMoves action) const;

    // Keyboard and mouse. A jump and a tap stay asked for until somebody clears them.
    bool requestAutoMoveLeft = false, requestAutoMoveRight = false, requestAutoJump = false, requestLandingRoll = false;
    bool requestPerformAction = false;
    Platform::Vector2 performActionPosition = {0, 0};
};

}  // namespace Game
