#include "game/developer/TestState.h"

namespace Game {

REGISTER_GAME_STATE(TestState)

}  // namespace Game
