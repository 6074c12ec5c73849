#include "game/level/screens/VuvPauseController.h"

#include "engine/services/analytics/FaithMetrics.h"
#include "game/data/profile/VornProfile.h"
#include "game/level/player/PlayerController.h"
#include "game/level/player/UserInput.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/level/runtime/StoryTutorial.h"
#include "game/level/runtime/VUVManager.h"
#include "game/manager/GameManager.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID VUVPauseCanvas = "VUV/UI/VUVPauseMenuCanvas";
const Engine::AssetID VUVTutorialPauseCanvas = "VUV/UI/VUVTutorialPauseMenuCanvas";
}  // namespace Game::UICanvasNames

using namespace Engine;

namespace Game {

REGISTER_COMPONENT(VuvPauseElements)

// The first phases of the tutorial have no way out.
VuvPauseController::VuvPauseController(AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent,
             StoryTutorial::IsStepComplete(AsGameManager(gameManager), TutorialData::PHASE_02) ? UICanvasNames::VUVPauseCanvas
                                                                                               : UICanvasNames::VUVTutorialPauseCanvas) {}

void VuvPauseController::ActivateUI() {
    AddButtonListener(elements->resume, [this] { Deactivate(); });
    AddButtonListener(elements->restart, [this] { Restart(); });
    AddButtonListener(elements->checkpoint, [this] { Checkpoint(); });
    AddButtonListener(elements->exit, [this] { ToDistrictMap(); });
    SetPaused(true);
}

void VuvPauseController::SetPaused(bool pause) {
    Platform::Loop::Get().SetTimeScale(pause ? 0 : 1);
    const VUVManager* level = VUVManager::Instance();
    if (!level) return;
    UIInput& controls = *level->UserInput->UIInput;
    if (pause) return controls.UIFadeOut();
    if (level->Player->ControlsEnabled()) controls.UIFadeIn();  // a hint or a cutscene gives them back later
    level->UserInput->ClearJumpRequest();                       // the tap that closed the menu is no jump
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
