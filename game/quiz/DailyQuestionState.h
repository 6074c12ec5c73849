#pragma once

#include "engine/framework/game/ScreenState.h"
#include "game/quiz/DailyQuestionController.h"

namespace Game {

// On the way to the map, once a day.
class DailyQuestionState : public Engine::ScreenState<DailyQuestionController> {
public:
    using ScreenState::ScreenState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
};

}  // namespace Game
