#pragma once

namespace Engine {
class AbstractGameManager;
}

// Where the stories lead back to.
namespace Game::WaysOut {

void ToOlvane(Engine::AbstractGameManager& gameManager);  // the map
// A finished story lights the spire. There is no spire yet, so this is the map, too.
void ToSpireDistrict(Engine::AbstractGameManager& gameManager);

}  // namespace Game::WaysOut
