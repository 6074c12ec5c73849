#pragma once

#include "engine/framework/game/ScreenState.h"
#include "game/players/account/RegistrationScreenController.h"

namespace Game {

// Where a guest becomes a registered player.
class RegisterState : public Engine::ScreenState<RegistrationScreenController> {
public:
    using ScreenState::ScreenState;
};

}  // namespace Game
