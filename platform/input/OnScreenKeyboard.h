#pragma once

#include <memory>
#include <string>
#include <string_view>

namespace Platform {

// A keyboard opened for one line of text, apart from any input field. Whoever opened it reads the text while it is typed. With a real
// keyboard, what is typed goes here and Return is "done". Opening another one, or letting go of this handle, closes it.
class OnScreenKeyboard {
public:
    static std::shared_ptr<OnScreenKeyboard> Open(std::string text = "");
    // The one that is open, or none.
    static std::shared_ptr<OnScreenKeyboard> Current();

    static constexpr char LEFT = '\x11', RIGHT = '\x12';  // among what is typed: the caret goes by a letter

    const std::string& Text() const { return text; }
    std::size_t Caret() const { return caret; }  // byte position in the text: there the next letter comes in
    bool Done() const { return done; }           // the player has confirmed the text
    bool Visible() const { return visible; }
    void Close() { visible = false; }

private:
    friend class Input;
    void Type(std::string_view typed);
    std::size_t Before(std::size_t place) const;

    std::string text;
    std::size_t caret = 0;
    bool done = false, visible = true;
};

}  // namespace Platform
