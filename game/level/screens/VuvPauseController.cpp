#include "game/level/screens/VuvPauseController.h"

#include "engine/services/analytics/FaithMetrics.h"
#include "game/data/profile/VornProfile.h"
#include "game/level/player/PlayerController.h"
#include "game/level/player/UserInput.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/level/runtime/StoryTutorial.h"
#include "game/level/runtime/VUVManager.h"
#include "game/manager/GameManager.h"
#include "game/ui/UICanvasNames.h"
#include "platform/scene/Loop.h"

using namespace Engine;

namespace Game {

std::shared_ptr<TaskChain> VuvPauseController::GetInitialisationTasks(Data initData) {
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    exitButtonActive = StoryTutorial::IsStepComplete(AsGameManager(gameManager), TutorialData::PHASES[1]);
    const AssetID canvas = exitButtonActive ? UICanvasNames::VUVPauseCanvas : UICanvasNames::VUVTutorialPauseCanvas;
    chain->Add(CreateLoadAssetsTask({canvas}));
    chain->AddFunctionCallTask([this, canvas] { InstantiateRootElement(canvas); });
    return chain;
}

std::shared_ptr<TaskChain> VuvPauseController::GetActivationTasks(Data activationData) {
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] {
        WireButtons();
        SetPaused(true);
    });
    return chain;
}

void VuvPauseController::WireButtons() {
    Platform::Object& root = RootTransform->Owner();
    AddButtonListener(root, "Resume", Platform::Bind<&VuvPauseController::Deactivate>(this));
    AddButtonListener(root, "Restart", Platform::Bind<&VuvPauseController::Restart>(this));
    AddButtonListener(root, "Checkpoint", Platform::Bind<&VuvPauseController::Checkpoint>(this));
    if (exitButtonActive) AddButtonListener(root, "Exit", Platform::Bind<&VuvPauseController::ToDistrictMap>(this));
}

void VuvPauseController::SetPaused(bool pause) {
    Platform::Loop::Get().SetTimeScale(pause ? 0 : 1);
    const VUVManager* level = VUVManager::Instance();
    if (!level) return;
    UIInput& controls = *level->UserInput->UIInput;
    controls.EnableInput(!pause);
    if (pause) return controls.UIFadeOut();
    controls.UIFadeIn();
    level->UserInput->ClearJumpRequest();  // the tap that closed the menu is no jump
}

void VuvPauseController::Deactivate() {
    if (IsActive) SetPaused(false);
    AbstractCanvasController::Deactivate();
}

void VuvPauseController::Restart() {
    Deactivate();
    BubbleEventUp(PlayModuleState::RESTART_REQUESTED);
}

void VuvPauseController::Checkpoint() {
    Deactivate();
    VUVManager::Instance()->Player->Dead();
}

void VuvPauseController::ToDistrictMap() {
    Deactivate();
    BubbleEventUp(AsGameManager(gameManager).Profile().ShowSpireFireBugs ? PlayModuleState::EXIT_VUV : PlayModuleState::QUIT_VUV);
    std::make_shared<LogFaithMetricEventTask>(FaithMetricDefines::VUV_QUIT)->Execute();
}

}  // namespace Game
