#include "platform/screen/KeyboardDisplay.h"

#include "platform/input/Input.h"
#include "platform/input/OnScreenKeyboard.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Button.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Image.h"
#include "platform/screen/InputField.h"
#include "platform/screen/InputReceiver.h"
#include "platform/screen/Pointer.h"
#include "platform/screen/Text.h"

namespace Platform {
namespace {

constexpr int ABOVE_ALL = 1000;  // sorting order
constexpr float HEIGHT = 130, MARGIN = 15;
constexpr Color PAPER = {1, 0.96f, 0.87f, 1}, EDGE = {0.85f, 0.73f, 0.54f, 1}, INK = {0.26f, 0.19f, 0.18f, 1},
                GREEN = {0.44f, 0.71f, 0.36f, 1};

// Hangs on the upper edge, from `left` to `right` of the width.
Object& AddPlate(Object& parent, const char* name, float left, float right, const Color& color) {
    Object& plate = Object::MakeElement(name, &parent);
    plate.Rect()->SetAnchors({left, 0}, {right, 1});
    plate.Rect()->SetOffsets({MARGIN, MARGIN}, {-MARGIN, -MARGIN});
    plate.Add<Image>().color = color;
    return plate;
}

Text& AddLabel(Object& parent, const char* text, const Color& color) {
    Object& label = Object::MakeElement("Label", &parent);
    label.Rect()->SetAnchors({0, 0}, {1, 1});
    label.Rect()->SetOffsets({MARGIN, 0}, {-MARGIN, 0});
    auto& made = label.Add<Text>();
    made.text = text;
    made.color = color;
    made.fontSize = 44;
    made.rich = made.wrap = false;
    return made;
}

}  // namespace

void KeyboardDisplay::Make() {
    auto& canvas = Object::Make("KeyboardDisplay").Add<Canvas>();
    canvas.sortingOrder = ABOVE_ALL;
    canvas.Owner().Add<InputReceiver>();
    Scenes::Get().MakePermanent(canvas.Owner());
    Object& bar = Object::MakeElement("Bar", &canvas.Owner());
    bar.Rect()->SetAnchors({0, 1}, {1, 1});
    bar.Rect()->SetOffsets({0, -HEIGHT}, {0, 0});
    bar.Add<Image>().color = EDGE;
    AddLabel(AddPlate(bar, "Line", 0, 0.88f, PAPER), "", INK).alignment = TextAlignment::MiddleLeft;
    Object& done = AddPlate(bar, "Done", 0.88f, 1, GREEN);
    AddLabel(done, "OK", Color{});
    done.Add<Button>().Clicked += [] { Input::Get().FeedText("\n"); };
    line = &canvas.Owner();
}

void KeyboardDisplay::Update() {
    const auto keyboard = OnScreenKeyboard::Current();
    const auto* field = As<InputField>(Pointer::Get().Selected());
    const bool shown = keyboard && !(field && field->IsTyping());
    if (shown && !line) Make();
    if (!line) return;
    line->SetActive(shown);
    if (shown)
        line->Find("Line")->GetBelow<Text>()->text = (keyboard->Secure() ? InputField::Dots(keyboard->Text()) : keyboard->Text()) + "|";
}

}  // namespace Platform
