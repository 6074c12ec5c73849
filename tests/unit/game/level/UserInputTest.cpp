/*
 * Feeds fingers and keys to the real button layout and compares what UserInput then asks for.
 * Input goes in through Finger or Key, which let a frame pass and update, and comes out through
 * Requests as a short text. The tests cover which finger counts, how long a request lasts, what a
 * stopped clock or faded buttons hold back, and how icons replace the jump picture.
 */
#include "game/level/player/UserInput.h"
#include "platform/input/Input.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/screen/Hands.h"
#include "platform/screen/Image.h"
#include "support/Folders.h"
#include "support/TinyWorld.h"

using namespace Platform;
using namespace Game;
using AutoMoves = AutoMovePlanner::AutoMoves;

// Holds a UserInput on top of the game's real assets, so the buttons are found by the names they
// have there.
class UserInputTest : public TinyWorld {
protected:
    UserInputTest() {
        // The folder must be known before Runtime() starts, and the runtime must be there before
        // UserInput. The frame at the end comes before any test looks for a button's place.
        settings.Assets.emplace_back(TestsFolder() + "/../assets");
        Runtime();
        input = std::make_unique<UserInput>();
        Frames(1);
    }

    // Touches the centre of the named button, which must exist. Lifting is reported at the button
    // given here, wherever the finger was before.
    void Finger(int finger, const char* button, bool down) {
        const Vector2 place = Hands::Describe(*Hands::Find(button)).Place.Centre();
        Input::Get().FeedTouch(finger, down ? Touch::Phase::Began : Touch::Phase::Ended, place);
        Frames(1);
        input->Update();
    }
    void Key(const char* key, bool down) {
        Input::Get().FeedKey(key, down);
        Frames(1);
        input->Update();
    }
    // "left jump": what is asked for.
    std::string Requests() const {
        // The table fixes the order of the words, whatever was pressed first; each ends in a
        // space, as the expected texts do.
        static constexpr std::pair<AutoMoves, const char*> NAMES[] = {{AutoMoves::AutoLeft, "left "},
                                                                      {AutoMoves::AutoRight, "right "},
                                                                      {AutoMoves::AutoJump, "jump "},
                                                                      {AutoMoves::LandingRoll, "roll "}};
        std::string all;
        for (const auto& [request, name] : NAMES)
            if (input->GetUserRequest(request)) all += name;
        return all;
    }

    std::unique_ptr<UserInput> input;
};

TEST_F(UserInputTest, ButtonsAndKeysAskForTheSame) {
    Finger(1, "LeftButton", true);
    EXPECT_EQ(Requests(), "left ");
    Finger(2, "RightButton", true);
    EXPECT_EQ(Requests(), "left ") << "the first one counts";
    // The second finger does not take over when the first is lifted, although it is still down.
    Finger(1, "LeftButton", false);
    EXPECT_EQ(Requests(), "");
    Finger(2, "RightButton", false);

    Finger(1, "RightButton", true);
    Finger(2, "JumpButton", true);
    EXPECT_EQ(Requests(), "right jump roll ");
    // Roll lasts as long as the button is held, whereas jump stays until ClearJumpRequest.
    Finger(2, "JumpButton", false);
    EXPECT_EQ(Requests(), "right jump ") << "a jump is asked for until somebody takes it";
    input->ClearJumpRequest();
    Finger(1, "RightButton", false);
    EXPECT_EQ(Requests(), "");

    Key("Left", true);
    Key("Space", true);
    EXPECT_EQ(Requests(), "left jump roll ");
    // Space is still down here. Clearing the jump must not let the held key ask for it again,
    // while the roll goes on.
    input->ClearJumpRequest();
    Key("Right", true);
    EXPECT_EQ(Requests(), "roll ") << "a held key is one jump; both ways are none";
}

TEST_F(UserInputTest, KeysAndTapsOnAMenuAreNotForTheLevelBelow) {
    // Time stands still as it does under a menu. The key and the tap begin and end in that time,
    // and the update after it starts again must find nothing left of them.
    Loop::Get().SetTimeScale(0);
    Key("Space", true);
    Key("Space", false);
    Input::Get().FeedTouch(1, Touch::Phase::Began, {900, 600});
    Frames(2);
    input->Update();
    Input::Get().FeedTouch(1, Touch::Phase::Ended, {900, 600});
    Frames(2);
    Loop::Get().SetTimeScale(1);
    input->Update();
    EXPECT_EQ(Requests(), "");
    EXPECT_FALSE(input->GetUserRequest(AutoMoves::PerformAction));
}

TEST_F(UserInputTest, OneFingerAloneMakesARunningJump) {
    const auto tap = [&](int finger, const char* button) {
        Finger(finger, button, true);
        Finger(finger, button, false);
    };
    // Press and release take a frame each, so the arrow is already up when the jump button is
    // touched. After 50 frames it still counts, after the 120 further down it does not.
    tap(Touch::MOUSE, "RightButton");
    Frames(50);  // the way to the other button
    tap(Touch::MOUSE, "JumpButton");
    EXPECT_EQ(Requests(), "right jump ");
    input->ClearJumpRequest();
    EXPECT_EQ(Requests(), "") << "the jump is all that the arrow still counts for";

    tap(1, "LeftButton");
    Frames(120);
    tap(1, "JumpButton");
    EXPECT_EQ(Requests(), "jump ") << "that was long ago";
    input->ClearJumpRequest();

    // Here the arrow is held while another finger jumps. After that, letting go of the arrow ends
    // the run at once, even though the next jump follows within a few frames.
    Finger(1, "LeftButton", true);
    tap(2, "JumpButton");
    Finger(1, "LeftButton", false);
    input->ClearJumpRequest();
    tap(2, "JumpButton");
    EXPECT_EQ(Requests(), "jump ") << "who can hold both lets go on purpose";
}

TEST_F(UserInputTest, AThumbMaySlideFromOneButtonToTheOther) {
    // Feeds no update to UserInput: the requests must follow the finger after a frame alone.
    const auto slide = [&](Vector2 place) {
        Input::Get().FeedTouch(1, Touch::Phase::Moved, place);
        Frames(1);
    };
    const Vector2 left = Hands::Describe(*Hands::Find("LeftButton")).Place.Centre();
    Finger(1, "RightButton", true);
    slide(left + Vector2(0, 300));
    EXPECT_EQ(Requests(), "right ") << "beside the buttons it goes on";
    slide(left);
    EXPECT_EQ(Requests(), "left ");
    // A second finger on the other button does not take the direction from the thumb that slid
    // there first.
    Finger(2, "RightButton", true);
    EXPECT_EQ(Requests(), "left ");
    Finger(2, "RightButton", false);
    EXPECT_EQ(Requests(), "left ");
    Finger(1, "LeftButton", false);
    EXPECT_EQ(Requests(), "");
}

TEST_F(UserInputTest, FadedButtonsAreSilentAndKeysAreNot) {
    Finger(1, "RightButton", true);
    input->UIInput->UIFadeOut();
    EXPECT_EQ(Requests(), "");
    Key("Space", true);
    EXPECT_EQ(Requests(), "jump roll ");
    // 60 steps of 0.02 make 1.2 seconds of game time between fading out and fading in.
    for (int step = 0; step < 60; ++step) input->GameUpdate(0.02f);
    input->UIInput->UIFadeIn();
    EXPECT_EQ(Requests(), "right jump roll ") << "the finger is still there";
}

TEST_F(UserInputTest, TheLastIconBringsTheJumpBack) {
    // Looks the button up afresh each time, so it shows the picture of the moment.
    const auto picture = [] { return Hands::Find("JumpButton")->Get<Image>()->Sprite; };
    const auto jump = picture(), icon = Resources::Get().Load<Sprite>("Textures/UI/Kit:star");
    input->UIInput->SetIcon(icon, true);
    input->UIInput->SetIcon(icon, false);
    EXPECT_EQ(picture(), icon);
    EXPECT_LT(Hands::Find("JumpParent")->Transform.LocalScale().x, 0);
    input->UIInput->ClearIcon();
    EXPECT_EQ(picture(), icon) << "another one is still shown";
    input->UIInput->ClearIcon();
    // One call more than there were icons; it must leave the jump picture in place.
    input->UIInput->ClearIcon();
    EXPECT_EQ(picture(), jump);
    EXPECT_GT(Hands::Find("JumpParent")->Transform.LocalScale().x, 0);
    EXPECT_EQ(Hands::Find("JumpParent/Background"), nullptr);
}
