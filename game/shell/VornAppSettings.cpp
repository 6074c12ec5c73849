/*
 * Carries the two sound choices over to the audio channels. Each flag is negated, because the
 * settings say what is heard and a channel what is mute.
 */
#include "shell/VornAppSettings.h"

#include "framework/game/AbstractGameManager.h"
#include "services/audio/AudioManager.h"
#include "services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(VornAppSettings)

void VornAppSettings::ApplySettings(Engine::AbstractGameManager& gameManager) {
    gameManager.AudioManager->SetChannelMute(Engine::AudioChannelType::Music, !MusicEnabled);
    gameManager.AudioManager->SetChannelMute(Engine::AudioChannelType::SFX, !SFXEnabled);
}

}  // namespace Game
