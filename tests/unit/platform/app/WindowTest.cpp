// What the system's events become for the game.
#include <SDL.h>

#include <atomic>

#include "platform/app/Window.h"
#include "platform/core/Workers.h"
#include "platform/input/Input.h"
#include "platform/physics/Touches.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Canvas.h"
#include "support/TinyWorld.h"

using namespace Platform;

namespace {

// Writes down what it is told as one line of words, so that a single comparison checks both the
// calls and their order.
class WindowListener : public Component {
public:
    std::string heard;
    void OnPaused(bool paused) override { heard += paused ? "paused " : "back "; }
    void OnFocus(bool focused) override { heard += focused ? "focus " : "lost "; }
    COMPONENT(WindowListener, Component)
};
REGISTER_COMPONENT(WindowListener)

class WindowTest : public TinyWorld {
protected:
    // An off-screen window of half the virtual height: one window pixel is two virtual ones in the
    // tests that don't resize it.
    WindowTest() {
        settings.Display = Display::OffScreen;
        settings.Window.Size = {960, 540};
        Runtime();
        // Opening a window puts events of its own into the queue. They are taken out here, so that
        // the tests meet the events they push themselves.
        SDL_Event leftover;
        while (SDL_PollEvent(&leftover)) {
        }
    }
    // SDL copies the event into its queue, so the local one may go.
    static void Push(SDL_Event event) { SDL_PushEvent(&event); }
    static void Mouse(Uint32 type, int x, int y) {
        SDL_Event event{};
        event.type = type;
        event.button.button = SDL_BUTTON_LEFT;
        event.button.x = x;
        event.button.y = y;
        Push(event);
    }
    // SDL gives fingers as shares of the window from 0 to 1, unlike the mouse, which comes in
    // window pixels.
    static void Finger(Uint32 type, SDL_FingerID id, float x, float y) {
        SDL_Event event{};
        event.type = type;
        event.tfinger.fingerId = id;
        event.tfinger.x = x;
        event.tfinger.y = y;
        Push(event);
    }
    static void WindowEvent(Uint8 what) {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = what;
        Push(event);
    }
    // Takes the pushed events in and then runs one frame, so each call moves the touches on by one
    // step. The result refers to the input's own list; a test that looks at it several times takes
    // a copy.
    const std::vector<Touch>& Touches() {
        EXPECT_TRUE(Window::Get().PollEvents());
        Frames(1);
        return Input::Get().Touches();
    }
};

}  // namespace

TEST_F(TinyWorld, AGameThatNobodyCouldSeeDoesNotBegin) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);  // what is left when no display can be reached
    EXPECT_THROW(Window(Display::Window, {}), std::runtime_error);
    // The variable belongs to the whole process and would otherwise reach the windows of later
    // tests.
    unsetenv("SDL_VIDEODRIVER");
}

TEST_F(WindowTest, TheMouseIsOneTouchInVirtualPixels) {
    Mouse(SDL_MOUSEBUTTONDOWN, 240, 135);
    auto touches = Touches();
    ASSERT_EQ(touches.size(), 1u);
    EXPECT_EQ(touches[0].Finger, Touch::MOUSE);
    // Twice the window's pixels, with y counted from below: 240 * 2 = 480 and (540 - 135) * 2 =
    // 810.
    EXPECT_EQ(touches[0].Position, Vector2(480, 810));
    Mouse(SDL_MOUSEBUTTONUP, 240, 135);
    // A touch that ends is still listed for one frame, so that the game can see the end, and is
    // gone in the next.
    EXPECT_EQ(Touches().at(0).State, Touch::Phase::Ended);
    EXPECT_TRUE(Touches().empty());
}

TEST_F(WindowTest, NothingStaysPressedWhenTheWindowIsLeft) {
    Mouse(SDL_MOUSEBUTTONDOWN, 240, 135);
    Touches();
    WindowEvent(SDL_WINDOWEVENT_FOCUS_LOST);  // the button is released over another window
    // Canceled, not Ended: the game must be able to tell a lost press from a finished one.
    EXPECT_EQ(Touches().at(0).State, Touch::Phase::Canceled);
    EXPECT_TRUE(Touches().empty());
}

TEST_F(WindowTest, ScreensFillWindowsOfEveryShapeThatTheyAreLaidOutFor) {
    Object &shown = Object::Make("shown"), &hidden = Object::Make("hidden");
    for (Object* screen : {&shown, &hidden}) screen->Add<Canvas>();
    // An inactive screen is resized along with the window, too, or at the latest when it is shown;
    // its size is checked below, after it is switched on.
    hidden.SetActive(false);
    // The new size reaches the game through SDL's event, so the events are polled before the
    // picture is presented and a frame lays out the screens.
    const auto resize = [this](int width, int height) {
        SDL_SetWindowSize(SDL_GL_GetCurrentWindow(), width, height);
        EXPECT_TRUE(Window::Get().PollEvents());
        Window::Get().Present();
        Frames(1);
    };
    resize(1000, 500);
    EXPECT_EQ(Window::Get().PictureSize(), glm::ivec2(1000, 500));
    // The height stays at 1080 and the width follows the window's shape: 1080 * 1000 / 500 = 2160.
    EXPECT_EQ(shown.Rect()->Size(), Vector2(2160, 1080));

    resize(960, 1080);
    // The picture gets no narrower than 4:3. At a width of 960 it is 720 high, which leaves
    // borders of (1080 - 720) / 2 = 180 pixels above and below.
    EXPECT_EQ(Window::Get().PictureSize(), glm::ivec2(960, 720));
    EXPECT_EQ(shown.Rect()->Size(), Vector2(1440, 1080)) << "the narrowest";
    hidden.SetActive(true);
    EXPECT_EQ(hidden.Rect()->Size(), Vector2(1440, 1080));
    // 180 pixels of border and 720 of picture make 900, the picture's lower edge.
    Mouse(SDL_MOUSEBUTTONDOWN, 0, 900);
    EXPECT_LT(glm::length(Touches().at(0).Position), 0.01f) << "the picture's lower left corner, above the border";
}

TEST_F(WindowTest, TwoKeysSwitchToFullScreenAndBack) {
    // SDL's flag for desktop full screen contains this bit as well, so either kind counts.
    const auto isFull = [] { return (SDL_GetWindowFlags(SDL_GL_GetCurrentWindow()) & SDL_WINDOW_FULLSCREEN) != 0; };
    const auto press = [&](SDL_Keycode key, Uint16 held) {
        SDL_Event event{};
        event.type = SDL_KEYDOWN;
        event.key.keysym.sym = key;
        event.key.keysym.mod = held;
        Push(event);
        Touches();
        return isFull();
    };
    // Return alone does nothing; it switches only together with Alt, as the last line shows.
    EXPECT_FALSE(press(SDLK_RETURN, 0));
    EXPECT_TRUE(press(SDLK_F11, 0));
    EXPECT_FALSE(press(SDLK_RETURN, KMOD_LALT));
}

TEST_F(WindowTest, FingersKeepTheirSmallNumbers) {
    // The system's finger numbers can be large. The game gets small ones from 0 on, and a finger
    // keeps its number until it is lifted.
    Finger(SDL_FINGERDOWN, 7001, 0.25f, 0.5f);
    Finger(SDL_FINGERDOWN, 7002, 0.5f, 0.5f);
    auto touches = Touches();
    ASSERT_EQ(touches.size(), 2u);
    EXPECT_EQ(touches[0].Finger, 0);
    // 0.25 of 1920 and 0.5 of 1080 virtual pixels.
    EXPECT_EQ(touches[0].Position, Vector2(480, 540));
    EXPECT_EQ(touches[1].Finger, 1);
    Finger(SDL_FINGERUP, 7001, 0.25f, 0.5f);
    // One frame for the lifted finger to be reported as ended, after which its number can be given
    // out again.
    Touches();
    Finger(SDL_FINGERMOTION, 7002, 0.75f, 0.5f);
    Finger(SDL_FINGERDOWN, 7003, 0, 0.5f);
    touches = Touches();
    ASSERT_EQ(touches.size(), 2u);
    // The list isn't ordered by number: the older finger comes first with its 1, the new one
    // follows with the freed 0.
    EXPECT_EQ(touches[0].Finger, 1);
    EXPECT_EQ(touches[0].State, Touch::Phase::Moved);
    EXPECT_EQ(touches[1].Finger, 0) << "free again";
}

TEST_F(WindowTest, TheGameHearsOfPauseFocusAndEnd) {
    auto& listener = Object::Make("listener").Add<WindowListener>();
    // All four wait in the queue together, so one poll has to pass them on in their order.
    for (const Uint8 event :
         {SDL_WINDOWEVENT_FOCUS_LOST, SDL_WINDOWEVENT_MINIMIZED, SDL_WINDOWEVENT_RESTORED, SDL_WINDOWEVENT_FOCUS_GAINED})
        WindowEvent(event);
    EXPECT_TRUE(Window::Get().PollEvents());
    EXPECT_EQ(listener.heard, "lost paused back focus ");
    SDL_Event quit{};
    quit.type = SDL_QUIT;
    Push(quit);
    // False is how the window says that the game should end.
    EXPECT_FALSE(Window::Get().PollEvents());
}

TEST_F(TinyWorld, AFileThatCantBeReadEndsNeitherTheGameNorTheWaiting) {
    Runtime();
    bool heard = false;
    // The job fails, but its second function must run all the same, or whoever waits for the file
    // would wait forever. The error itself becomes one fault.
    Workers::Get().Run([] { throw std::runtime_error("the disk is gone"); }, [&] { heard = true; });
    Frames(2);
    EXPECT_TRUE(heard);
    EXPECT_EQ(TakeFaults().size(), 1u);
}

// The window is closed while files are still being read.
TEST_F(TinyWorld, WorkUnderWayHasAllItNeedsWhenTheGameEnds) {
    // Atomic because the job sets them on another thread while this one reads.
    std::atomic<bool> began = false, hadAll = false;
    auto game = std::make_unique<Platform::Runtime>(settings);
    Workers::Get().Run(
        [&] {
            began = true;
            // Long enough that the game is being taken down while the job is still at work.
            std::this_thread::sleep_for(std::chrono::milliseconds(200));
            hadAll = Loop::Exists();
        },
        {});
    while (!began) std::this_thread::yield();
    // Begins only once the job is running. hadAll can be true only if the job got to look for the
    // Loop before the Loop was gone, so the runtime has to wait for its workers before it removes
    // what they use.
    game.reset();
    EXPECT_TRUE(hadAll);
}
