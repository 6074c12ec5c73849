#include "game/level/player/KeyboardAndMouseInput.h"

#include "platform/input/Input.h"
#include "platform/scene/Loop.h"

namespace Game {

void KeyboardAndMouseInput::Update() {
    if (Platform::Loop::Get().TimeScale() == 0) return;  // keys and taps are for what lies over the level
    constexpr float DEAD_ZONE = 0.2f;
    const Platform::Input& input = Platform::Input::Get();
    requestAutoMoveLeft = input.Axis("Move X") < -DEAD_ZONE;
    requestAutoMoveRight = input.Axis("Move X") > DEAD_ZONE;
    requestAutoJump |= input.WentDown("Jump");
    requestLandingRoll = input.Held("Jump");
    if (!input.PointerHeld()) return;
    requestPerformAction = true;
    PerformActionPosition = input.PointerPosition();
}

bool KeyboardAndMouseInput::GetRequest(AutoMovePlanner::AutoMoves action) const {
    using AutoMoves = AutoMovePlanner::AutoMoves;
    switch (action) {
        case AutoMoves::PerformAction: return requestPerformAction;
        case AutoMoves::AutoLeft: return requestAutoMoveLeft;
        case AutoMoves::AutoRight: return requestAutoMoveRight;
        case AutoMoves::AutoJump: return requestAutoJump;
        case AutoMoves::LandingRoll: return requestLandingRoll;
    }
    return false;
}

}  // namespace Game
