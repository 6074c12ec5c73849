#include "game/manager/WaysOut.h"

#include "engine/framework/game/AbstractGameState.h"

namespace Game::WaysOut {

void ToOlvane(Engine::AbstractGameManager& gameManager) {
    gameManager.SetNextState(Engine::GameStateNamed("OlvaneMapState"));
}
void ToSpireDistrict(Engine::AbstractGameManager& gameManager) {
    ToOlvane(gameManager);
}

}  // namespace Game::WaysOut
