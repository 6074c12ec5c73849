#pragma once

#include <cmath>
#include <numbers>

#include "platform/scene/Object.h"
#include "platform/sound/Microphone.h"
#include "platform/sound/Sound.h"
#include "platform/sound/SoundListener.h"
#include "platform/sound/SoundSource.h"
#include "support/TinyWorld.h"

// A tiny world with an ear: keeps all that is mixed, and measures it.
class Hearing : public TinyWorld {
protected:
    Hearing() {
        Runtime();
        Platform::Sound::Get().Heard = [this](const float* values, int count) { heard.insert(heard.end(), values, values + count); };
    }

    static Platform::Samples Tone(double hertz, double seconds, double loudness = 0.5) {
        Platform::Samples samples{std::vector<std::int16_t>(std::lround(seconds * Platform::Sound::RATE)), 1, Platform::Sound::RATE};
        for (std::size_t i = 0; i < samples.Values.size(); ++i)
            samples.Values[i] = std::lround(32767 * loudness * std::sin(2 * std::numbers::pi * hertz * i / samples.Rate));
        return samples;
    }
    static std::shared_ptr<Platform::SoundClip> ToneClip(double hertz, double seconds, double loudness = 0.5) {
        return std::make_shared<Platform::SoundClip>("Tone", Tone(hertz, seconds, loudness));
    }
    static Platform::SoundSource& Source(std::shared_ptr<Platform::SoundClip> clip, const char* name = "source") {
        Platform::SoundSource& source = Platform::Object::Make(name).Add<Platform::SoundSource>();
        source.SetClip(std::move(clip));
        return source;
    }

    // How loud this pitch was between two seconds of the audio clock: the height of its wave, left (0) or right (1).
    double Loudness(double hertz, double from, double to, int side = 0) const {
        const std::size_t first = std::lround(from * Platform::Sound::RATE), last = std::lround(to * Platform::Sound::RATE);
        double sine = 0, cosine = 0;
        for (std::size_t i = first; i < last; ++i) {
            const double angle = 2 * std::numbers::pi * hertz * i / Platform::Sound::RATE;
            sine += heard.at(2 * i + side) * std::sin(angle);
            cosine += heard.at(2 * i + side) * std::cos(angle);
        }
        return 2 * std::hypot(sine, cosine) / (last - first);
    }
    // The last second of the audio clock at which anything was heard.
    double LastSound() const {
        std::size_t i = heard.size();
        while (i > 0 && std::abs(heard[i - 1]) < 1e-4) --i;
        return static_cast<double>(i / 2) / Platform::Sound::RATE;
    }

    std::vector<float> heard;
};
