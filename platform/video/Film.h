#pragma once

#include <memory>
#include <string>

#include "platform/app/Window.h"
#include "platform/core/Maths.h"

struct mpv_handle;
struct mpv_render_context;

namespace Platform {

// The numbers are those that the game's own lists use.
enum class VideoScaling {
    None = 0,  // the film's own size
    AspectFit = 1,
    AspectFill = 2,  // cuts off what does not fit
    Fill = 3,        // distorts
};

// One film while it plays, over the whole window, with a sound output of its own.
class Film {
public:
    // An address of the web, or a file. Throws std::runtime_error when films can't be played here; a film that can't be opened is over
    // soon, and a warning tells why.
    Film(Window& window, const std::string& address, const Color& background, VideoScaling scaling, const std::string& language,
         bool silent);
    ~Film();

    bool Over();
    // The film's next picture, under `drawing`: ASS events, on a sheet of this size.
    void Draw(const std::string& drawing, Vector2 sheet);

    bool Paused() const { return paused; }
    void SetPaused(bool value);
    void Hold(bool value);                                  // stands as if paused, while nobody can see it
    bool Waiting() const;                                   // for the network
    double Position() const { return Number("time-pos"); }  // seconds; 0 until it has begun
    double Length() const { return Number("duration"); }
    void SetPosition(double seconds);

private:
    class Library;
    static constexpr int SETTLING = 60;

    double Number(const char* property) const;

    Window& window;
    Window::Guest guest;
    std::unique_ptr<const Library> library;
    std::unique_ptr<mpv_handle, void (*)(mpv_handle*)> player;
    std::unique_ptr<mpv_render_context, void (*)(mpv_render_context*)> picture;  // ends before the player
    std::string address, drawn;
    bool paused = false, held = false, over = false;
    int settling = SETTLING;  // pictures
};

}  // namespace Platform
