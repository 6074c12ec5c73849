#pragma once

#include <string>
#include <vector>

#include "engine/services/audio/AudioManager.h"

namespace Engine {

struct AudioDefinition {
    std::string id;
    std::shared_ptr<Platform::SoundClip> audioclip;
    BOOST_DESCRIBE_CLASS(AudioDefinition, (), (id, audioclip), (), ())
};

// The sounds of a scene, by names that its clips and components use. They end with it.
class AudioPlayerBehaviour : public Platform::Component {
public:
    std::vector<AudioDefinition> audioDefinitions;
    Platform::Ref<AudioManager> audioManager;  // the game's own unless set

    std::shared_ptr<Platform::SoundClip> GetAudioClip(const std::string& id) const;
    // Unknown ids do nothing.
    void PlayOneOffSound(const std::string& id);
    void PlayLoopedSound(const std::string& id, float fadeDuration);
    void StopLoopedSound(const std::string& id, float fadeDuration);
    void SetChannelVolume(AudioChannelType audioChannel, float volume);

    void OnCreated() override;
    void OnDestroyed() override;

    COMPONENT(AudioPlayerBehaviour, Platform::Component, audioDefinitions, audioManager, PlayOneOffSound)
};

}  // namespace Engine
