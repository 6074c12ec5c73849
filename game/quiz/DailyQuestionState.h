#pragma once

#include "engine/framework/game/ScreenState.h"
#include "game/quiz/DailyQuestionController.h"

namespace Game {

// On the way from the sign-in to the map, once a day.
class DailyQuestionState : public Engine::ScreenState<DailyQuestionController> {
public:
    using ScreenState::ScreenState;
};

}  // namespace Game
