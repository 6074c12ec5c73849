#pragma once

#include <functional>
#include <map>
#include <string>

#include "platform/core/Maths.h"
#include "platform/core/Single.h"

union SDL_Event;
struct SDL_Window;

namespace Platform {

struct Pixels;

enum class Display {
    None,       // nothing is drawn: tests
    OffScreen,  // drawn by the processor, without any display: pictures of play scripts
    Window,
};

struct WindowSettings {
    std::string Title;
    glm::ivec2 Size = {1920, 1080};
    bool FullScreen = false;
};

// The window with its drawing context, and everything that comes in through it.
class Window : public Single<Window> {
public:
    // Throws std::runtime_error when there is no display, or it can't draw.
    Window(Display display, const WindowSettings& settings);
    ~Window();

    // The game's screen: 1080 high, as wide as the window's shape wants it.
    Vector2 ScreenSize() const { return screenSize; }
    static Vector2 ScreenSizeFor(glm::ivec2 shape);
    glm::ivec2 PixelSize() const;    // of the window now
    glm::ivec2 PictureSize() const;  // of the screen in it; a window narrower than any screen has borders
    Vector2 WholeSize() const;       // with the borders, in virtual pixels

    // Feeds Input with what has happened, and tells Loop of pause, focus and quit. F11 and Alt+Enter switch to full screen and back. False
    // when the player has closed the window.
    bool PollEvents();
    bool Minimised() const { return minimised; }

    // Shows what Graphics has drawn, at the pace of the display.
    void Present();

    void SetIcon(const Pixels& picture);

    // In a window of its own, until somebody closes it: for a program that can't go on.
    static void ShowMessage(const std::string& title, const std::string& text);

    // Lends the whole window to a guest who draws in a context of its own: a film. The game's context goes meanwhile, with all that it
    // holds.
    class Guest {
    public:
        explicit Guest(Window& host);
        ~Guest();
        Guest(const Guest&) = delete;
        Guest& operator=(const Guest&) = delete;

        static void* Function(const char* name);  // of OpenGL ES
        void Present() { host.Swap(); }

    private:
        Window& host;
    };

private:
    void RenewContext();
    void Swap();
    void ToggleFullScreen();
    void Handle(const SDL_Event& event);
    Vector2 ToScreen(float x, float y) const;  // from a fraction of the window, origin upper left
    void MeasureDensity();
    int FingerNumber(std::int64_t device, bool ended);

    Vector2 screenSize;
    SDL_Window* window = nullptr;
    void* context = nullptr;
    bool open = true, minimised = false, maximised = false;  // before it filled the whole screen
    glm::ivec2 size = {0, 0};                                // then, too
    std::uint64_t lastPresent = 0;
    std::map<std::int64_t, int> fingers;  // small numbers, as long as a touch lasts
};

}  // namespace Platform
