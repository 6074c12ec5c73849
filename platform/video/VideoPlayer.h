#pragma once

#include <memory>
#include <string>

#include "platform/core/Single.h"
#include "platform/video/Film.h"
#include "platform/video/FilmControls.h"

namespace Platform {

// Shows films over the whole window. The game stands meanwhile: everyone is told of the pause before the film begins and of its end after
// it, also when it can't be played. Without a window it is over in the next frame.
class VideoPlayer : public Single<VideoPlayer> {
public:
    struct Request {
        std::string Address;  // http or https, or a file's path
        Color Background = {0, 0, 0};
        VideoControls Controls = VideoControls::Full;
        VideoScaling Scaling = VideoScaling::AspectFit;
        std::string Language;  // such as "en": of the words that are heard and seen, where the film has them in several
        bool Silent = false;   // then its words are seen, where it has titles "en-x-silent"
    };

    VideoPlayer();
    ~VideoPlayer();

    // Begins after this frame.
    void Play(Request request);

    // --- For the window's loop: while a film is wanted, it runs this in place of the game's frames ---
    bool Wanted() const { return wanted; }
    void Frame();

private:
    void Begin();
    void End();

    Request request;
    bool wanted = false;
    std::unique_ptr<Film> film;  // while it shows
    FilmControls controls;
};

}  // namespace Platform
