#pragma once

#include "engine/services/config/Releases.h"
#include "game/developer/AbstractDebugMenuController.h"

namespace Game {

// Everything that shortens a tester's way.
class DebugMenuController : public AbstractDebugMenuController {
public:
    using AbstractDebugMenuController::AbstractDebugMenuController;

    void ForceToTop();

protected:
    void SetupUI() override;
    void ActivateUI() override;

private:
    void AddCommands();
    void GoToMap();
    void SkipTutorial();
    void RestartTutorial();
    void SelectAvatar();
    std::string ToggleLanguage();
    std::string ToggleDezodLevel();

    Engine::Releases releases;
    int dezodLevelIdSuffix = 0;
};

// The notes of a version: Engine::ReleaseInfo, or none.
class VersionInfoController : public Engine::AbstractCanvasController {
public:
    VersionInfoController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void SetupUI(const std::string& notes);
};

}  // namespace Game
