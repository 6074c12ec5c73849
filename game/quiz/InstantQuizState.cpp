#include "game/quiz/InstantQuizState.h"

#include "game/data/EntryArgs.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/manager/GameManager.h"
#include "game/manager/WaysOut.h"
#include "game/quiz/AbstractQuizController.h"

namespace Game {

REGISTER_GAME_STATE(InstantQuizState)

static QuizPointer FindQuiz(const GameDefinitions& definitions, const std::string& id) {
    if (const auto* quiz = definitions.FactualQuizes.Find(id)) return *quiz;
    if (const auto* quiz = definitions.ProfilingQuizes.Find(id)) return *quiz;
    throw std::out_of_range("There is no quiz \"" + id + "\".");
}

std::shared_ptr<Engine::TaskChain> InstantQuizState::GetInitialisationTasks(Engine::Data initData) {
    AddEventListener(AbstractQuizController::CLOSE_QUIZ, Platform::Bind(this, [this] { WaysOut::ToOlvane(gameManager); }));
    return ScreenState::GetInitialisationTasks(std::move(initData));
}

std::shared_ptr<Engine::TaskChain> InstantQuizState::GetActivationTasks(Engine::Data activationData) {
    return ScreenState::GetActivationTasks(
        FindQuiz(*AsGameManager(gameManager).GameDefinitions, activationData.As<InstantQuizStateArgs>().ContentID));
}

}  // namespace Game
