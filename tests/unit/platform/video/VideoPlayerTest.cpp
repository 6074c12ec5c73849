// Films: whatever happens to them, the game hears of the pause and of its end, and stands between.
#include <chrono>
#include <fstream>

#include "platform/input/Input.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/video/FilmControls.h"
#include "platform/video/VideoPlayer.h"
#include "service/FilmService.h"
#include "support/Folders.h"
#include "support/TinyWorld.h"
#include "support/WebServer.h"

using namespace Platform;

namespace {

// Shared by the Spectator and the tests; Open empties it, so that each test starts with a blank
// page.
std::vector<std::string> journal;

// Stands for the game: it notes when it is paused, when it comes back and each frame it gets. A
// "frame" between "paused" and "back" would mean that the game ran on behind the film.
class Spectator : public Component {
public:
    void OnPaused(bool paused) override { journal.push_back(paused ? "paused" : "back"); }
    void OnFrame() override { journal.push_back("frame"); }
    COMPONENT(Spectator, Component)
};
REGISTER_COMPONENT(Spectator)

using Lines = std::vector<std::string>;

class VideoPlayerTest : public TinyWorld {
protected:
    void Open(Display display) {
        // The settings have to be in place before Runtime starts the platform with them.
        settings.Display = display;
        settings.Window.Size = {320, 180};
        Runtime();
        Object::Make("spectator").Add<Spectator>();
        journal.clear();
    }
    // Shows a film as the window's loop does it, until it ends. Gives the number of its frames.
    int Watch(const VideoPlayer::Request& film, const std::function<void(int frame)>& touch) {
        VideoPlayer::Get().Play(film);
        int frame = 0;
        // The touch comes before the Frame, so input fed in frame n counts in that same frame. A
        // film that ends in frame n gives n + 1. The game's own frames are not run here.
        for (; VideoPlayer::Get().Wanted(); ++frame) {
            touch(frame);
            VideoPlayer::Get().Frame();
        }
        return frame;
    }

    const std::string film = TestsFolder() + "/unit/platform/video/film.webm";  // 4 seconds of red
};

}  // namespace

TEST_F(VideoPlayerTest, WithoutAWindowItIsOverInTheNextFrame) {
    Open(Display::None);
    VideoPlayer::Get().Play({film});
    EXPECT_TRUE(journal.empty()) << "nobody is told inside the call";
    Frames(2);
    // Both calls come in the first of the two frames and ahead of its OnFrame, so the game misses
    // no frame.
    EXPECT_EQ(journal, (Lines{"paused", "back", "frame", "frame"}));
}

TEST_F(VideoPlayerTest, AFilmRunsToItsEndWhileTheGameStands) {
    Open(Display::OffScreen);
    auto begin = std::chrono::steady_clock::now();
    // Jumps ahead on the bar in every second, so that most of the film is skipped.
    Watch({film}, [&](int frame) {
        if (frame == 1) begin = std::chrono::steady_clock::now();  // its library is there
        // Press and release lie one frame apart, first in frames 30 and 31, then again 60 frames
        // later.
        if (frame % 60 == 30) Input::Get().FeedTouch(0, Touch::Phase::Began, {1650, 100});
        if (frame % 60 == 31) Input::Get().FeedTouch(0, Touch::Phase::Ended, {1650, 100});
    });
    const auto time = std::chrono::steady_clock::now() - begin;
    // The first jump comes 29 frames after the clock starts, about 0.48 seconds at 60 frames a
    // second, so a shorter time would mean that the film hardly ran. The upper limit lies below
    // its 4 seconds and proves that the jumps work.
    EXPECT_GT(time, std::chrono::milliseconds(400));
    EXPECT_LT(time, std::chrono::milliseconds(3500));
    // The exact list also shows that the Spectator got no frame during the film.
    EXPECT_EQ(journal, (Lines{"paused", "back"}));
    Frames(1);
    EXPECT_EQ(journal.back(), "frame");
}

TEST_F(VideoPlayerTest, AFilmThatCantBeOpenedLeadsBack) {
    Open(Display::OffScreen);
    const std::string text = (folder / "no film.webm").string();
    // The unnamed stream closes at the end of this statement, so the text is on the disk before
    // the player opens it.
    std::ofstream(text) << "This is no film.";
    // Four ways to fail: no such file, an address without a host, a source that is neither file
    // nor web, and a file whose content is no film.
    for (const std::string& address : {std::string("missing.webm"), std::string("https://"), std::string("lavfi://testsrc"), text}) {
        journal.clear();
        Watch({address}, [](int) {});
        EXPECT_EQ(journal, (Lines{"paused", "back"})) << address;
        // Taking the faults also empties them, or the second address would count two.
        EXPECT_EQ(TakeFaults().size(), 1u) << address;
    }
}

// The network may come back, so the film waits for it; but nobody has to.
TEST_F(VideoPlayerTest, AFilmThatBreaksOffCanBeLeft) {
    Open(Display::OffScreen);
    WebServer server;
    const FilmService films(TestsFolder() + "/unit/platform/video");
    films.AddTo(server.Routes(), [] { return true; });
    const auto begin = std::chrono::steady_clock::now();
    const auto passed = [&] { return std::chrono::steady_clock::now() - begin; };
    bool pressed = false, released = false;
    Watch({server.Address() + "/films/film.webm"}, [&](int) {
        const Vector2 close = {1820, 980};
        // Looks at pressed before the next line can set it, so the release comes one frame after
        // the press. Each exchange lets its touch through once.
        if (pressed && !std::exchange(released, true)) return Input::Get().FeedTouch(0, Touch::Phase::Ended, close);
        if (passed() > std::chrono::seconds(5) && !std::exchange(pressed, true)) Input::Get().FeedTouch(0, Touch::Phase::Began, close);
    });
    // The press comes after 5 seconds, which leaves less than 4 for the player to let go.
    EXPECT_LT(passed(), std::chrono::seconds(9));
    EXPECT_EQ(journal, (Lines{"paused", "back"}));
    // Taken without a count, as the test makes no claim about their number.
    TakeFaults();
}

TEST_F(VideoPlayerTest, ThePlayerCanEndIt) {
    Open(Display::OffScreen);
    constexpr int GIVEN_UP = 10;  // the frame in which Escape ends a film that goes on
    // Presses in frame 2 and releases in frame 4. If that ends the film, the result stays below
    // GIVEN_UP; if not, Escape ends it in frame 10 and Watch gives 11.
    const auto watch = [&](VideoControls controls, Vector2 tap) {
        return Watch({film, {}, controls}, [&](int frame) {
            if (frame == 2) Input::Get().FeedTouch(0, Touch::Phase::Began, tap);
            if (frame == 4) Input::Get().FeedTouch(0, Touch::Phase::Ended, tap);
            if (frame != GIVEN_UP) return;
            Input::Get().FeedKey("Escape", true);
            Input::Get().FeedKey("Escape", false);
        });
    };
    const Vector2 close = {1820, 980}, elsewhere = {900, 500};
    EXPECT_LT(watch(VideoControls::Full, close), GIVEN_UP);
    EXPECT_LT(watch(VideoControls::Minimal, close), GIVEN_UP);
    EXPECT_LT(watch(VideoControls::CancelOnInput, elsewhere), GIVEN_UP);
    EXPECT_EQ(watch(VideoControls::Full, elsewhere), GIVEN_UP + 1);
    // Without controls a tap on the place of the button does nothing, yet Escape still ends the
    // film.
    EXPECT_EQ(watch(VideoControls::None, close), GIVEN_UP + 1);
}

TEST_F(VideoPlayerTest, MinimisingDuringAFilmIsNotItsEnd) {
    Open(Display::OffScreen);
    Watch({film}, [](int frame) {
        if (frame == 2) Loop::Get().Pause(true);
        if (frame == 4) Loop::Get().Pause(false);
        // From frame 5 on the loop's own pause has come and gone, but the film still holds the
        // game: there must be no second "paused" and no early "back".
        if (frame < 5) return;
        EXPECT_EQ(journal, (Lines{"paused"}));
        // Ends the film by hand, to spare the test the rest of its 4 seconds.
        if (frame == 6) Input::Get().FeedKey("Escape", true);
    });
    EXPECT_EQ(journal, (Lines{"paused", "back"}));
}
