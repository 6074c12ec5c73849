#pragma once

#include "engine/services/config/AppSettings.h"
#include "game/manager/GameConfig.h"

namespace Game {

// What this device's players want to hear.
class VornAppSettings : public Engine::AppSettings {
public:
    bool MusicEnabled = GameConfig::DefaultAudioValues.MusicEnabled;
    bool SFXEnabled = GameConfig::DefaultAudioValues.SFXEnabled;

    void ApplySettings(Engine::AbstractGameManager& gameManager) override;

    PERSISTED(VornAppSettings, AppSettings, MusicEnabled, SFXEnabled)
};

}  // namespace Game
