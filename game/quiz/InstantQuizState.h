#pragma once

#include "engine/framework/game/ScreenState.h"
#include "game/quiz/QuizGameController.h"

namespace Game {

// One quiz, without the menu: for a task of the day. Activated with InstantQuizStateArgs.
class InstantQuizState : public Engine::ScreenState<QuizGameController> {
public:
    using ScreenState::ScreenState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
};

}  // namespace Game
