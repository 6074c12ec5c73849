#pragma once

#include "game/level/player/AbstractPlayerAction.h"

namespace Game {

// Walking and running: the ordinary acceleration does it.
class PlayerActionMoveLeft : public AbstractPlayerAction {
public:
    explicit PlayerActionMoveLeft(PlayerController& player) : AbstractPlayerAction(player, PlayerActions::MoveLeft) {}
    bool Overridable() const override { return true; }
};

class PlayerActionMoveRight : public AbstractPlayerAction {
public:
    explicit PlayerActionMoveRight(PlayerController& player) : AbstractPlayerAction(player, PlayerActions::MoveRight) {}
    bool Overridable() const override { return true; }
};

}  // namespace Game
