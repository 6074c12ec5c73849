/*
 * Opens the game's window with SDL, shows finished pictures in it and turns its events into input.
 * Three measures are in play: window units, pixels, and the game's screen, which is 1080 high
 * whatever the window's size. The picture is the largest area of the screen's shape that fits into
 * the pixels, and what remains becomes borders. PollEvents passes events on and tells whether to
 * continue; Present then shows the frame and sets the picture's size for the next. A Guest borrows
 * the window for other drawing and gets an OpenGL context of its own.
 */
#include "platform/app/Window.h"

#include <SDL.h>

#include <algorithm>
#include <set>
#include <stdexcept>

#include "platform/input/Input.h"
#include "platform/input/OnScreenKeyboard.h"
#include "platform/render/Graphics.h"
#include "platform/render/Texture.h"
#include "platform/scene/Loop.h"

namespace Platform {
namespace {

constexpr float SCREEN_HEIGHT = 1080;
constexpr float NARROWEST = 4.0f / 3;  // screens are laid out for this shape and wider ones; narrower windows get borders

// Adds SDL's latest error, so call it before another SDL call can replace that.
[[noreturn]] void Fail(const std::string& what) {
    throw std::runtime_error(what + ": " + SDL_GetError());
}

// The largest of the wanted shape that the display has room for, beside its panels and below the window's title.
glm::ivec2 FittingSize(glm::ivec2 wanted) {
    constexpr int TITLE = 36;
    SDL_Rect room;
    // A display that can't tell its room leaves the wanted size as it is.
    if (SDL_GetDisplayUsableBounds(0, &room) != 0 || room.w <= 0 || room.h <= TITLE) return wanted;
    // The tighter direction decides, and nothing is enlarged. Wanted 1920 by 1080 in a room of
    // 1366 by 728: 692 of 1080 is the smaller part, about 0.64, which gives about 1230 by 692.
    const Vector2 part = Vector2(room.w, room.h - TITLE) / Vector2(wanted);
    return Vector2(wanted) * std::min({part.x, part.y, 1.0f});
}

// Both keys of a pair count as one; the rest is called as the system calls it.
std::string KeyName(SDL_Keycode key) {
    switch (key) {
        case SDLK_LSHIFT:
        case SDLK_RSHIFT: return "Shift";
        case SDLK_LCTRL:
        case SDLK_RCTRL: return "Ctrl";
        case SDLK_KP_ENTER: return "Return";
        case SDLK_AC_BACK: return "Escape";  // a phone's way back
        default: return SDL_GetKeyName(key);
    }
}

bool IsForFullScreen(const SDL_KeyboardEvent& key) {
    return key.keysym.sym == SDLK_F11 || (key.keysym.sym == SDLK_RETURN && (key.keysym.mod & KMOD_ALT));
}

}  // namespace

Window::Window(Display display, const WindowSettings& settings) {
    if (display == Display::OffScreen) {
        // The driver is chosen when the video system starts, so this must be set before.
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // nobody looks for its events, so Ctrl+C has to end the program itself
    }
    // A finger is a touch, the mouse is another one; neither plays the other.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) Fail("There is no display");
    // When no display can be reached, one that nobody sees takes its place.
    const std::string driver = SDL_GetCurrentVideoDriver();
    if (display == Display::Window && (driver == "offscreen" || driver == "dummy")) {
        // The destructor doesn't run for a constructor that throws, so the video system is closed
        // here.
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        throw std::runtime_error("The display can't be reached");
    }

    // These count for windows and contexts made later, so they come before both.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);  // the window only shows what was drawn elsewhere
    const glm::ivec2 size = display == Display::Window ? FittingSize(settings.Size) : settings.Size;
    const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI |
                         (settings.FullScreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0) |
                         (size != settings.Size ? SDL_WINDOW_MAXIMIZED : 0);  // a small display is all for the game
    window = SDL_CreateWindow(settings.Title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y, flags);
    // A window that could not be made is null here; RenewContext then fails as well, so both
    // failures are cleaned up in one place.
    try {
        RenewContext();
    } catch (const std::exception&) {
        if (window) SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        throw;
    }

    // The density is worked out from the picture's size, which depends on the screen's size, so
    // this order matters.
    screenSize = ScreenSizeFor(PixelSize());
    MeasureDensity();
}

// Only the width varies. A shape of 1920 by 1200 gives 1728 by 1080; an upright one of 1080 by
// 1920 is narrower than 4:3 and gives 1440 by 1080.
Vector2 Window::ScreenSizeFor(glm::ivec2 shape) {
    return {std::round(SCREEN_HEIGHT * std::max(static_cast<float>(shape.x) / static_cast<float>(shape.y), NARROWEST)), SCREEN_HEIGHT};
}

Window::~Window() {
    // The context goes before the window it draws in, and both before the video system.
    SDL_GL_DeleteContext(context);
    SDL_DestroyWindow(window);
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

// On dense displays this is more than the window's size in its own units. At least 1 each way,
// since others divide by it.
glm::ivec2 Window::PixelSize() const {
    glm::ivec2 size;
    SDL_GL_GetDrawableSize(window, &size.x, &size.y);
    return glm::max(size, glm::ivec2(1));
}

// A window of 800 by 1000 pixels has a screen of 1440 by 1080. The width is the tighter side, so
// the picture is 800 by 600, with borders above and below.
glm::ivec2 Window::PictureSize() const {
    const Vector2 pixels = PixelSize();
    return glm::max(glm::ivec2(glm::round(screenSize * std::min(pixels.x / screenSize.x, pixels.y / screenSize.y))), glm::ivec2(1));
}

// The window with its borders, in the screen's units: for 800 by 1000 pixels around a picture of
// 800 by 600, that is 1440 by 1800.
Vector2 Window::WholeSize() const {
    return Vector2(PixelSize()) / Vector2(PictureSize()) * screenSize;
}

void Window::ToggleFullScreen() {
    if (SDL_GetWindowFlags(window) & SDL_WINDOW_FULLSCREEN_DESKTOP) {
        SDL_SetWindowFullscreen(window, 0);
        maximised ? SDL_MaximizeWindow(window) : SDL_SetWindowSize(window, size.x, size.y);
    } else {
        // Remembered before the change, because afterwards the window would report its full-screen
        // state and size.
        maximised = SDL_GetWindowFlags(window) & SDL_WINDOW_MAXIMIZED;
        SDL_GetWindowSize(window, &size.x, &size.y);
        SDL_SetWindowFullscreen(window, SDL_WINDOW_FULLSCREEN_DESKTOP);
    }
}

void Window::SetIcon(const Pixels& picture) {
    // The surface only points at these bytes and wants them writable, so the copy has to live
    // until the surface is freed.
    Pixels copy = picture;
    SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormatFrom(copy.Bytes.data(), copy.Width, copy.Height, 32, static_cast<int>(copy.Row()),
                                                           SDL_PIXELFORMAT_RGBA32);
    if (!icon) return;
    SDL_SetWindowIcon(window, icon);  // keeps a copy
    SDL_FreeSurface(icon);
}

void Window::ShowMessage(const std::string& title, const std::string& text) {
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
}

void Window::Present() {
    Graphics::Get().Show(PixelSize());
    Swap();
    Graphics::Get().SetPictureSize(PictureSize());  // from the next frame on
}

void Window::RenewContext() {
    // What was made in the old context goes with it, so Graphics has to leave before a renewal and
    // return after it. On the first call there is no context yet, which SDL accepts.
    SDL_GL_DeleteContext(context);
    context = window ? SDL_GL_CreateContext(window) : nullptr;
    if (!context) Fail("The display can't draw with OpenGL ES 3.0");
    // The interval belongs to the current context, so each new one needs it again.
    SDL_GL_SetSwapInterval(1);
}

void Window::Swap() {
    SDL_GL_SwapWindow(window);
    // Some displays are faster than the game may run.
    constexpr std::uint64_t FRAME = 1000 / Loop::TARGET_RATE;
    // Waits out the rest of the frame in whole milliseconds. At a rate of 60, FRAME would be 16:
    // after 9 ms it waits 7 more, and from 15 ms on it doesn't wait, as a delay may take longer
    // than asked.
    const std::uint64_t passed = SDL_GetTicks64() - lastPresent;
    if (passed < FRAME - 1) SDL_Delay(static_cast<Uint32>(FRAME - passed));
    lastPresent = SDL_GetTicks64();
}

// Graphics lets go while its context still exists; only then does the guest get a fresh one.
Window::Guest::Guest(Window& host) : host(host) {
    Graphics::Get().Leave();
    host.RenewContext();
}

// The other way round: the guest's context is replaced first, so that Graphics returns to a new
// one with none of the guest's state.
Window::Guest::~Guest() {
    host.RenewContext();
    Graphics::Get().Return();
}

void* Window::Guest::Function(const char* name) {
    return SDL_GL_GetProcAddress(name);
}

// --- What comes in ---

// How large a finger is on the game's screen.
void Window::MeasureDensity() {
    float dots = 0;
    // An unknown display leaves the earlier value in place. A failed look-up of the index is
    // negative and falls back to the first display.
    if (SDL_GetDisplayDPI(std::max(SDL_GetWindowDisplayIndex(window), 0), &dots, nullptr, nullptr) != 0 || dots <= 0) return;
    // Converts dots of the display into units of the screen: 96 dots per inch with a picture 540
    // high make 192.
    Input::Get().DotsPerInch = dots * SCREEN_HEIGHT / static_cast<float>(PictureSize().y);
}

bool Window::PollEvents() {
    SDL_Event event;
    while (SDL_PollEvent(&event)) Handle(event);
    // A phone shows its keyboard while somebody types.
    const bool typing = bool(OnScreenKeyboard::Current());
    // Switches only when the wanted state differs from the actual one, not in every frame.
    if (typing != (SDL_IsTextInputActive() == SDL_TRUE)) typing ? SDL_StartTextInput() : SDL_StopTextInput();
    return open;
}

// Takes parts of the window from its top left corner and gives a place counted from the bottom
// left of the picture. In a window of 800 by 1000 with a picture of 800 by 600, the middle is
// pixel 400, 500; less the border of 200 below it is 400, 300, which is 720, 540 on the screen.
// Places in the borders lie outside the screen.
Vector2 Window::ToScreen(float x, float y) const {
    const Vector2 pixels = PixelSize(), picture = PictureSize();
    const Vector2 place = Vector2(x, 1 - y) * pixels - (pixels - picture) * 0.5f;
    return place / picture * screenSize;
}

// Gives the system's finger ids small numbers, which stay the same while a finger is down. With 0
// and 1 down, lifting 0 makes that number free for the next finger.
int Window::FingerNumber(std::int64_t device, bool ended) {
    if (const auto known = fingers.find(device); known != fingers.end()) {
        const int number = known->second;
        if (ended) fingers.erase(known);
        return number;
    }
    std::set<int> taken;
    for (const auto& [id, number] : fingers) taken.insert(number);
    int number = 0;
    while (taken.contains(number)) ++number;
    // The end of a finger that was not known gets a number but is not kept, or that number would
    // stay taken.
    if (!ended) fingers[device] = number;
    return number;
}

void Window::Handle(const SDL_Event& event) {
    Input& input = Input::Get();
    Loop& loop = Loop::Get();
    // The mouse comes in window units, not pixels, so it is divided by the window's size. Fingers
    // already come as parts from 0 to 1.
    const auto mousePlace = [&](int x, int y) {
        glm::ivec2 size;
        SDL_GetWindowSize(window, &size.x, &size.y);
        return ToScreen(static_cast<float>(x) / static_cast<float>(size.x), static_cast<float>(y) / static_cast<float>(size.y));
    };
    switch (event.type) {
        case SDL_QUIT: open = false; break;
        case SDL_WINDOWEVENT:
            // The exchange lets only a real change through, so repeated events don't pause or
            // resume the loop twice.
            if (event.window.event == SDL_WINDOWEVENT_MINIMIZED && !std::exchange(minimised, true)) loop.Pause(true);
            if (event.window.event == SDL_WINDOWEVENT_RESTORED && std::exchange(minimised, false)) loop.Pause(false);
            if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
                // The new shape may change the screen's width, and with it the density. Graphics
                // learns the picture's new size in Present.
                screenSize = ScreenSizeFor(PixelSize());
                MeasureDensity();
            }
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) loop.Focus(true);
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) {
                input.FeedTouch(Touch::MOUSE, Touch::Phase::Canceled, input.PointerPosition());  // its release may happen elsewhere
                loop.Focus(false);
            }
            break;
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP: {
            const auto phase = event.type == SDL_FINGERDOWN ? Touch::Phase::Began
                               : event.type == SDL_FINGERUP ? Touch::Phase::Ended
                                                            : Touch::Phase::Moved;
            const int finger = FingerNumber(event.tfinger.fingerId, phase == Touch::Phase::Ended);
            input.FeedTouch(finger, phase, ToScreen(event.tfinger.x, event.tfinger.y));
            break;
        }
        case SDL_MOUSEMOTION:
            input.FeedMouse(mousePlace(event.motion.x, event.motion.y));
            // Movement counts as a touch only while the left button is held; the pointer's place
            // is fed either way.
            if (event.motion.state & SDL_BUTTON_LMASK)
                input.FeedTouch(Touch::MOUSE, Touch::Phase::Moved, mousePlace(event.motion.x, event.motion.y));
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            if (event.button.button == SDL_BUTTON_LEFT)
                input.FeedTouch(Touch::MOUSE, event.type == SDL_MOUSEBUTTONDOWN ? Touch::Phase::Began : Touch::Phase::Ended,
                                mousePlace(event.button.x, event.button.y));
            break;
        case SDL_MOUSEWHEEL: input.FeedScroll(event.wheel.preciseY); break;
        case SDL_KEYDOWN:
            if (IsForFullScreen(event.key)) {
                // A held key repeats and would otherwise flip the window back and forth.
                if (!event.key.repeat) ToggleFullScreen();
                break;
            }
            [[fallthrough]];
        case SDL_KEYUP: input.FeedKey(KeyName(event.key.keysym.sym), event.type == SDL_KEYDOWN); break;
        case SDL_TEXTINPUT: input.FeedText(event.text.text); break;
        default: break;
    }
}

}  // namespace Platform
