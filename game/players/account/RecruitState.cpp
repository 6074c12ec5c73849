#include "game/players/account/RecruitState.h"

#include "game/map/OlvaneMapState.h"

namespace Game {

REGISTER_GAME_STATE(RecruitState)

std::shared_ptr<Engine::TaskChain> RecruitState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = ScreenState::GetInitialisationTasks(std::move(initData));
    screen->OnClose += Platform::Bind(this, [this] { SetNextState<OlvaneMapState>(); });
    return chain;
}

}  // namespace Game
