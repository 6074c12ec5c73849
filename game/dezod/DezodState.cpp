/*
 * Runs one level from loading its scene to paying for the win and leaving. Initialisation picks
 * the level, queues the scene, then creates the game controller and listens for what the screens
 * ask. A win is booked and saved at once, while the state goes on until a restart or a return is
 * requested. Both ways out share the flag left, so the first request decides and later ones do
 * nothing.
 */
#include "game/dezod/DezodState.h"

#include <boost/describe/enum_to_string.hpp>

#include "engine/framework/tasks/LoadSceneTask.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/QuestManager.h"
#include "game/dezod/DezodGameController.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "platform/scene/Loop.h"

using namespace Engine;
using Platform::Bind;

namespace Game::Dezod {

REGISTER_GAME_STATE(DezodState)

std::string DezodState::LevelName;

DezodState::DezodState(AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractGameState(gameManager, parent), dezodTutorialData(AsGameManager(gameManager).Profile().DezodTutorialData) {}

void DezodState::Report(const std::string& event) {
    AnalyticsHelper::AnalyticEvent(event, {{AnalyticEvents::LEVEL_ID, LevelName}});
}

std::shared_ptr<TaskChain> DezodState::GetInitialisationTasks(Data initData) {
    initData.As<DezodStateArgs>();
    // Kept for the whole state: a restart passes the same arguments on, and the payment reads the
    // quest from them. It must be taken before initData is moved away below.
    args = initData.Shared<DezodStateArgs>();
    // New players learn first, whatever was asked for.
    LevelName = dezodTutorialData.IsTutorialActive() ? dezodTutorialData.GetDezodTutorialSceneName() : args->QuestData->ContentID;
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    // Queued ahead of the game controller's tasks, which thus run with the scene already there.
    // LevelName has to be set by now.
    chain->Add(std::make_shared<Engine::LoadSceneTask>(LevelName));
    dezodGameController = &CreateController<DezodGameController>();
    chain->Add(dezodGameController->GetInitialisationTasks());
    AddEventListener(WON, Bind<&DezodState::PayForWin>(this));
    AddEventListener(RESTART, Bind<&DezodState::Restart>(this));
    AddEventListener(NEXT_TUTORIAL, Bind<&DezodState::HandleTutorialLevelComplete>(this));
    AddEventListener(RETURN_TO_OLVANE, Bind<&DezodState::BackToDistrict>(this));
    return chain;
}

std::shared_ptr<TaskChain> DezodState::GetActivationTasks(Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(dezodGameController->GetActivationTasks());
    return chain;
}

// Whoever ends it, also in a pause.
void DezodState::Deactivate() {
    // A pause leaves the scale at 0, and it belongs to the whole loop, so the next state would
    // stand still without this.
    Platform::Loop::Get().SetTimeScale(1);
    AbstractGameState::Deactivate();
}

void DezodState::Restart() {
    // The level is not passed on but chosen anew in initialisation. The same call therefore
    // repeats a level or, once the tutorial data has moved on, opens the next one.
    if (!std::exchange(left, true)) SetNextState<DezodState>(args);
}

void DezodState::BackToDistrict(DezodReturnState result) {
    // A second press, or a return after a restart, would otherwise report and switch states twice.
    if (std::exchange(left, true)) return;
    AnalyticsHelper::AnalyticEvent(
        AnalyticEvents::FIREBUGS_TRANSITION_TO_OLVANE,
        {{AnalyticEvents::LEVEL_ID, LevelName}, {AnalyticEvents::MISSION_RESULT, boost::describe::enum_to_string(result, "")}});
    WaysOut::ToOlvane(gameManager);
}

void DezodState::PayForWin() {
    GameManager& game = AsGameManager(gameManager);
    game.Profile().QuestData.ActivateFirebugs(false);  // until the spire shines again
    game.Profile().RankData.AddRewardCache();
    // Takes the quest's ContentID and not LevelName, because a tutorial scene may have been played
    // in place of the quest's own.
    game.QuestManager->CompleteCurrentQuest(args->QuestData->ContentID);
    game.FireBugGamePlayed();
    // Last, so that the reward, the quest and the count of games go into the same save.
    game.Save();
}

}  // namespace Game::Dezod
