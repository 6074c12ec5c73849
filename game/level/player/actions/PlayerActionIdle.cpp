#include "game/level/player/actions/PlayerActionIdle.h"

#include "game/level/player/actions/PlayerActionTurn.h"
#include "platform/animation/Animator.h"
#include "platform/core/Random.h"
#include "platform/scene/Loop.h"

using namespace Platform;

namespace Game {

void PlayerActionIdle::Start(const PlayerActionArgs& args) {
    AbstractPlayerAction::Start(args);
    Player.FacingCorrectionLerpAdder = PlayerActionTurn::TURN_CORRECTION;  // a hasty turn after a ladder or a rope ends askew
    fadeOut.Stop();
}

void PlayerActionIdle::Update(float dt) {
    idleTimer += dt;
    ChooseStance();
    if (idleStance == IdleStance::IdleNeutral)
        FadeToNeutral(dt);
    else if (idleStance == IdleStance::IdleBored)
        idleFader = std::max(idleFader - dt, -1.0f);
    else
        idleFader = std::min(idleFader + dt, 1.0f);
    Animator().Set(AnimParameters::IdleState, idleFader);
    AbstractPlayerAction::Update(dt);
}

void PlayerActionIdle::ChooseStance() {
    static constexpr float DURATIONS[] = {NEUTRAL_DURATION, STRETCH_DURATION, BORED_DURATION};
    if (idleTimer < DURATIONS[static_cast<int>(idleStance)]) return;
    idleTimer = 0;
    idleStance = idleStance == IdleStance::IdleNeutral ? static_cast<IdleStance>(Random::Get().Between(1, 3)) : IdleStance::IdleNeutral;
}

bool PlayerActionIdle::FadeToNeutral(float dt) {
    constexpr float DEAD_BAND = 0.05f;
    const bool onTheWay = std::abs(idleFader) > DEAD_BAND;
    idleFader = onTheWay ? idleFader - std::copysign(dt, idleFader) : 0;
    return onTheWay;
}

void PlayerActionIdle::Stop() {
    Player.FacingCorrectionLerpAdder = 0;
    idleStance = IdleStance::IdleNeutral;
    idleTimer = 0;
    if (idleFader != 0) fadeOut = Player.StartRoutine([this] { return FadeOut(); });
    AbstractPlayerAction::Stop();
}

// Goes on while the player already does something else.
Routine PlayerActionIdle::FadeOut() {
    while (FadeToNeutral(Time::Delta())) {
        Animator().Set(AnimParameters::IdleState, idleFader);
        co_await NextFrame();
    }
    Animator().Set(AnimParameters::IdleState, 0);
}

}  // namespace Game
