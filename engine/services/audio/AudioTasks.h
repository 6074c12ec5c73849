#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "engine/services/audio/AudioManager.h"

namespace Engine {

// Music stays in the background. Runs at the start.
class SetChannelVolumesTask : public AbstractTask<Data> {
public:
    static constexpr float MUSIC_CHANNEL_VOLUME = 0.3f;

protected:
    void RunTask() override;
};

// Plays the theme; started again, it begins anew.
class PlayLoopingAudioTask : public AbstractTask<Data> {
public:
    PlayLoopingAudioTask(AudioManager::Clip clip, AudioChannelType channel) : clip(std::move(clip)), channel(channel) {}

protected:
    void RunTask() override;

private:
    AudioManager::Clip clip;
    AudioChannelType channel;
};

}  // namespace Engine
