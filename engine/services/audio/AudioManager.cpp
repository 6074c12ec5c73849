/*
 * Builds the channels at the start and drives them every frame. The initialisation chain makes the
 * group object first and then the channels, which hang under it. Calls that concern all channels
 * walk the map. A narration is fetched by a single stream task, and its callbacks clear
 * StreamAudioTask before they tell the caller.
 */
#include "engine/services/audio/AudioManager.h"

#include "engine/services/audio/AudioDefines.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "platform/sound/Sound.h"

namespace Engine {

REGISTER_COMPONENT(AudioManager)

std::shared_ptr<TaskChain> AudioManager::GetInitialisationTasks() {
    auto chain = AbstractGameComponent::GetInitialisationTasks();
    chain->AddFunctionCallTask([this] { SetupObjects(); });
    chain->AddFunctionCallTask([this] { SetupAudioChannels(); });
    return chain;
}

void AudioManager::SetupObjects() {
    const auto group = Platform::Resources::Get().Load<Platform::Template>("Audio/AudioGroup");
    if (!group) throw std::runtime_error("There is no Audio/AudioGroup");
    AudioGroup = group->Instantiate().Get<Engine::AudioGroup>();
    AudioGroup->Reset();
}

void AudioManager::SetupAudioChannels() {
    for (const AudioChannelType type : {AudioChannelType::SFX, AudioChannelType::Music, AudioChannelType::BibleReadings}) {
        audioChannels[type] = std::make_shared<AudioChannel>(type, soundLibrary.Get());
        audioChannels[type]->Initialise(AudioGroup->Owner());
    }
    StreamAudioTask = nullptr;
}

// Throws std::out_of_range for a type that has no channel, which is the case until
// SetupAudioChannels has run.
AudioChannel& AudioManager::Channel(AudioChannelType type) {
    return *audioChannels.at(type);
}

void AudioManager::GameUpdate(float dt) {
    AbstractGameComponent::GameUpdate(dt);
    if (audioChannels.empty()) return;  // the start
    for (const auto& [type, channel] : audioChannels) channel->Update(dt);
    constexpr float UNDER_WORDS = 0.4f;
    // Asked after the updates, so a voice that was just removed no longer counts. MakeRoom eases
    // the change: from 1 down to 0.4 takes about 0.3 seconds.
    Channel(AudioChannelType::Music).MakeRoom(Channel(AudioChannelType::SFX).IsHeard(AudioDefines::VOICEOVER) ? UNDER_WORDS : 1, dt);
}

// Sounds of the scene that no channel knows go with the effects.
void AudioManager::SetChannelMute(AudioChannelType type, bool value) {
    Channel(type).SetMute(value);
    if (type == AudioChannelType::SFX) Platform::Sound::Get().MuteLooseSources(value);
}

void AudioManager::StopAllAudio(float fadeOutDuration) {
    for (const auto& [type, channel] : audioChannels) channel->StopAllAudio(fadeOutDuration);
}
void AudioManager::PauseAllLoopingAudio(float fadeOutDuration) {
    for (const auto& [type, channel] : audioChannels) channel->PauseAllAudio(fadeOutDuration);
}
void AudioManager::UnpauseAllLoopingAudio(float fadeDuration) {
    for (const auto& [type, channel] : audioChannels) channel->UnPauseAllAudio(fadeDuration);
}
void AudioManager::ResumeAllAudio(float fadeInDuration) {
    for (const auto& [type, channel] : audioChannels) channel->ResumeAllAudio(fadeInDuration);
}
void AudioManager::PauseLoopingAudio(AudioChannelType channel, const std::string& id, float fadeOutDuration) {
    // Does nothing before the channels exist, where Channel alone would throw.
    if (audioChannels.contains(channel)) Channel(channel).PauseAudio(id, fadeOutDuration);
}

// --- Streams ---

void AudioManager::StreamAudio(AudioChannelType channel, const std::string& filename, bool autoPlay, StreamReady onReady, Done onFailed) {
    CancelAudioStreamTask();
    const auto task = std::make_shared<Engine::StreamAudioTask>(filename);
    StreamAudioTask = task;
    // The raw pointer serves only for the comparison in ForgetStream, so the callback does not
    // hold on to its own task.
    const auto ready = [this, channel, autoPlay, onReady, raw = task.get()](const MediaStreamer::Request& request) {
        const Clip clip = request->As<Platform::SoundClip>();
        if (autoPlay) PlayOneOffAudio(channel, clip);
        // Forgotten before onReady runs; otherwise a new stream started from there would find this
        // finished task and cancel it.
        ForgetStream(raw);
        onReady(clip, request);
    };
    const auto failed = [this, onFailed, raw = task.get()] {
        ForgetStream(raw);
        onFailed();
    };
    task->Execute(Platform::Bind(this, ready), Platform::Bind(this, failed));
}

// A cancelled stream ends later, when another one may be under way.
void AudioManager::ForgetStream(const Engine::StreamAudioTask* task) {
    if (StreamAudioTask.get() == task) StreamAudioTask = nullptr;
}

void AudioManager::CancelAudioStreamTask() {
    // The member is emptied before Cancel, so a callback that runs inside it finds nothing left to
    // clear.
    if (const auto task = std::exchange(StreamAudioTask, nullptr)) task->Cancel();
}

void AudioThrottler::Play(AudioChannelType audioChannel, const AudioManager::Clip& audioClip) {
    const double now = Platform::Time::Now();
    // With an interval of 0.2 and a play at 10, a call at 10.1 is dropped. It does not move
    // lastPlayTime, so a call at 10.25 plays.
    if (lastPlayTime != 0 && static_cast<float>(now - lastPlayTime) <= MinimumInterval) return;
    lastPlayTime = now;
    if (audioManager) audioManager->PlayOneOffAudio(audioChannel, audioClip);
}

}  // namespace Engine
