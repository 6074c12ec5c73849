#pragma once

#include "game/level/player/AbstractPlayerAction.h"

namespace Game {

// Standing, with a stretch or a yawn now and then.
class PlayerActionIdle : public AbstractPlayerAction {
public:
    enum class IdleStance { IdleNeutral = 0, IdleStretch = 1, IdleBored = 2 };

    static constexpr float NEUTRAL_DURATION = 6, STRETCH_DURATION = 8.5f, BORED_DURATION = 6;  // seconds

    explicit PlayerActionIdle(PlayerController& player) : AbstractPlayerAction(player, PlayerActions::Idle) {}

    bool Overridable() const override { return true; }
    void Start(const PlayerActionArgs& args) override;
    void Stop() override;
    void Update(float dt) override;
    float GetAcceleration(float) const override { return Player.BrakeDeceleration; }

private:
    void ChooseStance();
    bool FadeToNeutral(float dt);  // false when it is there
    Platform::Routine FadeOut();

    IdleStance idleStance = IdleStance::IdleNeutral;
    float idleTimer = 0;  // seconds in this stance
    float idleFader = 0;  // 1: stretches, -1: is bored
    Platform::RoutineHandle fadeOut;
};

}  // namespace Game
