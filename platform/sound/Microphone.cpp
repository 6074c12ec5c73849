/*
 * Fills a clip bit by bit while its receiver already holds it. Record opens a device, or relies on
 * Pretended, and resets the counters; Frame then fetches what has arrived, writes it at position
 * and ends the recording once the clip is full. Frame and End both rely on recording, clip and
 * device being reset together.
 */
#include "platform/sound/Microphone.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>

#include "platform/core/Log.h"
#include "platform/scene/Loop.h"
#include "platform/sound/AudioDevices.h"
#include "platform/sound/SoundClip.h"

namespace Platform {

Microphone::Microphone(bool allowed) : allowed(allowed) {
    Loop::Get().At(Phase::Arrivals, [this] { Frame(); });
    Loop::Get().AtPause([this](bool paused) {
        if (device) SDL_PauseAudioDevice(device, paused);
    });
}

Microphone::~Microphone() {
    End();
}

std::vector<std::string> Microphone::Names() {
    if (Pretended) return {"Pretended microphone"};
    if (!allowed) return {};
    // Kept after this call, since opening a device later needs SDL's audio to be up.
    if (!devices) devices = std::make_unique<AudioDevices>();
    std::vector<std::string> names(std::max(SDL_GetNumAudioDevices(true), 0));
    for (std::size_t i = 0; i < names.size(); ++i) names[i] = SDL_GetAudioDeviceName(static_cast<int>(i), true);
    return names;
}

std::shared_ptr<SoundClip> Microphone::Record(const std::string& name, int wholeSeconds, int wantedRate) {
    End();
    if (!Pretended) {
        SDL_AudioSpec spec{};
        spec.freq = wantedRate;
        spec.format = AUDIO_S16SYS;
        spec.channels = 1;
        spec.samples = 1024;
        // Names also starts SDL's audio, and is empty when microphones aren't allowed. Allowing no
        // changes makes SDL convert to the format asked for.
        if (!Names().empty()) device = SDL_OpenAudioDevice(name.c_str(), true, &spec, nullptr, 0);
        if (!device) {
            Log::Warning("The microphone " + name + " can't be opened.");
            return nullptr;
        }
        // SDL opens devices paused.
        SDL_PauseAudioDevice(device, false);
    }
    rate = wantedRate;
    length = wholeSeconds * rate;
    position = 0;
    started = Time::Real();
    recording = true;
    return clip = std::make_shared<SoundClip>("Recording", Samples{std::vector<std::int16_t>(length), 1, rate});
}

void Microphone::End() {
    if (device) SDL_CloseAudioDevice(device);
    device = 0;
    clip = nullptr;
    recording = false;
}

void Microphone::Frame() {
    if (!recording) return;
    const std::vector<std::int16_t> arrived = Arrived();
    clip->Write(position, arrived);
    position += static_cast<int>(arrived.size());
    // Arrived returns no more than the room left, so position can't jump past length.
    if (position == length) End();
}

std::vector<std::int16_t> Microphone::Arrived() {
    const int room = length - position;
    if (!Pretended) {
        std::vector<std::int16_t> values(room);
        // SDL answers in bytes, hence the division; the vector shrinks to what really came.
        values.resize(SDL_DequeueAudio(device, values.data(), static_cast<Uint32>(room * sizeof(std::int16_t))) / sizeof(std::int16_t));
        return values;
    }
    // Counted from the start, so rounding errors don't add up over the frames. At a rate of 16000,
    // half a second makes 8000 due; with position at 7800, 200 values follow.
    const int due = static_cast<int>(std::lround((Time::Real() - started) * rate)) - position;
    std::vector<std::int16_t> values(std::clamp(due, 0, room));
    for (std::size_t i = 0; i < values.size(); ++i)
        values[i] = static_cast<std::int16_t>(std::clamp(Pretended(static_cast<double>(position + i) / rate), -1.0f, 1.0f) * 32767);
    return values;
}

}  // namespace Platform
