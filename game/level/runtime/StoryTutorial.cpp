#include "game/level/runtime/StoryTutorial.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"

namespace Game::StoryTutorial {
namespace {

constexpr int SKIP_CHAPTER_COMPLETE_PHASE = 2, REWARD_TUTORIAL_PHASE = 4;

bool IsActiveBefore(const GameManager& gameManager, int phase) {
    const TutorialData& tutorial = gameManager.Profile().TutorialData;
    return tutorial.IsTutorialActive() && tutorial.PhasesComplete < phase;
}

}  // namespace

bool IsActive(const GameManager& gameManager) {
    return IsActiveBefore(gameManager, TutorialData::PHASE_COUNT);
}
bool IsInFirstPhases(const GameManager& gameManager) {
    return IsActiveBefore(gameManager, SKIP_CHAPTER_COMPLETE_PHASE);
}
bool IsStepComplete(const GameManager& gameManager, const char* phase) {
    return gameManager.Profile().TutorialData.IsStepComplete(phase);
}
bool KnowsTheSpire(const GameManager& gameManager) {
    return !IsActiveBefore(gameManager, REWARD_TUTORIAL_PHASE + 1);
}

}  // namespace Game::StoryTutorial
