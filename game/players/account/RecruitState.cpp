#include "game/players/account/RecruitState.h"

#include "game/manager/WaysOut.h"

namespace Game {

REGISTER_GAME_STATE(RecruitState)

std::shared_ptr<Engine::TaskChain> RecruitState::GetInitialisationTasks(Engine::Data initData) {
    auto chain = ScreenState::GetInitialisationTasks(std::move(initData));
    screen->OnClose += Platform::Bind(this, [this] { WaysOut::ToOlvane(gameManager); });
    return chain;
}

}  // namespace Game
