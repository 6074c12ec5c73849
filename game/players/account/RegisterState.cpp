#include "game/players/account/RegisterState.h"

namespace Game {

REGISTER_GAME_STATE(RegisterState)

}  // namespace Game
