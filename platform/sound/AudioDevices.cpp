#include "platform/sound/AudioDevices.h"

#include <SDL.h>
#include <dlfcn.h>

namespace Platform {
namespace {

void Ignore(const char*, int, const char*, int, const char*, ...) {}

// Where there is no card, ALSA writes a page of complaints on its own. SDL may have brought it along; if not, there is nothing to calm.
void CalmAlsa() {
    const auto set = reinterpret_cast<int (*)(decltype(&Ignore))>(dlsym(RTLD_DEFAULT, "snd_lib_error_set_handler"));
    if (set) set(Ignore);
}

}  // namespace

AudioDevices::AudioDevices() {
    CalmAlsa();
    exist = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0;
}

AudioDevices::~AudioDevices() {
    if (exist) SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

}  // namespace Platform
