/*
 * Keeps a text, its group and an optional bar for a set time, moving the bar by the share of time
 * elapsed.
 */
#include "game/unopened/StoryTextScroller.h"

namespace Game {

void StoryTextScroller::Scroll(Platform::Text& textComponent, Platform::OpacityGroup& group, Platform::ScrollBar* bar, float seconds,
                               Platform::Callback<void()> onScrollingCompleteCallback, bool down) {
    // Must come before the fields are overwritten, or the former text and group could not be
    // restored.
    Stop();
    text = &textComponent;
    canvasGroup = &group;
    scrollbar = bar;
    onComplete = std::move(onScrollingCompleteCallback);
    originalText = textComponent.text;
    duration = seconds;
    elapsed = 0;
    scrollDown = down;
    group.interactable = false;
    IsScrolling = true;
}

void StoryTextScroller::GameUpdate(float dt) {
    if (!text) return;
    elapsed += dt;
    // After 7.5 of 30 seconds the bar stands at 0.75.
    if (scrollbar && scrollDown) scrollbar->SetValue(std::clamp(1 - elapsed / duration, 0.0f, 1.0f));
    if (elapsed <= duration) return;
    // Stop clears onComplete, so a copy is kept. It is called last, so that it may start another
    // scroll.
    const auto tell = onComplete;
    Stop();
    tell();
}

void StoryTextScroller::Stop() {
    if (text) text->text = originalText;
    if (canvasGroup) canvasGroup->interactable = true;
    *this = {};
}

}  // namespace Game
