#pragma once

#include "engine/framework/game/ScreenState.h"
#include "game/level/screens/VuvSelectorController.h"

namespace Game {

// The choice of a story.
class DavidUdezuState : public Engine::ScreenState<VuvSelectorController> {
public:
    using ScreenState::ScreenState;
};

}  // namespace Game
