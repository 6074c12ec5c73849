#include "game/manager/VornAppSettings.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(VornAppSettings)

void VornAppSettings::ApplySettings(Engine::AbstractGameManager& gameManager) {
    gameManager.AudioManager->SetChannelMute(Engine::AudioChannelType::Music, !MusicEnabled);
    gameManager.AudioManager->SetChannelMute(Engine::AudioChannelType::SFX, !SFXEnabled);
}

}  // namespace Game
