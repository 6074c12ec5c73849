#pragma once

#include "game/tutorial/TutorialManager.h"

namespace Game {

using PhaseConfig = std::shared_ptr<Engine::PhaseControllerArgs>;

// What a new player is led through: the first level, the way from the city into a story, and hints on what else is there.
std::vector<TutorialManager::PhaseFactory> AllTutorialPhases();

}  // namespace Game
