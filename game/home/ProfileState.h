#pragma once

#include "engine/framework/game/AbstractGameState.h"

namespace Game {

// Where experience would lead. No place of the city does, and the wardrobe is a room of the player's home: so it is empty, and not
// registered.
class ProfileState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;
};

}  // namespace Game
