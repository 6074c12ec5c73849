#pragma once

#include "game/level/player/actions/AbstractPlayerActionWithObject.h"

namespace Game {

// Up a ladder hand over hand, or down in one slide.
class PlayerActionLadderClimb : public AbstractPlayerActionWithObject {
public:
    explicit PlayerActionLadderClimb(PlayerController& player)
        : AbstractPlayerActionWithObject(player, PlayerActions::LadderClimb, AnimParameters::BeginLadderClimb) {}

    void Initialise() override;
    void Stop() override;
    void Update(float dt) override;

protected:
    bool Begin(const PlayerActionArgs& args) override;

private:
    enum class Phase { Embarking, Climbing, Sliding, Disembarking };

    void MoveToLadder();
    void HoppedIntoPosition();
    void LadderAnimationBegin();
    void Slide(float dt);
    void DisembarkLadder();
    void EndLadderClimb();
    void LookAlong(float x);
    int LadderClimbParameter() const { return climbingUp ? AnimParameters::LadderClimbUp : AnimParameters::LadderClimbDown; }

    Platform::Ref<Ladder> ladder;
    bool climbingUp = false;
    Vector3 embarkPosition = {0, 0, 0}, disembarkPosition = {0, 0, 0};
    Quaternion climbRotation = {1, 0, 0, 0};  // looking into the ladder
    Phase phase = Phase::Embarking;
    float velocityY = 0;  // of the slide; below 0: down
};

}  // namespace Game
