#pragma once

#include "game/level/player/actions/AbstractPlayerActionClimb.h"

namespace Game {

// By the hands alone: there is no wall below the ledge.
class PlayerActionFreehangClimb : public AbstractPlayerActionClimb {
public:
    // What each clip travels after it has left the ground, and the seconds in which the rest of the way is made good.
    static constexpr Platform::Vector3 STAND_TO_FREEHANG = {0.6f, 1.92f, 0}, LOCO_TO_FREEHANG = {1.6f, 1.95f, 0},
                                       BIG_JUMP_TO_FREEHANG = {1.225f, 0.375f, 0};
    static constexpr float STAND_TO_FREEHANG_DURATION = 0.35f, LOCO_TO_FREEHANG_DURATION = 0.4f, BIG_JUMP_TO_FREEHANG_DURATION = 0.5f;

    static constexpr float LOCO_CLIMB_MIN_DIST = 1.3f, LOCO_CLIMB_MIN_NOR_SPEED = 0.3f;  // see PlayerActionClimbArgs

    explicit PlayerActionFreehangClimb(PlayerController& player)
        : PlayerActionFreehangClimb(player, PlayerActions::FreehangClimb,
                                    {&PlayerController::ClimbSensor, LOCO_CLIMB_MIN_DIST, LOCO_CLIMB_MIN_NOR_SPEED}) {}

    void Initialise() override;

protected:
    PlayerActionFreehangClimb(PlayerController& player, PlayerActions kind, Reach reach)
        : AbstractPlayerActionClimb(player, kind, AnimParameters::Freehang, reach) {}

private:
    void ArmAdditiveTween(Vector3 animRootMovement, float duration);
    void JumpBigBegin();
};

}  // namespace Game
