/*
 * Declares the controller behind the developers' menu and a small separate screen for the notes of
 * a release. The menu fills itself through the SetupUI and ActivateUI overrides, while its
 * commands are private members, so other classes open or raise the menu but do not call a command
 * by name.
 */
#pragma once

#include "engine/services/config/Releases.h"
#include "game/developer/AbstractDebugMenuController.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID ReleaseInfoCanvas = "Prefabs/UI/Canvas/ReleaseInfoCanvas";
}

namespace Game {

// Everything that shortens a tester's way.
class DebugMenuController : public AbstractDebugMenuController {
public:
    using AbstractDebugMenuController::AbstractDebugMenuController;

    // Public because DebugMenuListener binds it as the callback that it hands to Activate.
    void ForceToTop();

protected:
    void SetupUI() override;
    void ActivateUI() override;

private:
    void AddCommands();
    void GoToMap();
    void SkipTutorial();
    void RestartTutorial();
    void UnlockSlingShot();
    void SelectAvatar();
    void ShowStoryComplete();
    std::string ToggleLanguage();
    std::string ToggleDezodLevel();

    Engine::Releases releases;
    int dezodLevelIdSuffix = 0;
};

class VersionInfoElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> text;
    Platform::Ref<Platform::Button> exitButton;
    COMPONENT(VersionInfoElements, Platform::Component, text, exitButton)
};

// The notes of a version.
class VersionInfoController : public Engine::Screen<VersionInfoElements, Engine::ReleaseInfo> {
public:
    VersionInfoController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::ReleaseInfoCanvas) {}

private:
    void ActivateUI() override;
};

}  // namespace Game
