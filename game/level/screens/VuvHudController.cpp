#include "game/level/screens/VuvHudController.h"

#include "engine/framework/events/EventSystem.h"
#include "game/data/profile/VornProfile.h"
#include "game/level/goals/EndTutorialArea.h"
#include "game/level/goals/FinishedCutsceneMoveToNextArea.h"
#include "game/level/player/PlayerController.h"
#include "game/level/player/UserInput.h"
#include "game/level/runtime/StoryTutorial.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/screens/PlayerInventoryCanvasController.h"
#include "game/level/screens/VuvPauseController.h"
#include "game/level/telling/CutsceneTrigger.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/Scenes.h"

namespace Game::UICanvasNames {
const Engine::AssetID PlayHud = "VUV/UI/VUVGameHUD";
}

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(BPMHUDCanvasElements)

std::shared_ptr<TaskChain> VuvHudController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({UICanvasNames::PlayHud}));
    pauseController = &CreateController<VuvPauseController>();
    selfieController = &CreateController<SelfieController>();
    playerInventoryController = &CreateController<Game::PlayerInventoryCanvasController>();
    chain->Add(pauseController->GetInitialisationTasks());
    chain->Add(selfieController->GetInitialisationTasks());
    chain->Add(playerInventoryController->GetInitialisationTasks());
    playerInventoryController->OnCameraClicked += Platform::Bind(this, [this] { RequestSelfieCam(true); });
    selfieController->OnClose += Platform::Bind<&VuvHudController::OnSelfieClosed>(this);
    return chain;
}

std::shared_ptr<TaskChain> VuvHudController::GetActivationTasks(Data activationData) {
    selfie = activationData.Shared<Selfie>();
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    if (StoryTutorial::IsStepComplete(AsGameManager(gameManager), TutorialData::PHASE_01))
        chain->Add(playerInventoryController->GetActivationTasks());
    return chain;
}

void VuvHudController::OnLevelLoad() {
    if (!RootTransform) canvasElements = InstantiateRootElement(UICanvasNames::PlayHud, true).Get<BPMHUDCanvasElements>();
    RemoveHudEventListeners();
    GlobalEventSystem& events = GlobalEventSystem::Get();
    events.AddEventListener(GlobalEventSystem::DISABLE_HUD, Platform::Bind<&VuvHudController::HandleHideHUD>(this));
    events.AddEventListener(GlobalEventSystem::ENABLE_HUD, Platform::Bind<&VuvHudController::HandleShowHUD>(this));
    canvasElements->pauseButton->Clicked += Platform::Bind<&VuvHudController::ToPauseMenu>(this);
    HandleShowHUD();
    ListenToLevel();
}

// Nothing lies over a cutscene, and over the end of the tutorial.
void VuvHudController::ListenToLevel() {
    const auto hide = Platform::Bind<&VuvHudController::HandleHideHUD>(this);
    const auto show = Platform::Bind<&VuvHudController::HandleShowHUD>(this);
    const auto cutsceneEnd = Platform::Bind<&VuvHudController::HandleCutsceneEnd>(this);
    const Platform::Scenes& scene = Platform::Scenes::Get();
    if (auto* end = scene.FindFirst<EndTutorialArea>()) end->OnTutorialEndStarted += hide;
    if (auto* end = scene.FindFirst<FinishedCutsceneMoveToNextArea>()) end->AreaComplete += show;
    for (auto* cutscene : scene.FindAll<CutsceneTrigger>()) {
        cutscene->CutsceneTransitionInStarted += hide;
        if (cutscene->IsPlaying()) HandleHideHUD();
        if (cutscene->IsEndOfScene) continue;
        cutscene->CutsceneTransitionOutComplete += cutsceneEnd;
        if (!cutscene->TransitionOut) cutscene->CutsceneComplete += cutsceneEnd;  // the camera stays there
    }
}

void VuvHudController::HandleCutsceneEnd() {
    if (!IsActive) return;  // the chapter is over, too
    if (std::ranges::any_of(Platform::Scenes::Get().FindAll<CutsceneTrigger>(), &CutsceneTrigger::IsPlaying)) return;  // the next one began
    HandleShowHUD();
    VUVManager::Instance()->UserInput->UIInput->SetUIActive(true);
}

void VuvHudController::RemoveHudEventListeners() {
    GlobalEventSystem& events = GlobalEventSystem::Get();
    events.RemoveEventListener(GlobalEventSystem::DISABLE_HUD, Platform::Bind<&VuvHudController::HandleHideHUD>(this));
    events.RemoveEventListener(GlobalEventSystem::ENABLE_HUD, Platform::Bind<&VuvHudController::HandleShowHUD>(this));
    if (canvasElements) canvasElements->pauseButton->Clicked -= Platform::Bind<&VuvHudController::ToPauseMenu>(this);
}

void VuvHudController::ToPauseMenu() {
    if (!pauseController->IsActive) pauseController->Activate();
}

void VuvHudController::HandleHideHUD() {
    shouldActivateSelfieCam = false;  // asked for in a fall that ended in a cutscene
    if (canvasElements) canvasElements->pauseButton->Owner().SetActive(false);
    if (pauseController->IsActive) pauseController->Deactivate();
    playerInventoryController->ShowInventoryButton(false);
}

void VuvHudController::HandleShowHUD() {
    if (canvasElements) canvasElements->pauseButton->Owner().SetActive(true);
    if (playerInventoryController->IsActive) playerInventoryController->ShowInventoryButton(true);
}

void VuvHudController::Deactivate() {
    HandleHideHUD();
    AbstractCanvasController::Deactivate();
    RemoveHudEventListeners();
}

// --- The selfie camera ---

void VuvHudController::RequestSelfieCam(bool reEnableHud, Callback onComplete) {
    if (selfieController->IsActive) return;
    selfieController->ReEnableHudOnDeactivate = reEnableHud;
    if (onComplete) selfieController->OnClose += std::move(onComplete);
    shouldActivateSelfieCam = true;
}

void VuvHudController::GameLateUpdate(float dt) {
    AbstractCanvasController::GameLateUpdate(dt);
    if (!shouldActivateSelfieCam) return;
    // After a fall it waits for the light: time stands while the camera is open.
    const PlayerController& player = *VUVManager::Instance()->Player;
    const bool isFalling = player.IsFalling() || player.Doing(PlayerController::PlayerActions::Drowning) || player.IsDead();
    if (!isFalling) OpenSelfieCam();
}

void VuvHudController::OpenSelfieCam() {
    playerInventoryController->SetInventoryVisible(false, true);
    HandleHideHUD();
    selfieController->Activate({}, selfie);
}

void VuvHudController::OnSelfieClosed() {
    if (selfieController->ReEnableHudOnDeactivate) {
        HandleShowHUD();
        VUVManager::Instance()->UserInput->UIInput->SetUIActive(true);
    }
    selfieController->Deactivate();
}

}  // namespace Game
