#pragma once

#include <memory>

namespace Engine {
class AbstractGameManager;
}

namespace Game {
class VUVPlaythroughState;
}

// Where the features lead when they end: they need not know each other for it.
namespace Game::WaysOut {

void ToOlvane(Engine::AbstractGameManager& gameManager);  // the map
// A finished story lights the spire, which leads on to the map.
void ToSpireDistrict(Engine::AbstractGameManager& gameManager, std::shared_ptr<VUVPlaythroughState> finished);

}  // namespace Game::WaysOut
