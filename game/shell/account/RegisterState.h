#pragma once

#include "framework/game/ScreenState.h"
#include "shell/account/RegistrationScreenController.h"

namespace Game {

// Where a guest becomes a registered player.
class RegisterState : public Engine::ScreenState<RegistrationScreenController> {
public:
    using ScreenState::ScreenState;
};

}  // namespace Game
