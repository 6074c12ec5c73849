#pragma once

#include "game/level/player/AbstractPlayerAction.h"

namespace Game {

// Up to the ledge that the planner's current step leads to: to its edge, where the player hangs for a moment, and over it. When the ledge
// is out of reach, the player jumps instead.
class AbstractPlayerActionClimb : public AbstractPlayerAction {
public:
    void Initialise() override;
    void Start(const PlayerActionArgs& args) override;
    void Stop() override;
    void Update(float dt) override;
    float GetAcceleration(float moveDir) const override;

protected:
    // What a climb takes of the player when it is started without arguments.
    struct Reach {
        Platform::Ref<DynamicSensor> PlayerController::*Sensor;
        float MinDistance, MinSpeed;
    };

    AbstractPlayerActionClimb(PlayerController& player, PlayerActions kind, int animatorBool, Reach reach)
        : AbstractPlayerAction(player, kind), animatorBool(animatorBool), reach(reach) {}

    std::vector<int> ClimbUpRequestNodes;  // states from which it goes on over the edge

    // Runs when the clip leaves the ground; it gets the goal of the present step.
    void ArmClimbJump(std::function<void(Vector3 goal)> begin = {});
    void ClimbBegin();

private:
    bool CanClimb(const PlayerActionClimbArgs& args) const;
    void ClimbedToTop();
    void ClimbJumpBegin();

    const int animatorBool;  // tells the animator how to hang
    const Reach reach;
    Handler onClimbJumpBegin;
};

}  // namespace Game
