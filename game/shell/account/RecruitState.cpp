/*
 * Runs the recruiting screen as a game state. The screen's controller is created while the
 * initialisation chain is built, and its tasks follow the state's own, for initialisation and
 * later for activation. When the screen closes, the map state comes next.
 */
#include "shell/account/RecruitState.h"

#include "map/OlvaneMapState.h"
#include "shell/account/RecruitFriendController.h"

namespace Game {

REGISTER_GAME_STATE(RecruitState)

std::shared_ptr<Engine::TaskChain> RecruitState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractGameState::GetInitialisationTasks(std::move(initData));
    recruitController = &CreateController<RecruitFriendController>();
    chain->Add(recruitController->GetInitialisationTasks());
    recruitController->OnClose += Platform::Bind(this, [this] { SetNextState<OlvaneMapState>(); });
    return chain;
}

std::shared_ptr<Engine::TaskChain> RecruitState::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractGameState::GetActivationTasks(std::move(activationData));
    chain->Add(recruitController->GetActivationTasks());
    return chain;
}

}  // namespace Game
