/*
 * Registers the game state whose screen is run by VuvSelectorController.
 */
#include "game/level/screens/DavidUdezuState.h"

namespace Game {

REGISTER_GAME_STATE(DavidUdezuState)

}  // namespace Game
