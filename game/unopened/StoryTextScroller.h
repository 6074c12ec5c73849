#pragma once

#include "platform/screen/OpacityGroup.h"
#include "platform/screen/ScrollBar.h"
#include "platform/screen/Text.h"

namespace Game {

// Moves a long text on by itself while it is read aloud. Nobody can scroll by hand meanwhile. Whoever has one calls GameUpdate.
class StoryTextScroller {
public:
    bool IsScrolling = false;

    // In so many seconds. Without a bar, or when not to scroll down, it only waits.
    void Scroll(Platform::Text& textComponent, Platform::OpacityGroup& group, Platform::ScrollBar* bar, float seconds,
                Platform::Callback<void()> onScrollingCompleteCallback, bool down);
    void Stop();  // the text is again what it was at the start, and can be scrolled
    void GameUpdate(float dt);

private:
    Platform::Ref<Platform::Text> text;
    Platform::Ref<Platform::OpacityGroup> canvasGroup;
    Platform::Ref<Platform::ScrollBar> scrollbar;
    Platform::Callback<void()> onComplete;
    std::string originalText;
    float duration = 0, elapsed = 0;
    bool scrollDown = false;
};

}  // namespace Game
