#pragma once

#include <memory>

#include "game/level/player/KeyboardAndMouseInput.h"
#include "game/level/player/RaycastInfo.h"
#include "game/level/player/UIInput.h"

namespace Game {

// What the user of a level wants: by keys and mouse, or by the buttons on the screen.
class UserInput {
public:
    using AutoMoves = AutoMovePlanner::AutoMoves;

    UserInput() : UIInput(std::make_shared<Game::UIInput>()) {}

    std::shared_ptr<Game::UIInput> UIInput;

    void Update() { keyboardAndMouseInput.Update(); }       // every frame
    void GameUpdate(float dt) { UIInput->GameUpdate(dt); }  // every step

    bool GetUserRequest(AutoMoves action) const { return keyboardAndMouseInput.GetRequest(action) || UIInput->GetRequest(action); }
    // What of this layer lies under the pointer; it stays as it is until the next look.
    const RaycastInfo& GetUserRequest(int layerMask);
    Platform::Vector2 GetPerformActionPosition() const { return keyboardAndMouseInput.PerformActionPosition; }
    void ClearPerformActionRequest() { keyboardAndMouseInput.ClearPerformActionRequest(); }
    void ClearJumpRequest();
    void RepeatJumpRequest() { keyboardAndMouseInput.RepeatJumpRequest(); }

private:
    KeyboardAndMouseInput keyboardAndMouseInput;
    RaycastInfo raycastInfo;
};

}  // namespace Game
