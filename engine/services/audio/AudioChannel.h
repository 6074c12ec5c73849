#pragma once

#include <boost/describe/enum.hpp>
#include <memory>
#include <optional>
#include <string>

#include "engine/services/audio/GameAudio.h"
#include "engine/services/audio/SoundLibrary.h"
#include "platform/core/OrderedMap.h"

namespace Engine {

enum class AudioChannelType { SFX = 0, Music = 1, BibleReadings = 2 };
BOOST_DESCRIBE_ENUM(AudioChannelType, SFX, Music, BibleReadings)

// Sounds that are muted, paused and made quieter together. Named sounds have a source each and can fade; nameless ones are played once and
// forgotten. Works without an audio manager too, once Initialise has run and while somebody calls Update.
class AudioChannel : public Platform::Referable {
public:
    using Clip = std::shared_ptr<Platform::SoundClip>;
    using Done = Platform::Callback<void()>;

    explicit AudioChannel(AudioChannelType channelType, SoundLibrary* library = nullptr);

    bool Mute = false;
    float Volume = 1;  // a factor on sounds that start from now on
    Platform::Ref<Platform::Object> AudioParent;

    void Initialise(Platform::Object& audioGroupParent);
    void Update(float dt);  // every frame

    // A sound of the same name ends at once.
    void PlayAudio(const Clip& clip, const std::string& soundID, float fadeDuration = 0, std::optional<float> volume = {},
                   bool loop = true);
    // With an id it is a named sound that does not loop.
    void PlayOneOffAudio(const Clip& clip, std::optional<float> volume = {}, const std::string& audioID = {});
    void PlayOneOffAudio(const Clip& clip, Platform::Vector3 point, std::optional<float> volume = {}, const std::string& audioID = {});
    // From one place of the clip to another, in seconds. A named sound keeps its source, and the clip that it holds.
    Platform::SoundSource& PlaySection(const Clip& clip, float startTime, float endTime, std::optional<float> volume = {},
                                       const std::string& audioID = {}, bool keepAlive = false);

    // The callback comes once for each sound that is stopped; never when there is none.
    void StopAudio(const std::string& audioID, float fadeOutDuration = 0, Done onComplete = {});
    void StopAllAudio(float fadeOutDuration = 0, const Done& onAudioStopped = {});
    void DestroyAudioWithId(const std::string& audioID);

    void PauseAudio(const std::string& audioID, float fadeOutDuration = 0);
    void PauseAllAudio(float fadeOutDuration = 0);
    void UnPauseAllAudio(float fadeDuration = 0);
    void PauseStreamingAudio(const std::string& audioID);
    void UnpauseStreamingAudio(const std::string& audioID);
    // Starts sounds again, from the beginning when they were not paused.
    void ResumeAudio(const std::string& audioID, float fadeInDuration = 0);
    void ResumeAllAudio(float fadeInDuration = 0);

    // Moves all sounds towards a share of their volume, within half a second.
    void MakeRoom(float share, float dt);

    void SetMute(bool mute);
    void SetVolume(float volume);

    bool HasAudio() const { return !playingAudio.Empty(); }
    bool IsHeard(const std::string& audioID) const;
    float GetPlaybackTime(const std::string& audioID) const;  // seconds; 0 when there is no such sound
    float GetVolumeFromSoundLibrary(const std::string& key, float defaultVolume) const;

private:
    using Sounds = Platform::OrderedMap<std::string, std::shared_ptr<GameAudio>>;

    Platform::SoundSource& CreateSource(const std::string& name);
    float ClipVolume(const Clip& clip, std::optional<float> volume) const;
    GameAudio* Find(const std::string& audioID) const;
    static void Pause(GameAudio& audio, float fadeOutDuration);
    static void Resume(GameAudio& audio, float fadeInDuration);
    static void Stop(GameAudio& audio, float fadeOutDuration, const Done& onComplete);

    AudioChannelType channelType;
    Platform::Ref<SoundLibrary> library;
    Sounds playingAudio, pausedAudio;
    float heardShare = 1;
    Platform::Ref<Platform::SoundSource> oneOffSource;
};

}  // namespace Engine
