/*
 * Opens an SDL audio device whose callback passes each request on to the given function. Work,
 * asked again and again, closes a device that has stopped and tries to open another at most once a
 * second.
 */
#include "platform/sound/Speakers.h"

#include <SDL.h>

#include "platform/core/Log.h"

namespace Platform {

Speakers::Speakers(int rate, Fill fill) : rate(rate), fill(std::move(fill)) {
    Open();
    if (!device) Log::Information(std::string("No sound card: ") + SDL_GetError());
}

Speakers::~Speakers() {
    if (device) SDL_CloseAudioDevice(device);
}

void Speakers::Open() {
    SDL_AudioSpec spec{};
    spec.freq = rate;
    spec.format = AUDIO_F32SYS;
    spec.channels = 2;
    spec.samples = 1024;
    spec.userdata = this;
    spec.callback = [](void* self, Uint8* bytes, int size) {
        // The size is in bytes: 8192 of them, at two floats a moment, are 1024 moments.
        static_cast<Speakers*>(self)->fill(reinterpret_cast<float*>(bytes), size / static_cast<int>(2 * sizeof(float)));
    };
    // No changes to the format are allowed, so SDL converts where the card differs and the
    // callback gets stereo floats.
    if (devices.Exist()) device = SDL_OpenAudioDevice(nullptr, 0, &spec, nullptr, 0);
    if (device) SDL_PauseAudioDevice(device, 0);
    lastTry = SDL_GetTicks64();
}

bool Speakers::Work() {
    constexpr std::uint64_t PATIENCE = 1000;  // milliseconds from one try to the next
    if (device && SDL_GetAudioDeviceStatus(device) == SDL_AUDIO_STOPPED) {
        SDL_CloseAudioDevice(device);
        device = 0;
    }
    if (!device && SDL_GetTicks64() - lastTry > PATIENCE && SDL_GetNumAudioDevices(false) > 0) Open();
    return device != 0;
}

}  // namespace Platform
