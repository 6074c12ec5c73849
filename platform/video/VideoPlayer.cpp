/*
 * Carries a film from request to end. Play only notes the request; the first Frame after that
 * finds `film` null and calls Begin, later ones pass on input and draw, and End lets the game go
 * on. The owning pointer `film` thus decides between starting and showing, while `wanted` stays
 * true until End.
 */
#include "platform/video/VideoPlayer.h"

#include <malloc.h>

#include <chrono>
#include <filesystem>
#include <thread>

#include "platform/core/Log.h"
#include "platform/input/Input.h"
#include "platform/net/Url.h"
#include "platform/scene/Loop.h"
#include "platform/sound/Sound.h"

namespace Platform {

VideoPlayer::VideoPlayer() {
    // The window's loop runs films between frames: whoever gets here has no window, or drives the frames by hand.
    Loop::Get().At(Phase::Arrivals, [this] {
        // End clears `wanted`, so a request is answered here once.
        if (!wanted) return;
        Loop::Get().Pause(true);
        End();
    });
}

VideoPlayer::~VideoPlayer() = default;

void VideoPlayer::Play(Request film) {
    request = std::move(film);
    wanted = true;
}

void VideoPlayer::Frame() {
    if (!film) return Begin();
    Window& window = Window::Get();
    // Told in each frame, also with false, so that the film goes on once the window is back.
    film->Hold(window.Minimised());
    if (window.Minimised()) return std::this_thread::sleep_for(std::chrono::milliseconds(50));

    Input& input = Input::Get();
    input.BeginFrame();
    const bool closed = controls.Update(*film, window) || input.WentDown("Escape");
    if (closed || film->Over()) return End();
    film->Draw(controls.Drawing(*film), window.WholeSize());
}

void VideoPlayer::Begin() {
    Loop::Get().Pause(true);
    try {
        // Thrown into the catch below, so a missing file ends like a film that fails to open:
        // logged, then End.
        if (!Url::IsWeb(request.Address) && !std::filesystem::exists(request.Address)) throw std::runtime_error("no such address");
        controls = FilmControls(request.Controls);
        Sound::Get().Leave();
        film =
            std::make_unique<Film>(Window::Get(), request.Address, request.Background, request.Scaling, request.Language, request.Silent);
        malloc_trim(0);
    } catch (const std::exception& fault) {
        Log::Warning("The film " + request.Address + " can't be played: " + fault.what());
        End();
    }
}

void VideoPlayer::End() {
    film = nullptr;
    Sound::Get().Return();
    malloc_trim(0);  // it held as much as the game itself
    wanted = false;
    Loop::Get().Pause(false);
}

}  // namespace Platform
