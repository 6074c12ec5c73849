/*
 * Brings a sound file or given samples into a form that voices can play. A file clip rests until
 * Prepare has it decoded on a worker, which ends in a buffer or in failure; one of 15 seconds or
 * more can instead be marked as loaded and lend out its bytes as a stream. Clips made from samples
 * are loaded from the start and get their buffer when Buffer is first called.
 */
#include "platform/sound/SoundClip.h"

#include <algorithm>

#include "platform/core/Log.h"
#include "platform/core/Workers.h"
#include "platform/sound/SoundBuffer.h"

namespace Platform {

namespace {

constexpr float LONG = 15;  // seconds

}  // namespace

ResourceKind SoundClip::Kind() {
    return {{".ogg", ".wav", ".mp3"},
            [](const ResourceFile& file) {
                std::shared_ptr<SoundClip> clip(new SoundClip(file.Path, file.Bytes));
                clip->length = SoundFile::Length(*clip->file);
                return clip;
            },
            [](Resource& resource) {
                auto& clip = static_cast<SoundClip&>(resource);
                if (clip.length < LONG) return;
                // The bytes are shared, not copied. As the clip now counts as loaded, Prepare
                // returns at once and doesn't decode it whole.
                clip.stream = clip.file;
                clip.state = State::Loaded;
            }};
}

SoundClip::SoundClip(std::string path, std::string bytes) : file(std::make_shared<std::string>(std::move(bytes))) {
    Path = std::move(path);
}

SoundClip::SoundClip(std::string path, Platform::Samples given)
    : samples(std::move(given)), length(samples.Length()), state(State::Loaded) {
    Path = std::move(path);
}

SoundClip::~SoundClip() = default;

void SoundClip::Prepare() {
    if (state != State::Resting) return;
    state = State::Decoding;
    struct Result {
        Platform::Samples Samples;
        std::string Fault;
    };
    auto result = std::make_shared<Result>();
    Workers::Get().Run(
        [file = file, result] {
            try {
                result->Samples = SoundFile::Decode(*file);
            } catch (const std::exception& fault) {
                result->Fault = fault.what();
            }
        },
        [clip = Ref<SoundClip>(this), result] {
            // The work held the bytes by itself, so the clip may be gone by now; then the result
            // is dropped.
            if (!clip) return;
            clip->state = result->Fault.empty() ? State::Loaded : State::Failed;
            if (clip->Failed()) return Log::Error(clip->Path + ": " + result->Fault);
            clip->length = result->Samples.Length();
            clip->buffer = std::make_shared<SoundBuffer>(result->Samples);
        });
}

Samples SoundClip::Samples() const {
    return file ? SoundFile::Decode(*file) : samples;
}

void SoundClip::Write(std::size_t at, const std::vector<std::int16_t>& values) {
    if (values.empty()) return;
    // Nothing grows here: the values must fit between this place and the end of the samples.
    std::copy(values.begin(), values.end(), samples.Values.begin() + at);
    // Voices that are playing keep the old buffer; the next call of Buffer makes one from the
    // changed samples.
    buffer = nullptr;
}

std::shared_ptr<SoundBuffer> SoundClip::Buffer() {
    if (!buffer && Loaded()) buffer = std::make_shared<SoundBuffer>(samples);
    return buffer;
}

}  // namespace Platform
