// Whatever a child does in the editor of posts, it goes on working, and keeps nothing that is gone.
#include <random>

#include "platform/core/Random.h"
#include "platform/devices/Cameras.h"
#include "platform/input/Input.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Scenes.h"
#include "platform/screen/Button.h"
#include "platform/sound/Microphone.h"
#include "support/EditorGame.h"

using namespace Game;
using Platform::Input;
using Platform::Touch;
using Platform::Vector2;

// Some minutes for each seed; more of both make it an hour.
class PostUnrest : public EditorGame, public testing::WithParamInterface<int> {
protected:
    // Counted in the time of the game, which is made of frames, and not by the clock.
    static constexpr int MINUTES = 3;

    // Both must be there before the editor opens, or the tools for photos and voices would never
    // be played with.
    PostUnrest() {
        Platform::Cameras::Get().TestPattern = true;
        Platform::Microphone::Get().Pretended = [](double) { return 0.2f; };
    }

    // Gives 0 up to count - 1, so count must not be 0. Every choice is drawn from the one
    // generator, so another draw in between changes all that follow.
    int OneOf(int count) { return static_cast<int>(chance() % count); }
    Vector2 Anywhere() { return {static_cast<float>(OneOf(1920)), static_cast<float>(OneOf(1080))}; }
    Vector2 OnPicture() {
        const Platform::Rect picture = Picture();
        // From 0 to 99 hundredths of the width and height, so the point lies on the picture.
        return picture.Min + picture.Size() * Vector2(OneOf(100), OneOf(100)) / 100.0f;
    }

    void TapAButton() {
        std::vector<Platform::Rect> places;
        // ExitButton is passed over so that the play stays in the editor. Other buttons may still
        // lead out, and the test then opens it again.
        for (const Hands::Element& element : Hands::Shown())
            if (element.Kind == "Button" && element.Node->Name != "ExitButton") places.push_back(element.Place);
        if (!places.empty()) Hands::TapAt(places[OneOf(static_cast<int>(places.size()))].Centre());
    }
    // Up to three fingers, which come and go as they like.
    void Fiddle() {
        for (int i = 0; i < 30; ++i) {
            const int finger = OneOf(3);
            // The numbers stand for the phases in their order of declaration. The 1 comes up four
            // times in seven, and nothing checks whether a finger was down before.
            const auto state = static_cast<Touch::Phase>(std::array{0, 1, 1, 1, 1, 3, 4}[OneOf(7)]);
            Input::Get().FeedTouch(finger, state, Hands::Find("PrayerCreationToolCanvas") ? OnPicture() : Anywhere());
            Frames(OneOf(3));
        }
        // A finger that stayed down would disturb every act that follows.
        for (int finger = 0; finger < 3; ++finger) Input::Get().FeedTouch(finger, Touch::Phase::Ended, {0, 0});
    }
    void Act() {
        // Numbers 5 to 8 all tap a button, so that happens four times in nine and the others once
        // each.
        switch (OneOf(9)) {
            case 0: return Hands::TapAt(Anywhere());
            case 1: return Fiddle();
            case 2: return Input::Get().FeedText(std::array{"Hi", "\b\b", "\n", "Čudo ž", "   "}[OneOf(5)]);
            case 3: Input::Get().FeedMouse(Anywhere()); return Input::Get().FeedScroll(static_cast<float>(OneOf(9) - 4));
            case 4: return Input::Get().FeedKey("Shift", OneOf(2) == 0);
            default: return TapAButton();
        }
    }

    // Out of whatever is open, with an empty post.
    void BeginAnew() {
        // An act may have left Shift held, and the wheel would then turn instead of scale.
        Input::Get().FeedKey("Shift", false);
        Frames(60);  // until all fingers are up
        OpenEditor(PrayerVisibilityType::Private);
        if (CanPost()) {  // what wasn't finished lies there again
            Hands::Tap("DeleteButton");
            Frames(60);
            Hands::Tap("QuitPopupCanvas/Confirm");
            Frames(60);
            OpenEditor(PrayerVisibilityType::Private);  // without what its tools had made
        }
        EXPECT_FALSE(CanPost());
        // The objects are counted after this, so each count has to be made with the same tool
        // open.
        Choose("StickersButton");
    }
    // By name, how many there are more than the first time.
    std::map<std::string, int> MoreObjects() {
        // The first call only remembers its count and finds nothing more. Later ones list the
        // names that have grown: 3 at first and 5 now gives 2. A name that wasn't there at first
        // counts from 0, and fewer objects are not reported.
        std::map<std::string, int> count;
        const std::function<void(const Platform::Object&)> add = [&](const Platform::Object& object) {
            ++count[object.Name];
            for (const Platform::Object* child : object.Children()) add(*child);
        };
        for (const Platform::Object* root : Platform::Scenes::Get().AllRoots()) add(*root);
        if (firstObjects.empty()) firstObjects = count;
        std::map<std::string, int> more;
        for (const auto& [name, number] : count)
            if (number > firstObjects[name] && !name.starts_with("Audio/")) more[name] = number - firstObjects[name];
        return more;
    }

    std::map<std::string, int> firstObjects;
    // The parameter is known before the fixture is made, so it can be used here. The same seed
    // gives the same row of numbers.
    std::mt19937 chance{static_cast<unsigned>(GetParam())};
};

TEST_P(PostUnrest, LeavesTheEditorWorking) {
    Open();
    Choose("TextButton");  // the keyboard's line stays from now on
    BeginAnew();
    // Only to remember the first count, taken in the same state in which BeginAnew leaves the
    // editor each time.
    MoreObjects();
    // Looked at only between rounds, so the last round is played to its end.
    while (Platform::Loop::Get().GameTime() < MINUTES * 60) {
        for (int i = 0; i < 400; ++i) {
            Act();
            // Mostly 0 to 3 frames, so that acts fall into each other. One time in four it is up
            // to 59, long enough for something to open.
            Frames(OneOf(4) ? OneOf(4) : OneOf(60));
            if (!Hands::Find("PrayerCreationToolCanvas")) OpenEditor(PrayerVisibilityType::Private);
        }
        BeginAnew();
        EXPECT_EQ(MoreObjects(), (std::map<std::string, int>())) << "kept for nothing";
        ASSERT_FALSE(CanPost());
        // After all the unrest a sticker can still be added and taken back. If not, further rounds
        // would tell nothing, so the test stops.
        Choose("StickersButton");
        AddSticker();
        Frames(40);
        ASSERT_TRUE(CanPost());
        Hands::Tap("UndoLayerButton");
        Frames(10);
        ASSERT_FALSE(CanPost());
    }
}

// The end isn't included, so the seeds are 1, 2 and 3.
INSTANTIATE_TEST_SUITE_P(Seeds, PostUnrest, testing::Range(1, 4));
