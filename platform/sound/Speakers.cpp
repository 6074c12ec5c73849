#include "platform/sound/Speakers.h"

#include <SDL.h>

#include "platform/core/Log.h"

namespace Platform {

Speakers::Speakers(int rate, Fill wanted) : fill(std::move(wanted)) {
    SDL_AudioSpec spec{};
    spec.freq = rate;
    spec.format = AUDIO_F32SYS;
    spec.channels = 2;
    spec.samples = 1024;
    spec.userdata = this;
    spec.callback = [](void* self, Uint8* bytes, int size) {
        static_cast<Speakers*>(self)->fill(reinterpret_cast<float*>(bytes), size / static_cast<int>(2 * sizeof(float)));
    };
    if (devices.Exist()) device = SDL_OpenAudioDevice(nullptr, 0, &spec, nullptr, 0);
    if (device)
        SDL_PauseAudioDevice(device, 0);
    else
        Log::Information(std::string("No sound card: ") + SDL_GetError());
}

Speakers::~Speakers() {
    if (device) SDL_CloseAudioDevice(device);
}

}  // namespace Platform
