#pragma once

#include <boost/describe/enum.hpp>
#include <optional>

#include "platform/core/Event.h"
#include "platform/screen/Selectable.h"
#include "platform/text/Text.h"

namespace Platform {

class OnScreenKeyboard;
class Text;

// A text to type. A click starts the typing; Return, or a press elsewhere, ends it. Where its label doesn't wrap, the end of a
// long text stays in sight; a Mask above the label cuts off the rest.
class InputField : public Selectable {
public:
    enum class Content { Standard, Password };
    BOOST_DESCRIBE_NESTED_ENUM(Content, Standard, Password)

    Content contentType = Content::Standard;  // of a password only dots are shown
    Ref<Text> label;                          // shows the text; none: the first label below
    Ref<Object> hint;                         // shown while there is no text
    Ref<Control> confirm;                     // the control that Return taps, or none
    Color caretColor = {0.26f, 0.18f, 0.16f, 1};

    const std::string& Value() const { return text; }
    void SetValue(std::string value);
    void StartTyping();
    bool IsTyping() const { return keyboard != nullptr; }

    Event<> Selected;
    Event<const std::string&> Changed;

    void OnCreated() override;
    void OnLate() override;
    void OnRunningChanged() override;
    void OnPointer(const PointerEvent& event) override;
    void OnSelected() override;
    void OnDeselected() override;

    COMPONENT(InputField, Selectable, contentType, label, hint, confirm, caretColor, text)

private:
    void StopTyping();
    void Show();
    void ShowCaret();
    void KeepCaretInSight();
    Vector2 Caret() const;

    std::string text;
    std::shared_ptr<OnScreenKeyboard> keyboard;
    std::optional<std::size_t> seenCaret;  // for which the label was aligned, since its text has changed
    Ref<Object> caret;
    TextAlignment restingAlignment = TextAlignment::MiddleLeft;  // of the label
};

}  // namespace Platform
