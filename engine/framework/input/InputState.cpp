#include "engine/framework/input/InputState.h"

namespace Engine {

void InputState::Populate(const std::vector<Platform::Touch>& deviceTouches) {
    for (const Platform::Touch& touch : deviceTouches) GameTouches.CreateObj().Initialise(touch);
    MouseScroll += Platform::Input::Get().Axis("Mouse ScrollWheel");
}

void InputState::PopulateMouseTouches(bool wasDown, bool isDown, Platform::Vector2 position) {
    if (!wasDown && !isDown) return;
    const GameTouchState state = !isDown ? GameTouchState::Ended : wasDown ? GameTouchState::Moved : GameTouchState::Began;
    GameTouches.CreateObj().Initialise(state, position, Platform::Touch::MOUSE);
}

bool InputState::Any(GameTouchState state) const {
    return std::any_of(GameTouches.begin(), GameTouches.end(), [state](const GameTouch* touch) { return touch->TouchState == state; });
}

}  // namespace Engine
