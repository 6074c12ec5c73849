#pragma once

namespace Engine {
class AbstractGameManager;
}

// Where the features lead when they end: they need not know each other for it.
namespace Game::WaysOut {

void ToOlvane(Engine::AbstractGameManager& gameManager);  // the map
// A finished story lights the spire. There is no spire yet, so this is the map, too.
void ToSpireDistrict(Engine::AbstractGameManager& gameManager);

}  // namespace Game::WaysOut
