/*
 * Edits one line of text by the bytes that Input passes to Type in BeginFrame. Open registers the
 * keyboard with Input by a weak pointer, so it lives only as long as somebody holds the handle.
 * The caret counts bytes, but its moves go by whole UTF-8 letters.
 */
#include "platform/input/OnScreenKeyboard.h"

#include <utility>

#include "platform/input/Input.h"

namespace Platform {

std::shared_ptr<OnScreenKeyboard> OnScreenKeyboard::Open(std::string text) {
    // Its owner may still hold it, and learns from Visible() that it is closed.
    if (const auto earlier = Current()) earlier->Close();
    auto opened = std::make_shared<OnScreenKeyboard>();
    opened->text = std::move(text);
    opened->caret = opened->text.size();
    Input::Get().keyboard = opened;
    return opened;
}

std::shared_ptr<OnScreenKeyboard> OnScreenKeyboard::Current() {
    auto current = Input::Get().keyboard.lock();
    return current && current->visible ? current : nullptr;
}

static bool IsFollowing(char byte) {  // of a letter's bytes, all but the first
    return (byte & 0xC0) == 0x80;
}

std::size_t OnScreenKeyboard::Before(std::size_t place) const {
    // From behind a letter of two bytes this steps from 2 to 0; at 0 it stays.
    while (place > 0 && IsFollowing(text[--place])) {
    }
    return place;
}

void OnScreenKeyboard::Type(std::string_view typed) {
    for (const char byte : typed) {
        // Asked for each byte: "ab\ncd" leaves "ab".
        if (!visible) return;
        switch (byte) {
            case '\n':
                done = true;
                visible = false;
                break;
            case '\b': {
                const std::size_t end = std::exchange(caret, Before(caret));
                text.erase(caret, end - caret);
                break;
            }
            case LEFT: caret = Before(caret); break;
            case RIGHT:
                // At the end this reads the string's closing zero, which follows no letter, and so
                // stops.
                while (caret < text.size() && IsFollowing(text[++caret])) {
                }
                break;
            default: text.insert(text.begin() + static_cast<std::ptrdiff_t>(caret++), byte);
        }
    }
}

}  // namespace Platform
