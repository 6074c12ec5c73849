#include "game/manager/WaysOut.h"

#include "engine/framework/game/AbstractGameState.h"
#include "game/manager/DistrictArgs.h"

namespace Game::WaysOut {

void ToOlvane(Engine::AbstractGameManager& gameManager) {
    gameManager.SetNextState(Engine::GameStateNamed("OlvaneMapState"));
}
void ToSpireDistrict(Engine::AbstractGameManager& gameManager, std::shared_ptr<VUVPlaythroughState> finished) {
    gameManager.SetNextState(Engine::GameStateNamed("SpireDistrictMapState"),
                             std::make_shared<SpireDistrictMapStateChangeArgs>(std::move(finished)));
}

}  // namespace Game::WaysOut
