#pragma once

#include <functional>

#include "platform/input/Input.h"

// A finger that goes five steps to the side, each in a frame.
inline void Swipe(Platform::Vector2 place, float step, const std::function<void()>& frame) {
    using Phase = Platform::Touch::Phase;
    Platform::Input::Get().FeedTouch(0, Phase::Began, place);
    for (int i = 0; i < 5; ++i) {
        frame();
        Platform::Input::Get().FeedTouch(0, Phase::Moved, place += Platform::Vector2(step, 0));
    }
    frame();
    Platform::Input::Get().FeedTouch(0, Phase::Ended, place);
}
