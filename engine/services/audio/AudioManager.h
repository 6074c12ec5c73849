/*
 * Gives the game one place to play, stop, pause and mute sounds. The inline methods pick a channel
 * by its type and hand the call on, while the others act on several channels or look after the
 * narration stream. The channels are made by the initialisation tasks, and GameUpdate then has to
 * run every frame for fades to move and ended sounds to go. AudioThrottler stands in front of
 * PlayOneOffAudio and drops calls that come too soon.
 */
#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/framework/game/AbstractGameComponent.h"
#include "engine/services/audio/AudioChannel.h"
#include "engine/services/audio/AudioGroup.h"
#include "engine/services/audio/StreamAudioTask.h"

namespace Engine {

// All that the game plays goes through its three channels: effects, music, readings. See AudioChannel for what each call does.
class AudioManager : public AbstractGameComponent {
public:
    using Clip = AudioChannel::Clip;
    using Done = AudioChannel::Done;
    using StreamReady = Platform::Callback<void(Clip, MediaStreamer::Request)>;

    // Handed to the channels when they are made; one that is set later does not reach them.
    Platform::Ref<Engine::SoundLibrary> soundLibrary;
    bool overrideNarrativeVolume = false;  // narrators of levels speak at the volume below
    float narrativeOverrideVolume = 1;

    // Empty until SetupObjects has run. Its object is the parent of all channel objects. The
    // member has the same name as its type, so the type is written with its namespace.
    Platform::Ref<Engine::AudioGroup> AudioGroup;
    // Set by StreamAudio, and emptied when the stream arrives, fails or is cancelled.
    std::shared_ptr<Engine::StreamAudioTask> StreamAudioTask;  // at most one at a time

    // Throws until initialisation has made the channels, and so do the calls below that go
    // straight through it.
    AudioChannel& Channel(AudioChannelType type);

    // The volume is always passed on as a number, so the channel does not consult the sound
    // library: the default of 1 means full volume. Whoever wants the library's value calls
    // Channel(type) and leaves the volume out. The same holds for the other calls here that take a
    // volume.
    void PlayOneOffAudio(AudioChannelType channel, const Clip& clip, float volume = 1, const std::string& audioID = {}) {
        Channel(channel).PlayOneOffAudio(clip, volume, audioID);
    }
    // Takes no id, because the channel throws when a sound at a place is given one.
    void PlayOneOffAudio(AudioChannelType channel, const Clip& clip, Platform::Vector3 point, float volume = 1) {
        Channel(channel).PlayOneOffAudio(clip, point, volume);
    }
    // The id is needed to stop or pause the loop later, and playing under the same id replaces it.
    // With a fade it rises from silence to the volume.
    void PlayLoopingAudio(AudioChannelType channel, const Clip& clip, const std::string& id, float fadeDuration = 0, float volume = 1) {
        Channel(channel).PlayAudio(clip, id, fadeDuration, volume, true);
    }
    // Without an id this returns the channel's shared source, which the next nameless section
    // changes again. Use an id to keep control of the sound.
    Platform::SoundSource& PlaySection(AudioChannelType channel, const Clip& clip, float startTime, float endTime, float volume = 1,
                                       const std::string& audioID = {}, bool keepAlive = false) {
        return Channel(channel).PlaySection(clip, startTime, endTime, volume, audioID, keepAlive);
    }

    // With a fade, onComplete comes later, from within GameUpdate. For a sound that is paused or
    // already silent it comes at once.
    void StopAudio(AudioChannelType channel, const std::string& id, float fadeOutDuration = 0, Done onComplete = {}) {
        Channel(channel).StopAudio(id, fadeOutDuration, std::move(onComplete));
    }
    void StopAllAudio(float fadeOutDuration = 0);
    void StopAllAudio(AudioChannelType channel, float fadeOutDuration = 0, const Done& onAudioStopped = {}) {
        Channel(channel).StopAllAudio(fadeOutDuration, onAudioStopped);
    }
    void DestroyAudioWithId(AudioChannelType channel, const std::string& id) { Channel(channel).DestroyAudioWithId(id); }

    // Pauses every named sound of the channel, whether it loops or not. Nameless ones are not
    // recorded and play on.
    void PauseLoopingAudioInChannel(AudioChannelType channel, float fadeOutDuration = 0) {
        Channel(channel).PauseAllAudio(fadeOutDuration);
    }
    void UnPauseLoopingAudioInChannel(AudioChannelType channel, float fadeDuration = 0) { Channel(channel).UnPauseAllAudio(fadeDuration); }
    void PauseAllLoopingAudio(float fadeOutDuration = 0);
    void UnpauseAllLoopingAudio(float fadeDuration = 0);
    void PauseLoopingAudio(AudioChannelType channel, const std::string& id, float fadeOutDuration = 0);
    void ResumeAllAudio(float fadeInDuration = 0);
    void ResumeAllAudio(AudioChannelType channel, float fadeInDuration = 0) { Channel(channel).ResumeAllAudio(fadeInDuration); }
    void ResumeAudio(AudioChannelType channel, const std::string& id, float fadeInDuration = 0) {
        Channel(channel).ResumeAudio(id, fadeInDuration);
    }
    // Pauses without a fade, and a second call for the same id changes nothing.
    void PauseStreamingAudio(AudioChannelType channel, const std::string& id) { Channel(channel).PauseStreamingAudio(id); }
    void UnpauseStreamingAudio(AudioChannelType channel, const std::string& id) { Channel(channel).UnpauseStreamingAudio(id); }
    float GetPlaybackTime(AudioChannelType channel, const std::string& id) { return Channel(channel).GetPlaybackTime(id); }

    bool GetChannelMuteState(AudioChannelType channel) { return Channel(channel).Mute; }
    void SetChannelMute(AudioChannelType type, bool value);
    void SetChannelVolume(AudioChannelType type, float volume) { Channel(type).SetVolume(volume); }

    // Fetches a narration. A stream that is under way is cancelled.
    void StreamAudio(AudioChannelType channel, const std::string& filename, bool autoPlay, StreamReady onReady = {}, Done onFailed = {});
    // Does nothing when no stream is under way. StreamAudio calls it before each new one.
    void CancelAudioStreamTask();

    // Adds two steps after those of the base class: first the group object, then the channels,
    // which need it as their parent.
    std::shared_ptr<TaskChain> GetInitialisationTasks() override;
    // Steps the channels first and then moves the music towards its share, depending on whether a
    // voice is heard.
    void GameUpdate(float dt) override;

    COMPONENT(AudioManager, AbstractGameComponent, soundLibrary, overrideNarrativeVolume, narrativeOverrideVolume)

private:
    void SetupObjects();
    void SetupAudioChannels();
    void ForgetStream(const Engine::StreamAudioTask* task);

    // Empty until SetupAudioChannels has run, which GameUpdate and PauseLoopingAudio test for.
    std::map<AudioChannelType, std::shared_ptr<AudioChannel>> audioChannels;
};

// Plays a clip again and again, but not faster than an interval allows.
class AudioThrottler {
public:
    AudioThrottler(AudioManager& audioManager, float minInterval) : MinimumInterval(minInterval), audioManager(&audioManager) {}

    // A call that comes exactly this long after the last play is still dropped.
    float MinimumInterval;  // seconds of game time
    void Play(AudioChannelType audioChannel, const AudioManager::Clip& audioClip);

private:
    // Play tests it before use, but records the time even when it is empty.
    Platform::Ref<AudioManager> audioManager;
    double lastPlayTime = 0;  // 0: never
};

}  // namespace Engine
