/*
 * Plays the sounds of one channel on sources in the scene. A named sound becomes a GameAudio in
 * playingAudio with a source of its own, while nameless ones share oneOffSource and leave no
 * record. pausedAudio marks the sounds whose silence is intended, and Update looks there before it
 * destroys what has stopped playing. Update also steps the fades, so a stop or pause with a fade
 * is completed only while it is being called. Initialise has to run before anything is played,
 * because it makes the parent object and the shared source.
 */
#include "engine/services/audio/AudioChannel.h"

#include <algorithm>
#include <boost/describe/enum_to_string.hpp>

#include "platform/core/Log.h"
#include "platform/scene/Object.h"
#include "platform/sound/Sound.h"

namespace Engine {

using Platform::Object;
using Platform::SoundSource;

AudioChannel::AudioChannel(AudioChannelType channelType, SoundLibrary* library) : channelType(channelType), library(library) {}

void AudioChannel::Initialise(Object& audioGroupParent) {
    AudioParent = &Object::Make(boost::describe::enum_to_string(channelType, "Audio"), &audioGroupParent);
    oneOffSource = &CreateSource("AudioSource(OneOff)");
}

SoundSource& AudioChannel::CreateSource(const std::string& name) {
    auto& source = Object::Make(name.empty() ? "AudioSource" : name, AudioParent.Get()).Add<SoundSource>();
    source.ofChannel = true;
    // SetMute reaches only sources that exist at that moment, so one made later has to take over
    // the state here.
    source.mute = Mute;
    return source;
}

// A channel without a library and a key that the library does not know both give the default.
float AudioChannel::GetVolumeFromSoundLibrary(const std::string& key, float defaultVolume) const {
    const SoundLibraryEntry* entry = library ? library->Find(key) : nullptr;
    return entry ? entry->volume : defaultVolume;
}

// A given volume wins over the library, even when it is 0. Callers multiply the result by the
// channel's Volume: a library entry of 0.5 in a channel at 0.8 plays at 0.4.
float AudioChannel::ClipVolume(const Clip& clip, std::optional<float> volume) const {
    if (volume) return *volume;
    return clip ? GetVolumeFromSoundLibrary(std::string(clip->Name()), 1) : 1;
}

GameAudio* AudioChannel::Find(const std::string& audioID) const {
    const auto* found = playingAudio.Find(audioID);
    return found ? found->get() : nullptr;
}

// A sound that has ended but is not yet removed does not count as heard, nor does a paused one.
bool AudioChannel::IsHeard(const std::string& audioID) const {
    const GameAudio* audio = Find(audioID);
    return !Mute && audio && audio->AudioSource && audio->AudioSource->Playing();
}

float AudioChannel::GetPlaybackTime(const std::string& audioID) const {
    const GameAudio* audio = Find(audioID);
    return audio && audio->AudioSource ? audio->AudioSource->Position() : 0;
}

// --- Playing ---

void AudioChannel::PlayAudio(const Clip& clip, const std::string& soundID, float fadeDuration, std::optional<float> volume, bool loop) {
    // This also clears the paused mark of the old sound, which would otherwise keep Update from
    // removing the new one when it ends.
    DestroyAudioWithId(soundID);
    SoundSource& source = CreateSource(soundID);
    source.SetClip(clip);
    source.loop = loop;
    const auto audio = std::make_shared<GameAudio>(source, ClipVolume(clip, volume) * Volume);
    // Only the source starts silent. The record keeps the full level, because this fade and later
    // ones need it as their target.
    source.SetVolume(fadeDuration > 0 ? 0 : audio->Volume);
    if (fadeDuration > 0) audio->Fade(0, audio->Volume, fadeDuration);
    playingAudio.Add(soundID, audio);
    source.Start();
}

void AudioChannel::PlayOneOffAudio(const Clip& clip, std::optional<float> volume, const std::string& audioID) {
    if (!clip) return Platform::Log::Warning("Audio clip is null.");
    if (!oneOffSource) return Platform::Log::Warning("One off audio source is null.");
    // A named sound goes through PlayAudio, so it gets its own source and can be stopped or paused
    // by its id.
    if (!audioID.empty()) return PlayAudio(clip, audioID, 0, volume, false);
    oneOffSource->PlayOnce(clip, ClipVolume(clip, volume) * Volume);
}

void AudioChannel::PlayOneOffAudio(const Clip& clip, Platform::Vector3 point, std::optional<float> volume, const std::string& audioID) {
    if (!audioID.empty()) throw std::logic_error("3D audio is not yet supported with an audio id.");
    // None of this channel's sources is used here, so their mute flag has no effect and Mute is
    // tested instead.
    if (!Mute) Platform::Sound::Get().PlayAt(clip, point, ClipVolume(clip, volume) * Volume);
}

SoundSource& AudioChannel::PlaySection(const Clip& clip, float startTime, float endTime, std::optional<float> volume,
                                       const std::string& audioID, bool keepAlive) {
    const float level = ClipVolume(clip, volume) * Volume;
    SoundSource* source = oneOffSource.Get();
    if (!audioID.empty()) {
        GameAudio* known = Find(audioID);
        source = known ? known->AudioSource.Get() : nullptr;
        // A known sound keeps its source and clip; the clip passed in then matters only for the
        // level, through its library volume.
        if (source)
            source->Stop();
        else
            (source = &CreateSource(audioID))->SetClip(clip);
        // The new record replaces the old one, so that a fade and a KeepAlive of the earlier
        // section do not carry over to this one.
        const auto audio = std::make_shared<GameAudio>(*source, level);
        audio->KeepAlive = keepAlive;
        playingAudio.Remove(audioID);
        playingAudio.Add(audioID, audio);
        pausedAudio.Remove(audioID);
    } else {
        source->SetClip(clip);
    }
    source->SetVolume(level);
    source->SetPosition(startTime);
    source->Start();
    // The end is a time on the sound clock, not a place in the clip: a section from 12 to 15.5
    // that starts at clock time 100 is stopped at 103.5.
    source->StopAt(Platform::Sound::Get().Clock() + (endTime - startTime));
    return *source;
}

// What a fade calls may start, stop and destroy sounds: the sounds of this moment are stepped, then those that have ended are found anew.
void AudioChannel::Update(float dt) {
    if (playingAudio.Empty()) return;
    // The shared pointers keep each sound alive while it is stepped, even when the callback of
    // another one removes it from the map.
    std::vector<std::shared_ptr<GameAudio>> sounds;
    for (const auto& [id, audio] : playingAudio) sounds.push_back(audio);
    for (const auto& audio : sounds) audio->Update(dt);

    // A sound is removed when its source is gone, or when it is silent and neither paused nor
    // marked KeepAlive. The ids are collected first, because destroying changes the map that is
    // being walked.
    std::vector<std::string> ended;
    for (const auto& [id, audio] : playingAudio)
        if (!audio->AudioSource || (!audio->AudioSource->Playing() && !pausedAudio.Contains(id) && !audio->KeepAlive)) ended.push_back(id);
    for (const std::string& id : ended) DestroyAudioWithId(id);
}

// --- Stopping ---

void AudioChannel::Stop(GameAudio& audio, float fadeOutDuration, const Done& onComplete) {
    // The source is tested when this runs, since it may be gone by the end of a fade. onComplete
    // is called in either case.
    const auto stop = [source = audio.AudioSource, onComplete] {
        if (source) source->Stop();
        onComplete();
    };
    if (fadeOutDuration <= 0 || !audio.AudioSource || !audio.AudioSource->Playing()) return stop();  // nobody hears a paused one fade
    audio.Fade(audio.AudioSource->Volume(), 0, fadeOutDuration, stop);
}

void AudioChannel::StopAudio(const std::string& audioID, float fadeOutDuration, Done onComplete) {
    const auto* found = playingAudio.Find(audioID);
    if (!found) return;
    // A copy of the pointer, because onComplete may remove the sound from the map while Stop is
    // still using it.
    const std::shared_ptr<GameAudio> audio = *found;
    // Without the paused mark, Update can remove the sound once it has stopped.
    pausedAudio.Remove(audioID);
    Stop(*audio, fadeOutDuration, onComplete);
}

void AudioChannel::StopAllAudio(float fadeOutDuration, const Done& onAudioStopped) {
    // The walk goes over a copy, so that onAudioStopped may start or destroy sounds without
    // disturbing it.
    const Sounds sounds = playingAudio;
    pausedAudio.Clear();
    for (const auto& [id, audio] : sounds) Stop(*audio, fadeOutDuration, onAudioStopped);
}

void AudioChannel::DestroyAudioWithId(const std::string& audioID) {
    const auto* found = playingAudio.Find(audioID);
    if (!found) return;
    // Keeps the sound alive after both maps have dropped it, until it is stopped and destroyed
    // below.
    const std::shared_ptr<GameAudio> audio = *found;
    playingAudio.Remove(audioID);
    pausedAudio.Remove(audioID);
    if (audio->AudioSource) audio->AudioSource->Stop();
    audio->Destroy();
}

// --- Pausing ---

void AudioChannel::Pause(GameAudio& audio, float fadeOutDuration) {
    const auto pause = [source = audio.AudioSource] {
        if (source) source->Pause();
    };
    if (fadeOutDuration <= 0 || !audio.AudioSource) return pause();
    audio.Fade(audio.AudioSource->Volume(), 0, fadeOutDuration, pause);
}

void AudioChannel::PauseAudio(const std::string& audioID, float fadeOutDuration) {
    const auto* found = playingAudio.Find(audioID);
    if (!found) return;
    Pause(**found, fadeOutDuration);
    // Marked at once, although with a fade the source pauses later. Without the mark, Update would
    // destroy the sound as soon as it falls silent.
    pausedAudio[audioID] = *found;
}

void AudioChannel::PauseAllAudio(float fadeOutDuration) {
    for (const auto& [id, audio] : playingAudio) Pause(*audio, fadeOutDuration);
    pausedAudio = playingAudio;
}

void AudioChannel::UnPauseAllAudio(float fadeDuration) {
    // The list is emptied before the walk, so from here on Update treats these sounds as running
    // and removes them when they end.
    for (const auto& [id, audio] : std::exchange(pausedAudio, {})) {
        SoundSource* source = audio->AudioSource.Get();
        if (!source) continue;
        if (fadeDuration > 0) {
            source->SetVolume(0);
            audio->Fade(0, audio->Volume, fadeDuration);
        } else if (std::exchange(audio->FadeData, nullptr)) {  // that of the pause, which would keep it silent
            source->SetVolume(audio->Volume);
        }
        source->Unpause();
    }
}

void AudioChannel::PauseStreamingAudio(const std::string& audioID) {
    if (!pausedAudio.Contains(audioID)) PauseAudio(audioID);
}

void AudioChannel::UnpauseStreamingAudio(const std::string& audioID) {
    // Removing the mark is also the test: a sound that is not paused is left alone. The volume is
    // not touched, which fits PauseStreamingAudio, as that pauses without a fade.
    if (!pausedAudio.Remove(audioID)) return;
    if (GameAudio* audio = Find(audioID); audio && audio->AudioSource) audio->AudioSource->Unpause();
}

void AudioChannel::Resume(GameAudio& audio, float fadeInDuration) {
    if (!audio.AudioSource) return;
    if (fadeInDuration <= 0) {
        // A fade out that is still under way has to go, or it would pull down the volume that is
        // set next.
        audio.FadeData = nullptr;
        audio.AudioSource->SetVolume(audio.Volume);
    } else {
        audio.Fade(0, audio.Volume, fadeInDuration);
    }
    if (!audio.AudioSource->Playing()) audio.AudioSource->Start();  // what plays again already must not begin anew
}

void AudioChannel::ResumeAudio(const std::string& audioID, float fadeInDuration) {
    if (GameAudio* audio = Find(audioID)) Resume(*audio, fadeInDuration);
}

void AudioChannel::ResumeAllAudio(float fadeInDuration) {
    for (const auto& [id, audio] : playingAudio) Resume(*audio, fadeInDuration);
}

// --- The whole channel ---

void AudioChannel::MakeRoom(float share, float dt) {
    constexpr float SECONDS = 0.5f;
    // The share moves by at most dt / 0.5 in a call. With dt at 0.1 that is 0.2, so going from 1
    // to 0.4 takes three calls, by way of 0.8 and 0.6.
    heardShare += std::clamp(share - heardShare, -dt / SECONDS, dt / SECONDS);
    // Written on every call, even when the share has settled, so that sounds started since the
    // last call get it too.
    for (const auto& [id, audio] : playingAudio)
        if (audio->AudioSource) audio->AudioSource->share = heardShare;
}

void AudioChannel::SetMute(bool mute) {
    Mute = mute;
    if (oneOffSource) oneOffSource->mute = mute;
    for (const auto& [id, audio] : playingAudio)
        if (audio->AudioSource) audio->AudioSource->mute = mute;
}

void AudioChannel::SetVolume(float volume) {
    Volume = volume;
    for (const auto& [id, audio] : playingAudio)
        if (audio->AudioSource) audio->AudioSource->SetVolume(volume);
}

}  // namespace Engine
