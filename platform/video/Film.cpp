/*
 * Plays a film with libmpv, which is loaded while the program runs and drawn into the window
 * through OpenGL. The constructor sets the options, starts the player, makes its drawing context
 * and then asks for the film; each step needs the one before. From then on the owner asks Over for
 * the player's events and calls Draw for each picture, while pausing, seeking and measuring go
 * through the player's properties.
 */
#include "platform/video/Film.h"

#include <GLES3/gl3.h>
#include <dlfcn.h>
#include <malloc.h>
#include <mpv/client.h>
#include <mpv/render_gl.h>

#include <array>
#include <cstdio>
#include <stdexcept>

#include "platform/core/Log.h"

namespace Platform {
namespace {

// What each way of scaling needs beyond the player's defaults.
struct Setting {
    const char *Name, *Value;
};
// Indexed by the number of the VideoScaling value, so the order here must follow that enum.
constexpr std::array<Setting, 4> SCALINGS = {{{"video-unscaled", "yes"}, {"keepaspect", "yes"}, {"panscan", "1"}, {"keepaspect", "no"}}};

constexpr Setting SETTINGS[] = {
    {"vo", "libmpv"},
    {"gpu-hwdec-interop", "no"},    // else it looks for drivers that few machines have, and says so
    {"ao", "pulse,alsa,sdl,null"},  // without a sound card the film runs all the same
    {"tls-verify", "yes"},
    {"ytdl", "no"},  // addresses are never handed to other programs
    {"osc", "no"},   // the buttons are our own
    {"load-osd-console", "no"},
    {"load-stats-overlay", "no"},
    {"load-auto-profiles", "no"},
    {"input-default-bindings", "no"},
    {"vd-lavc-threads", "1"},  // each holds pictures
};

}  // namespace

// It brings a hundred others along, so it goes with its film.
class Film::Library {
    // It must stay the first member: the functions below are looked up in it while the object is
    // being built.
    std::unique_ptr<void, int (*)(void*)> file{dlopen("libmpv.so.2", RTLD_NOW), dlclose};

    template <class Function>
    Function Find(const char* name) const {
        void* const found = file ? dlsym(file.get(), name) : nullptr;
        // One message serves both failures: that of dlopen if the library didn't load, else that
        // of dlsym.
        const char* fault = dlerror();  // told once only
        if (!found) throw std::runtime_error(fault ? fault : "There is no film library.");
        return reinterpret_cast<Function>(found);
    }

public:
// The type comes from the declaration in the header, so each pointer has the right signature
// without its being written out.
#define FUNCTION(name) const decltype(&::mpv_##name) name = Find<decltype(&::mpv_##name)>("mpv_" #name)
    FUNCTION(create);
    FUNCTION(initialize);
    FUNCTION(terminate_destroy);
    FUNCTION(error_string);
    FUNCTION(set_option_string);
    FUNCTION(command);
    FUNCTION(set_property);
    FUNCTION(get_property);
    FUNCTION(wait_event);
    FUNCTION(render_context_create);
    FUNCTION(render_context_render);
    FUNCTION(render_context_free);
#undef FUNCTION

    void Check(int result, const char* what) const {
        // The library tells failure by numbers below zero.
        if (result < 0) throw std::runtime_error(std::string(what) + ": " + error_string(result));
    }
};

Film::Film(Window& window, const std::string& address, const Color& background, VideoScaling scaling, const std::string& language,
           bool silent)
    : window(window),
      guest(window),
      library(std::make_unique<Library>()),
      player(library->create(), library->terminate_destroy),
      picture(nullptr, library->render_context_free),
      address(address) {
    if (!player) throw std::runtime_error("the player can't be made");
    // The options come before initialize, since some of them have no effect or are refused once
    // the player runs.
    for (const Setting& setting : SETTINGS) library->set_option_string(player.get(), setting.Name, setting.Value);
    const Setting& scale = SCALINGS.at(static_cast<int>(scaling));
    library->set_option_string(player.get(), scale.Name, scale.Value);
    library->set_option_string(player.get(), "alang", language.c_str());
    // A silent film prefers titles made for it: "en" becomes "en-x-silent,en", so the plain ones
    // are the second choice.
    library->set_option_string(player.get(), "slang", (silent ? language + "-x-silent," + language : language).c_str());
    if (silent) library->set_option_string(player.get(), "aid", "no");
    char colour[8];
    // Parts from 0 to 1 become two hex digits each: 0.5 gives 127, so 7F.
    std::snprintf(colour, sizeof colour, "#%02X%02X%02X", int(background.R * 255), int(background.G * 255), int(background.B * 255));
    library->set_option_string(player.get(), "background", colour);
    library->Check(library->initialize(player.get()), "the player can't start");

    mpv_opengl_init_params drawing{[](void*, const char* name) { return Window::Guest::Function(name); }, nullptr};
    mpv_render_param parameters[] = {{MPV_RENDER_PARAM_API_TYPE, const_cast<char*>(MPV_RENDER_API_TYPE_OPENGL)},
                                     {MPV_RENDER_PARAM_OPENGL_INIT_PARAMS, &drawing},
                                     {MPV_RENDER_PARAM_INVALID, nullptr}};
    mpv_render_context* made = nullptr;
    // The context has to be there before the film is loaded, or the player finds no output for the
    // pictures.
    library->Check(library->render_context_create(&made, player.get(), parameters), "the player can't draw");
    picture.reset(made);

    const char* load[] = {"loadfile", address.c_str(), nullptr};
    library->Check(library->command(player.get(), load), "the player refuses");
}

// Defined here because Library is complete only in this file, and destroying its pointer needs
// that. Members go in reverse order: the picture, then the player, and the library after both, as
// their deleters are functions inside it.
Film::~Film() = default;

bool Film::Over() {
    while (true) {
        // A timeout of 0 returns at once, so this empties the queue without holding up the frame.
        // The event is good only until the next call.
        const mpv_event* event = library->wait_event(player.get(), 0);
        if (event->event_id == MPV_EVENT_NONE) return over;
        if (event->event_id == MPV_EVENT_SHUTDOWN) over = true;
        if (event->event_id != MPV_EVENT_END_FILE) continue;
        over = true;
        const auto& end = *static_cast<const mpv_event_end_file*>(event->data);
        if (end.reason == MPV_END_FILE_REASON_ERROR)
            Log::Warning("The film " + address + " can't be played: " + library->error_string(end.error));
    }
}

void Film::Draw(const std::string& drawing, Vector2 sheet) {
    // Buttons that appear bring new shaders, so the tidying below starts over.
    if (drawn.empty() && !drawing.empty()) settling = SETTLING;
    if (drawn.empty() != drawing.empty()) {
        // Titles rise above the buttons.
        const char* titles[] = {"set", "sub-pos", drawing.empty() ? "100" : "88", nullptr};
        library->command(player.get(), titles);
    }
    // The overlay stays until it is replaced, so it is sent only when it changes; "none" takes it
    // away.
    if (drawing != drawn) {
        const std::string width = std::to_string(int(sheet.x)), height = std::to_string(int(sheet.y));
        const char* overlay[] = {"osd-overlay",  "1",    drawing.empty() ? "none" : "ass-events", drawing.c_str(), width.c_str(),
                                 height.c_str(), nullptr};
        library->command(player.get(), overlay);
        drawn = drawing;
    }
    const glm::ivec2 size = window.PixelSize();
    // Framebuffer 0 is the window's own. OpenGL counts its rows from below, hence the flip.
    mpv_opengl_fbo target{0, size.x, size.y, 0};
    int upright = 1;
    mpv_render_param parameters[] = {
        {MPV_RENDER_PARAM_OPENGL_FBO, &target}, {MPV_RENDER_PARAM_FLIP_Y, &upright}, {MPV_RENDER_PARAM_INVALID, nullptr}};
    library->render_context_render(picture.get(), parameters);
    // Making the shaders for the first pictures and the buttons leaves many megabytes behind.
    if (settling > 0 && settling-- % 4 == 0) {
        // Counting down from 60, this happens at 60, 56 and so on to 4: fifteen times, then no
        // more.
        glReleaseShaderCompiler();
        malloc_trim(0);
    }
    guest.Present();
}

void Film::SetPaused(bool value) {
    paused = value;
    // The film stands for either reason, so ending a hold doesn't wake one that was paused by
    // hand. It is an int because the player's flag format reads one.
    int stands = paused || held;
    library->set_property(player.get(), "pause", MPV_FORMAT_FLAG, &stands);
}

void Film::Hold(bool value) {
    // Only a change is passed on; SetPaused gets its own old value and just works out the sum of
    // both reasons again.
    if (std::exchange(held, value) != value) SetPaused(paused);
}

bool Film::Waiting() const {
    int waits = 0;
    // The core is idle during a pause too, not only while data is lacking.
    library->get_property(player.get(), "core-idle", MPV_FORMAT_FLAG, &waits);
    return waits;
}

void Film::SetPosition(double seconds) {
    library->set_property(player.get(), "time-pos", MPV_FORMAT_DOUBLE, &seconds);
}

double Film::Number(const char* property) const {
    // Stays 0 if the player can't tell the number yet, as with the length before the film is open.
    double value = 0;
    library->get_property(player.get(), property, MPV_FORMAT_DOUBLE, &value);
    return value;
}

}  // namespace Platform
