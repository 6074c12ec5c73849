#pragma once

namespace Game {

class GameManager;

// How far the stories are part of the tutorial.
namespace StoryTutorial {

bool IsActive(const GameManager& gameManager);
// The first steps: no card before the level, and no celebration after it.
bool IsInFirstPhases(const GameManager& gameManager);
bool IsStepComplete(const GameManager& gameManager, const char* phase);  // one of TutorialData::PHASES
// Later on a finished story lights the spire.
bool KnowsTheSpire(const GameManager& gameManager);

}  // namespace StoryTutorial
}  // namespace Game
