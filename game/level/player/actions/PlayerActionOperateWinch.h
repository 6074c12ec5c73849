#pragma once

#include "game/level/player/AbstractPlayerAction.h"

namespace Game {

// Turns a winch until it is told to let go: hops to the handle, and back where it came from.
class PlayerActionOperateWinch : public AbstractPlayerAction {
public:
    enum class State { None = 0, HoppingTo = 1, Operating = 2, Aborted = 3, AnimationsAborted = 4, HoppingBack = 5 };

    explicit PlayerActionOperateWinch(PlayerController& player) : AbstractPlayerAction(player, PlayerActions::OperateWinch) {}

    void Initialise() override;
    void Start(const PlayerActionArgs& args) override;
    void Stop() override;
    void Update(float dt) override;
    float GetAcceleration(float) const override { return Player.BrakeDeceleration; }

private:
    void HopToWinch();
    void OperateWinch();
    void WinchRotateBegin();
    void StopOperatingWinch();
    void HopBack();
    void ReleaseWinch();

    Platform::Ref<SmashyRock> smashyRock;
    Vector3 startPosition = {0, 0, 0}, startDirection = {0, 0, 1};
    State state = State::None;
    float standing = 0;  // seconds that it only stands about
};

}  // namespace Game
