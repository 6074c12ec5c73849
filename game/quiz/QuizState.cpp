#include "game/quiz/QuizState.h"

namespace Game {

REGISTER_GAME_STATE(QuizState)

}  // namespace Game
