#pragma once

#include <chrono>
#include <string>

#include "platform/core/Maths.h"

namespace Platform {

class Film;
class Window;
struct Touch;

// The numbers are those that the game's own lists use.
enum class VideoControls {
    Full = 0,
    Minimal = 1,        // only the button that closes
    CancelOnInput = 2,  // any touch ends the film
    None = 3,
};

// The buttons over a film: close, pause, and a bar to jump with. They hide while nobody touches the screen and the film goes on.
class FilmControls {
public:
    explicit FilmControls(VideoControls kind = VideoControls::Full) : kind(kind) {}

    // Takes this frame's touches. True when they ask for the film's end.
    bool Update(Film& film, const Window& window);
    // What stands over the film, as ASS events for the whole window in virtual pixels.
    std::string Drawing(const Film& film) const;

private:
    bool Handle(Film& film, const Touch& touch, Vector2 point);
    bool Shown(const Film& film) const;

    Rect CloseButton() const { return {sheet - Vector2(160, 164), sheet - Vector2(40, 44)}; }
    Rect PauseButton() const { return {{40, 40}, {160, 160}}; }
    Rect Bar() const { return {{210, 76}, {sheet.x - 60, 124}}; }

    using Clock = std::chrono::steady_clock;

    VideoControls kind;
    Vector2 sheet = {1920, 1080};  // the whole window
    Vector2 lastPointer = {0, 0};
    Clock::time_point lastTouch = Clock::now();
    bool ignored = false;  // this touch only brought the buttons
};

}  // namespace Platform
