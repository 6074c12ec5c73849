#include "game/players/account/RecruitState.h"

#include "game/manager/WaysOut.h"

namespace Game {

REGISTER_GAME_STATE(RecruitState)

std::shared_ptr<Engine::TaskChain> RecruitState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = ScreenState::GetInitialisationTasks(std::move(initData));
    screen->OnClose += Platform::Bind<&RecruitState::MoveToOlvaneMap>(this);
    return chain;
}

void RecruitState::MoveToOlvaneMap() {
    WaysOut::ToOlvane(gameManager);
}

}  // namespace Game
