#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/framework/utils/TimerManager.h"
#include "game/settings/SettingsCanvasElements.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID SettingsCanvas = "Prefabs/UI/Canvas/SettingsCanvas";
}

namespace Game {

class VornAppSettings;

// The panel that slides out at the map's right edge: sounds and music on and off, descriptions, and the way out to another player.
class SettingsCanvasController : public Engine::Screen<SettingsCanvasElements> {
public:
    SettingsCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::SettingsCanvas) {}

    Platform::Event<> OnToggleDescription;  // of the map's buttons; its own button is there when somebody listens before the activation

    void SetUIActive(bool flag);
    // During the tutorial the panel is hidden; its last phase opens it. -1: the tutorial has ended.
    void OnNextTutorialPhase(int tutorialPhase);

private:
    void SetupUI() override;
    void ActivateUI() override;
    void HandlePopoutClicked();

    void SoundButtonClicked();
    void MusicButtonClicked();
    void DescriptionButtonClicked() { OnToggleDescription.Raise(); }
    void ToggleSoundMute();
    void ToggleMusicMute();
    void SetSoundButton();
    void SetMusicButton();
    VornAppSettings& Settings() const;

    void LogoutButtonClicked();
    void CancelLogout();
    void Logout();
    void ShowFarewell();
    void EndSession();
    void MoveToAuthorization();

    std::shared_ptr<Engine::Timer> patience;  // while signing out
};

}  // namespace Game
