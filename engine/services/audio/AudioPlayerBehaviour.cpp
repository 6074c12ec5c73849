/*
 * Looks up a clip by id in its own definitions and passes the request to the audio manager on the
 * SFX channel. Without a manager, the calls that play, stop or set a volume do nothing.
 */
#include "engine/services/audio/AudioPlayerBehaviour.h"

#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Engine {

REGISTER_COMPONENT(AudioPlayerBehaviour)

void AudioPlayerBehaviour::OnCreated() {
    if (!audioManager) audioManager = Platform::Scenes::Get().FindFirst<AudioManager>();
}

void AudioPlayerBehaviour::OnDestroyed() {
    // No fade here: the loops are played by the manager, not by this component, so they have to be
    // stopped by id.
    for (const AudioDefinition& definition : audioDefinitions) StopLoopedSound(definition.id, 0);
}

std::shared_ptr<Platform::SoundClip> AudioPlayerBehaviour::GetAudioClip(const std::string& id) const {
    for (const AudioDefinition& definition : audioDefinitions)
        if (definition.id == id) return definition.audioclip;
    return nullptr;
}

void AudioPlayerBehaviour::PlayOneOffSound(const std::string& id) {
    const auto clip = GetAudioClip(id);
    if (audioManager && clip) audioManager->PlayOneOffAudio(AudioChannelType::SFX, clip);
}

void AudioPlayerBehaviour::PlayLoopedSound(const std::string& id, float fadeDuration) {
    const auto clip = GetAudioClip(id);
    // The id doubles as the loop's name in the manager, and StopLoopedSound passes the same id to
    // end it.
    if (audioManager && clip) audioManager->PlayLoopingAudio(AudioChannelType::SFX, clip, id, fadeDuration);
}

void AudioPlayerBehaviour::StopLoopedSound(const std::string& id, float fadeDuration) {
    if (audioManager) audioManager->StopAudio(AudioChannelType::SFX, id, fadeDuration);
}

void AudioPlayerBehaviour::SetChannelVolume(AudioChannelType audioChannel, float volume) {
    if (audioManager) audioManager->SetChannelVolume(audioChannel, volume);
}

}  // namespace Engine
