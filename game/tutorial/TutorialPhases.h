#pragma once

#include "game/tutorial/TutorialManager.h"

namespace Game {

class VUVData;

using PhaseConfig = std::shared_ptr<Engine::PhaseControllerArgs>;

// What a new player is led through: the first level, the way from the city into a story, and hints on what else is there.
std::vector<TutorialManager::PhaseFactory> AllTutorialPhases();

// Of these, those that lead to the first chapter of the first story, and whether it needs them no more.
constexpr int PHASES_TO_THE_FIRST_STORY = 6;
bool HasWonTheFirstChapter(const VUVData& stories);

}  // namespace Game
