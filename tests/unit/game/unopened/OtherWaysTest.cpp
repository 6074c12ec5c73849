// States that only the developers' menu enters: each can be used, and leads back to the city.
#include "game/data/profile/VornProfile.h"
#include "game/manager/WaysOut.h"
#include "game/theatre/PullVideoListTask.h"
#include "game/unopened/StoryTextScroller.h"
#include "game/unopened/TimelineState.h"
#include "game/unopened/VideoState.h"
#include "platform/screen/Hands.h"
#include "support/CommunityGame.h"
#include "support/ScreenWorld.h"

using namespace Game;
namespace Hands = Platform::Hands;

class OtherWays : public CommunityGame {
protected:
    OtherWays() {
        Start();
        Play();
    }
    // Some seconds of play at most.
    void Await(const std::string& element) {
        // Up to 1800 frames, ending as soon as the element is there. Frames pass faster than real
        // time, so each tenth one sleeps for a millisecond, about 180 ms in all, in which other
        // threads can answer.
        for (int i = 0; i < 1800 && !Hands::Find(element); ++i) {
            Frames(1);
            if (i % 10 == 0) std::this_thread::sleep_for(std::chrono::milliseconds(1));  // the service's turn
        }
        // A failed ASSERT leaves only this method, not the test that called it. The message names
        // the element and the first fault the game noted, if there is one.
        ASSERT_TRUE(Hands::Find(element)) << element << (manager->faults.empty() ? "" : ": " + manager->faults.front());
    }
};

TEST_F(OtherWays, TheWardrobeStandsAlone) {
    // The result tells whether the move was accepted; without it there would be no wardrobe to
    // wait for.
    ASSERT_TRUE(ContentDefines::HandleMoveToContentType(*manager, ContentDefines::ContentType::XP));
    Await("HairButton");
    Hands::Tap("WardrobeRoomCanvas/CloseButton");
    Await("OlvaneMapCanvas");
}

TEST_F(OtherWays, TheHallsScreenBearsToBeWithoutTheHall) {
    manager->SetNextState<TimelineState>();
    Await("TimelineCanvas");
    // The screen has to run for a while and not merely open, since a fault could also come from
    // its updates.
    Frames(60);
    Hands::Tap("backButton");
    Await("OlvaneMapCanvas");
}

TEST_F(OtherWays, AFilmIsSeenFromTheCity) {
    const auto film = std::make_shared<Theatre::VideoPlayerArgs>();
    int over = 0;
    film->OnVideoComplete = [&] { ++over; };
    // The list comes later, through the callback, which fills the arguments from the first film.
    // The list must therefore hold at least one.
    std::make_shared<Theatre::PullVideoListTask>(0)->Execute([&](const std::shared_ptr<Theatre::VideoResponse>& films) {
        film->VideoId = films->Videos.front()->Id;
        film->VideoFilename = films->Videos.front()->VideoUrl;
    });
    // The state needs to know which film to play, so it is entered only once the answer has filled
    // in the id.
    ASSERT_TRUE(Wait([&] { return !film->VideoId.empty(); }));
    manager->SetNextState<Theatre::VideoState>(std::make_shared<Theatre::VideoStateChangeArgs>(film));
    // Nothing is tapped here: the state finds its own way back when the film is over. It must then
    // have called back once and counted one film as watched.
    Await("OlvaneMapCanvas");
    EXPECT_EQ(over, 1);
    EXPECT_EQ(manager->Profile().VideosWatched, 1);
}

TEST_F(ScreenWorld, AStoryScrollsByItself) {
    Platform::Object& panel = MakePicture("Panel", {0, 0}, {100, 100});
    auto& group = panel.Add<Platform::OpacityGroup>();
    auto& bar = MakePicture("Bar", {0, 0}, {10, 100}).Add<Platform::ScrollBar>();
    auto& text = Platform::Object::MakeElement("Text", &panel).Add<Platform::Text>();
    text.text = "In the beginning";
    StoryTextScroller scroller;
    int ends = 0;
    // The scroll takes 10 seconds, driven only by the times given to GameUpdate, so no frames are
    // needed.
    scroller.Scroll(
        text, group, &bar, 10, [&] { ++ends; }, true);
    // A change made during the scroll does not last: at the end the text is again what it was when
    // Scroll was called.
    text.text = "changed";
    EXPECT_FALSE(group.interactable);
    scroller.GameUpdate(4);
    // The bar runs from 1 down to 0: after 4 of 10 seconds it stands at 1 - 0.4 = 0.6.
    EXPECT_NEAR(bar.Value(), 0.6f, 0.001f);
    // Makes 11 seconds, one too many. The bar stops at 0 instead of going below it, the end is
    // told and the group can be used again.
    scroller.GameUpdate(7);
    EXPECT_EQ(bar.Value(), 0);
    EXPECT_EQ(ends, 1);
    EXPECT_TRUE(group.interactable);
    EXPECT_FALSE(scroller.IsScrolling);
    EXPECT_EQ(text.text, "In the beginning");
    // An update after the end must not tell it a second time.
    scroller.GameUpdate(1);
    EXPECT_EQ(ends, 1);
}
