#include "game/quiz/DailyQuestionState.h"

namespace Game {

REGISTER_GAME_STATE(DailyQuestionState)

}  // namespace Game
