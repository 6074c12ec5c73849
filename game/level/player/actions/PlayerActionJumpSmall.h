#pragma once

#include "game/level/player/AbstractPlayerAction.h"

namespace Game {

// The ordinary jump: on the spot, or across one gap. Its clip carries the player through the air; a little further or less far when that
// makes it land on a tile.
class PlayerActionJumpSmall : public AbstractPlayerAction {
public:
    static constexpr float MIN_RUNNING_SPEED = 0.3f;  // see PlayerController::NormalisedSpeed; slower, it jumps on the spot

    explicit PlayerActionJumpSmall(PlayerController& player) : AbstractPlayerAction(player, PlayerActions::JumpSmall) {}

    // It jumps on the spot, and its feet are still down.
    bool CanStillRunUp() const { return Active && !playerMoving && !tookOff; }

    void Initialise() override;
    void Start(const PlayerActionArgs& args) override;
    void Stop() override;
    void Update(float dt) override;
    float GetAcceleration(float moveDir) const override;

private:
    void PreJumpSmall();
    void HandleTakeOff();
    void HandleLanding();
    void AimAtTile();

    bool playerMoving = false;
    bool tookOff = false;
};

}  // namespace Game
