/*
 * Lets a text be typed through the on-screen keyboard and shows it in a label with a blinking
 * caret. A click selects the field and opens the keyboard, OnLate takes over its text and caret,
 * and losing the selection or ceasing to run closes it. The keyboard pointer is set only while
 * typing, and Caret needs both it and the label.
 */
#include "platform/screen/InputField.h"

#include "platform/input/OnScreenKeyboard.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Image.h"
#include "platform/screen/Pointer.h"
#include "platform/screen/Text.h"

namespace Platform {

REGISTER_COMPONENT(InputField)

namespace {

constexpr float CARET_WIDTH = 4;
constexpr double BLINK_TIME = 0.5;  // seconds on, and off

// What is shown of a password.
std::string Dots(std::string_view text) {
    std::string dots;
    for (const char byte : text)
        if ((byte & 0xC0) != 0x80) dots += "•";  // once a letter
    return dots;
}

}  // namespace

void InputField::SetValue(std::string value) {
    const bool changes = value != text;
    text = std::move(value);
    // A text set from outside while typing needs a keyboard that starts from it; one that came
    // from the keyboard is equal and leaves it open.
    if (keyboard && keyboard->Text() != text) keyboard = OnScreenKeyboard::Open(text);
    Show();
    if (changes) Changed.Raise(text);
}

void InputField::OnCreated() {
    if (!label) label = Owner().GetBelow<Text>();
    if (label) restingAlignment = label->alignment;
    Show();
}

void InputField::Show() {
    if (label) {
        label->rich = false;  // what is typed is shown as it is
        label->text = contentType == Content::Password ? Dots(text) : text;
        label->alignment = restingAlignment;
        // The alignment has just been put back, so OnLate has to fit it to the caret again.
        seenCaret.reset();
    }
    if (hint) hint->SetActive(text.empty());
}

// Of a line that is too long, either end.
void InputField::KeepCaretInSight() {
    const float room = label->Owner().Rect()->Size().x;
    if (label->wrap || label->PreferredWidth() <= room) return;
    // Alignments are taken in rows of three: 4 gives 3, the first of its row, and adding 2 gives
    // the last.
    const int row = static_cast<int>(restingAlignment) / 3 * 3;
    label->alignment = static_cast<TextAlignment>(row);
    // Measured with the first alignment already set, since the caret's place depends on it.
    if (Caret().x > room) label->alignment = static_cast<TextAlignment>(row + 2);
}

Vector2 InputField::Caret() const {
    const std::size_t letter = keyboard->Caret();
    // The caret counts bytes, and a dot takes three in UTF-8: after two letters of a password it
    // stands at 6.
    return label->Layout().Caret(contentType == Content::Password ? Dots(text.substr(0, letter)).size() : letter);
}

// --- Typing ---

void InputField::OnPointer(const PointerEvent& event) {
    Selectable::OnPointer(event);
    if (event.What == PointerEvent::Kind::Click) StartTyping();
}

void InputField::StartTyping() {
    if (!IsInteractable() || !Running()) return;
    Pointer::Get().Select(this);
    if (!keyboard) keyboard = OnScreenKeyboard::Open(text);
}

void InputField::OnLate() {
    if (!keyboard) return;
    // Read first, because deselecting below can clear the keyboard while the confirmation is still
    // needed at the end.
    const bool ended = !keyboard->Visible(), confirmed = keyboard->Done();
    if (keyboard->Text() != text) SetValue(keyboard->Text());
    if (label && seenCaret != keyboard->Caret()) {
        seenCaret = keyboard->Caret();
        KeepCaretInSight();
    }
    if (ended && Pointer::Get().Selected() == this) Pointer::Get().Select(nullptr);
    ShowCaret();
    // Comes last, so the control finds the final text in place.
    if (confirmed && confirm) confirm->Click();
}

void InputField::OnSelected() {
    Selected.Raise();
}

void InputField::OnDeselected() {
    StopTyping();
}

void InputField::OnRunningChanged() {
    if (!Running() && keyboard) StopTyping();
}

void InputField::StopTyping() {
    if (keyboard) keyboard->Close();
    // Cleared before ShowCaret, which hides the caret because no keyboard is left.
    keyboard = nullptr;
    Show();
    ShowCaret();
}

void InputField::ShowCaret() {
    // One round takes a second: at 7.3 the caret is on, at 7.8 it is off.
    const bool shown = keyboard && label && std::fmod(Time::Real(), 2 * BLINK_TIME) < BLINK_TIME;
    if (!caret && shown) {
        Object& made = Object::MakeElement("Caret", &label->Owner());
        // Hung from the label's upper left corner, with its own top centre at the point that Caret
        // gives.
        made.Rect()->SetAnchors({0, 1}, {0, 1});
        made.Rect()->SetPivot({0.5f, 1});
        made.Add<Image>().color = caretColor;
        caret = &made;
    }
    if (!caret) return;
    caret->SetActive(shown);
    if (!shown) return;
    caret->Rect()->SetSize({CARET_WIDTH, label->fontSize * TextStyle::LINE_HEIGHT});
    caret->Rect()->SetAnchoredPosition(Caret());
}

}  // namespace Platform
