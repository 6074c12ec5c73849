#include "platform/input/OnScreenKeyboard.h"

#include "platform/input/Input.h"

namespace Platform {

std::shared_ptr<OnScreenKeyboard> OnScreenKeyboard::Open(std::string text, bool secure) {
    if (const auto earlier = Current()) earlier->Close();
    auto opened = std::make_shared<OnScreenKeyboard>();
    opened->text = std::move(text);
    opened->secure = secure;
    Input::Get().keyboard = opened;
    return opened;
}

std::shared_ptr<OnScreenKeyboard> OnScreenKeyboard::Current() {
    auto current = Input::Get().keyboard.lock();
    return current && current->visible ? current : nullptr;
}

void OnScreenKeyboard::Type(std::string_view typed) {
    const auto isFollowing = [](char byte) { return (byte & 0xC0) == 0x80; };  // of a letter's bytes, all but the first
    for (const char byte : typed) {
        if (!visible) return;
        if (byte == '\n') {
            done = true;
            visible = false;
        } else if (byte == '\b') {
            while (!text.empty() && isFollowing(text.back())) text.pop_back();
            if (!text.empty()) text.pop_back();
        } else {
            text += byte;
        }
    }
}

}  // namespace Platform
