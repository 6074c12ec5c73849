// Typing, switches and scrolling.
#include "platform/input/OnScreenKeyboard.h"
#include "platform/render/Graphics.h"
#include "platform/screen/InputField.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/Pointer.h"
#include "platform/screen/ScrollBar.h"
#include "platform/screen/ScrollView.h"
#include "platform/screen/SizeFitter.h"
#include "platform/screen/Text.h"
#include "platform/screen/Toggle.h"
#include "support/ScreenWorld.h"

using namespace Platform;

namespace {

using Lines = std::vector<std::string>;

// Text, keys, taps and the wheel are fed in, and the tests check what fields, toggles, lists and
// scroll bars make of them. Fed text and keys take effect in the frame that follows, so a check
// comes after at least one frame. Fields and buttons write what they tell into a shared log, which
// is emptied on reading. The lists share one shape, a window with its lower edge at 100 and its
// upper edge at 600, from which the expected numbers follow. A scroll position of 1 is the top and
// 0 the bottom.
class FieldTest : public ScreenWorld {
protected:
    InputField& MakeField() {
        Object& object = MakePicture("Field", {0, 0}, {400, 100});
        auto& label = Object::MakeElement("Label", &object).Add<Text>();
        auto& field = object.Add<InputField>();
        field.label = &label;
        field.Selected += [this] { log.push_back("selected"); };
        field.Changed += [this](const std::string& text) { log.push_back("changed " + text); };
        return field;
    }
    // The frame is part of it: the field takes the text there, along with keys that were fed
    // before it.
    void Type(const char* text) {
        Input::Get().FeedText(text);
        Frames(1);
    }
    Lines Take() { return std::exchange(log, {}); }

    // A window of 400 to 500 over a column that is 2000 high.
    ScrollView& MakeList(float height = 2000) {
        auto& view = MakePicture("View", {100, 100}, {400, 500}).Add<ScrollView>();
        Object& content = Object::MakeElement("Content", &view.Owner());
        // The content hangs from the window's upper edge and is as wide as the window. The default
        // column of 2000 runs from 600 down to -1400 on the screen, so 1500 of it are hidden.
        content.Rect()->SetAnchors({0, 1}, {1, 1});
        content.Rect()->SetPivot({0.5f, 1});
        content.Rect()->SetOffsets({0, -height}, {0, 0});
        view.content = content.Rect();
        return view;
    }

    Lines log;
};

}  // namespace

TEST_F(FieldTest, TypingBeginsWithAClickAndEndsWithReturn) {
    InputField& field = MakeField();
    // No field is being typed into yet, so this text must not turn up later in the value or in the
    // log.
    Type("lost");
    Tap({50, 50});
    EXPECT_TRUE(field.IsTyping());
    Type("Noé");
    // The last letter takes two bytes in UTF-8 and goes in one step.
    Input::Get().FeedKey("Backspace", true);
    Frames(1);
    EXPECT_EQ(field.Value(), "No");
    EXPECT_EQ(field.label->text, "No");
    Input::Get().FeedKey("Return", true);
    Frames(1);
    EXPECT_FALSE(field.IsTyping());
    EXPECT_EQ(Take(), (Lines{"selected", "changed Noé", "changed No"}));

    field.contentType = InputField::Content::Password;
    field.SetValue("");
    field.Click();
    EXPECT_EQ(Pointer::Get().Selected(), &field);
    // Five bytes but four letters, so four dots are shown. The value keeps the text as typed, and
    // the tag counts as plain letters.
    Type("<b>é");
    EXPECT_EQ(field.label->text, "••••");
    Tap({1000, 1000});
    Type("x");
    EXPECT_EQ(field.Value(), "<b>é") << "a press elsewhere ended it";
    field.interactable = false;
    field.Click();
    EXPECT_FALSE(field.IsTyping());
}

TEST_F(FieldTest, TheArrowKeysMoveTheCaret) {
    InputField& field = MakeField();
    // The caret is the first child of the label, and its place across is what tells where it
    // stands.
    const auto caret = [&field] { return field.label->Owner().Children().front()->Rect()->AnchoredPosition().x; };
    field.Click();
    Type("Nóh");
    const float end = caret();
    // Four steps to the left from the end of three letters stop at the beginning, and two to the
    // right lead behind the second letter. The "a" therefore goes in before the "h".
    for (const char* key : {"Left", "Left", "Left", "Left", "Right", "Right"}) Input::Get().FeedKey(key, true);
    Type("a");
    EXPECT_EQ(field.Value(), "Nóah");
    EXPECT_LT(caret(), end + 1);
    // One step back from behind the "a" puts the caret behind the two-byte letter, which the next
    // key removes.
    Input::Get().FeedKey("Left", true);
    Input::Get().FeedKey("Backspace", true);
    Frames(1);
    EXPECT_EQ(field.Value(), "Nah") << "a letter of two bytes goes as a whole";
}

TEST_F(FieldTest, ReturnConfirmsButAPressElsewhereDoesNot) {
    InputField& field = MakeField();
    auto& done = MakePicture("Done", {500, 0}, {100, 100}).Add<Button>();
    done.Clicked += [&] { log.push_back("done " + field.Value()); };
    // The button that Return clicks for the field. It reads the finished value when its listener
    // runs.
    field.confirm = &done;
    field.Click();
    Type("Noah");
    Tap({1000, 1000});
    field.Click();
    // Drops the lines about selecting and typing, so that the last check sees what Return alone
    // brings about.
    Take();
    Input::Get().FeedKey("Return", true);
    Frames(2);
    EXPECT_EQ(Take(), Lines{"done Noah"});
}

TEST_F(FieldTest, TogglesSwitchTheirMark) {
    Object& object = MakePicture("Toggle", {0, 0}, {100, 100});
    Object& mark = MakePicture("Mark", {0, 0}, {50, 50}, &object);
    auto& toggle = object.Add<Toggle>();
    toggle.mark = &mark;
    toggle.SetOn(true);
    // This point lies on the mark, a child of the toggle. The tap still switches the toggle, and
    // the mark is hidden with it.
    Tap({25, 25});
    EXPECT_FALSE(toggle.IsOn());
    EXPECT_FALSE(mark.Active());
}

TEST_F(FieldTest, ScrollPositionsCountWhatIsHidden) {
    ScrollView& view = MakeList();
    EXPECT_EQ(view.Position(1), 1) << "at the top";
    // A quarter of the hidden 1500 is 375, so the column's lower end lies 375 below the window's,
    // at -275.
    view.SetPosition(1, 0.25f);
    EXPECT_NEAR(view.Position(1), 0.25, 1e-4);
    EXPECT_NEAR(view.content->WorldRect().Min.y, 100 - 0.25 * 1500, 0.01);
    EXPECT_EQ(view.Position(0), 0) << "it fits";
    // A position set by hand must hold and not drift over the next frames.
    Frames(10);
    EXPECT_NEAR(view.Position(1), 0.25, 1e-4);
}

TEST_F(FieldTest, ContentFollowsTheFingerAndGlidesOn) {
    ScrollView& view = MakeList();
    Press({300, 200});
    // Ten moves of 20 pixels make 200, but the content follows by 180: the first move is used up
    // by noticing the drag. At 60 moves a second, 20 pixels each are a speed of 1200.
    for (int i = 1; i <= 10; ++i) Move({300, 200 + i * 20});
    EXPECT_NEAR(view.content->WorldRect().Max.y, 600 + 180, 0.1) << "from where the drag was noticed";
    EXPECT_NEAR(view.Velocity.y, 1200, 100);
    Release({300, 400});
    const float before = view.Position(1);
    Frames(10);
    // Gliding on upwards brings the content nearer to its end, so the position falls.
    EXPECT_LT(view.Position(1), before);
    Press({300, 200});
    EXPECT_EQ(view.Velocity.y, 0) << "a touch stops it";
    Release({300, 200});
    Frames(300);
    EXPECT_EQ(view.Velocity.y, 0);
}

TEST_F(FieldTest, TheWheelScrollsByWholeSteps) {
    const ScrollView& view = MakeList();
    // The wheel works on what lies under the mouse, so the mouse is put over the list a frame
    // before. Two steps down then move the content up by two steps.
    Input::Get().FeedMouse({300, 200});
    Frames(1);
    Input::Get().FeedScroll(-2);
    Frames(1);
    EXPECT_NEAR(view.content->WorldRect().Max.y, 600 + 2 * ScrollView::WHEEL_STEP, 0.1);
}

TEST_F(FieldTest, PullingPastTheTopSpringsBack) {
    ScrollView& view = MakeList();
    const float height = Graphics::Get().ScreenSize().y;
    // How far the content's upper edge has been pulled below the window's, as a share of the
    // screen's height.
    const auto drop = [&] { return (600 - view.content->WorldRect().Max.y) / height; };
    Press({300, 900 - 400});
    // The finger goes down by 480 pixels while the list is already at its top. A share of 0.175 is
    // 189 pixels on a screen 1080 high.
    for (int i = 1; i <= 20; ++i) Move({300, 500 - i * 24});
    EXPECT_GT(drop(), 0.175f);
    Release({300, 20});
    Frames(60);
    EXPECT_LT(drop(), 0.01f);
    Frames(60);
    EXPECT_NEAR(drop(), 0, 1e-5);

    // A column of 300 in a window of 500 hides nothing. Even when sent to the bottom, it comes
    // back to the upper edge.
    ScrollView& shortList = MakeList(300);
    shortList.SetPosition(1, 0);
    Frames(60);
    EXPECT_NEAR(shortList.content->WorldRect().Max.y, 600, 0.01);
}

TEST_F(FieldTest, BarsShowAndSetThePosition) {
    ScrollView& view = MakeList();
    Object& track = MakePicture("Bar", {500, 100}, {20, 500});
    Object& handle = MakePicture("Handle", {0, 0}, {0, 0}, &track);
    auto& bar = track.Add<ScrollBar>();
    bar.handle = handle.Rect();
    view.verticalBar = &bar;
    // The view fits the handle during a frame. It shows 500 of 2000, so the handle takes a quarter
    // of the track, 125 pixels, and at the top it begins at 475.
    Frames(1);
    EXPECT_NEAR(handle.Rect()->WorldRect().Min.y, 100 + 500 * 0.75, 0.1);
    EXPECT_NEAR(handle.Rect()->Size().y, 125, 0.1);
    // A tap 5 pixels above the track's lower end brings the list right to its bottom.
    Tap({510, 105});
    EXPECT_EQ(view.Position(1), 0);
    // The bar also leads the view: a value set on it becomes the view's position in the next
    // frame.
    bar.SetValue(0.5f);
    Frames(1);
    EXPECT_NEAR(view.Position(1), 0.5, 1e-4);
}
