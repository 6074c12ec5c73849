#pragma once

#include "platform/screen/Image.h"
#include "platform/screen/Text.h"

namespace Game {

// One page of the scroll.
class TimelineScrollPage : public Platform::Component {
public:
    Platform::Ref<Platform::Text> body;
    Platform::Ref<Platform::Image> progressBar, progressIndicator;  // how far the story has come
    Platform::Ref<Platform::Image> leftTape, rightTape;             // where the paper begins and ends

    void SetStoryProgressBar(float percent);  // 0 to 1

    COMPONENT(TimelineScrollPage, Platform::Component, body, progressBar, progressIndicator, leftTape, rightTape)
};

}  // namespace Game
