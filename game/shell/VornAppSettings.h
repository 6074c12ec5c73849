/*
 * Keeps two sound switches that start from the game's defaults and are persisted by name. Changing
 * one mutes nothing until ApplySettings is called.
 */
#pragma once

#include "services/config/AppSettings.h"
#include "shell/GameConfig.h"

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
