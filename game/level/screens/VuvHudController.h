#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/level/screens/SelfieController.h"
#include "platform/screen/Button.h"

namespace Game {

class PlayerInventoryCanvasController;
class VuvPauseController;

class BPMHUDCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> pauseButton;
    COMPONENT(BPMHUDCanvasElements, Platform::Component, pauseButton)
};

// What lies over a level: the pause button, the bag of tools with its camera, and the screens that these open. It is activated with the
// story's Selfie.
class VuvHudController : public Engine::AbstractCanvasController {
public:
    VuvHudController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    void OnLevelLoad();  // play begins
    void HandleHideHUD();
    void HandleShowHUD();
    // Opens at the next late update, outside of the click that asks.
    void RequestSelfieCam(bool reEnableHud, Callback onComplete = {});
    void RemoveHudEventListeners();
    Game::PlayerInventoryCanvasController* PlayerInventoryController() const { return playerInventoryController.Get(); }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;
    void GameLateUpdate(float dt) override;

private:
    void ToPauseMenu();
    void OpenSelfieCam();
    void OnSelfieClosed();
    void ListenToLevel();
    void HandleCutsceneEnd();

    Platform::Ref<BPMHUDCanvasElements> canvasElements;
    Platform::Ref<VuvPauseController> pauseController;
    Platform::Ref<Game::PlayerInventoryCanvasController> playerInventoryController;
    Platform::Ref<SelfieController> selfieController;
    std::shared_ptr<Selfie> selfie;
    bool shouldActivateSelfieCam = false;
};

}  // namespace Game
