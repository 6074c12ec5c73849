#pragma once

#include "engine/framework/game/ScreenState.h"
#include "game/quiz/QuizController.h"

namespace Game {

// The guild, where quizzes are chosen and played.
class QuizState : public Engine::ScreenState<QuizController> {
public:
    using ScreenState::ScreenState;
};

}  // namespace Game
