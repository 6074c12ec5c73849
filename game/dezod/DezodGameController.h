/*
 * Declares the controller that owns the course of one game, and the component through which a
 * loaded template hands it the camera and the launcher. DezodState creates it, runs its
 * initialisation tasks after the scene is loaded, and then its activation tasks. The child
 * controllers are filled in by those tasks, so the private handlers rely on initialisation having
 * finished.
 */
#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/dezod/rules/GameDefinitions.h"
#include "platform/render/Camera.h"

namespace Game::Dezod {

// Names are enough for the Ref members here; the source file includes the full types, which it
// needs to create them.
class DezodCameraController;
class DezodCelebrationCanvasController;
class DezodFailCanvasController;
class DezodIntroductionCanvasController;
class DezodLevelController;
class DezodPauseCanvasController;
class DezodTutorialController;
class FirebugLauncherBehaviour;
class FirebugLauncherController;

// What all levels share.
class DezodBridge : public Platform::Component {
public:
    // Only the pattern: the camera controller shows the game through a clone of it.
    Platform::Ref<Platform::Camera> dezodCamera;
    Platform::Ref<FirebugLauncherBehaviour> firebugLauncher;
    COMPONENT(DezodBridge, Platform::Component, dezodCamera, firebugLauncher)
};

// One game: it brings launcher, camera, rules and screens together, and ends play once, whichever way is the first.
class DezodGameController : public Engine::AbstractController {
public:
    static constexpr const char* DEZOD_BRIDGE_ASSET_PATH = "Dezod/DezodBridge";

    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameLateUpdate(float dt) override;

private:
    void HookUpControllerEvents();
    void SetupGame();
    std::shared_ptr<Engine::TaskChain> PostLevelTasks();
    void BeginTutorial();

    void HandleGameStarted();
    void HandleGamePause();
    void HandleGameUnpaused();
    void HandleGameOver();
    void EndPlay();
    void HandleObjectivesComplete();
    void HandleFailComplete();
    void HandleFirebugsDepleted();
    void HandleFirebugRecaptured();
    void ShowFailure(EventType reason);

    // Held by value, as the briefing is handed a pointer to it.
    GameDefinitions gameDefinitions;
    // This and the Refs below are empty until their own initialisation task has run.
    Platform::Ref<FirebugLauncherController> firebugLauncher;
    Platform::Ref<DezodCameraController> cameraController;
    Platform::Ref<DezodLevelController> levelController;
    Platform::Ref<DezodCelebrationCanvasController> celebrationController;
    Platform::Ref<DezodIntroductionCanvasController> introductionController;
    Platform::Ref<DezodPauseCanvasController> pauseCanvasController;
    Platform::Ref<DezodFailCanvasController> failController;
    Platform::Ref<DezodTutorialController> dezodTutorialController;
    // Goes from false to true and is not reset here, so another round needs a new controller.
    bool isOver = false;
    float screenWidth = 0;  // for which everything stands in its place
};

}  // namespace Game::Dezod
