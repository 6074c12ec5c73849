/*
 * Tasks that make one call to the audio manager and report at once, without waiting for the fade.
 */
#include "engine/services/audio/AudioTasks.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioDefines.h"

namespace Engine {

void SetChannelVolumesTask::RunTask() {
    GameManager().AudioManager->SetChannelVolume(AudioChannelType::Music, MUSIC_CHANNEL_VOLUME);
    NotifyResult();
}

void PlayLoopingAudioTask::RunTask() {
    constexpr float FADE_IN = 0.5f;  // seconds
    // Goes by the theme's id, whichever clip was passed.
    GameManager().AudioManager->PlayLoopingAudio(channel, clip, AudioDefines::Music::OlvaneTheme.StringID, FADE_IN);
    NotifyResult();
}

}  // namespace Engine
