#include "game/level/player/actions/PlayerActionOperateWinch.h"

#include "game/level/fixtures/winch/SmashyRock.h"
#include "game/level/fixtures/winch/SmashyRockWinch.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerAudio.h"
#include "platform/animation/Animator.h"

namespace Game {

static constexpr Platform::Vector3 BEFORE_WINCH = {-0.075f, 0, -0.5f};  // where its hands are on the handle
static constexpr float BLEND = 0.05f;                                   // seconds

void PlayerActionOperateWinch::Initialise() {
    AbstractPlayerAction::Initialise();
    RegisterEventCallback("StopOperatingWinch", [this] { StopOperatingWinch(); });
    RegisterEventCallback("WinchRotateBegin", [this] { WinchRotateBegin(); });
}

void PlayerActionOperateWinch::Start(const PlayerActionArgs& args) {
    AbstractPlayerAction::Start(args);
    const auto* given = std::get_if<PlayerActionOperateWinchArgs>(&args);
    smashyRock = given ? given->SmashyRock : nullptr;
    startPosition = Position();
    startDirection = CharacterTransform().Forward();
    state = State::None;
    standing = 0;
    IsFacingCorrectionEnabled = false;
    if (!smashyRock || !smashyRock->SmashyRockWinch) Stop();
}

void PlayerActionOperateWinch::Update(float dt) {
    constexpr float PATIENCE = 0.5f;  // seconds
    AbstractPlayerAction::Update(dt);
    if (!Active) return;
    if (!smashyRock || !smashyRock->SmashyRockWinch) return Stop();
    const bool stands = AnimatorController().TestAtAnim(AnimNodes::Locomotion);
    switch (state) {
        case State::None:
            if (!Hopping()) HopToWinch();
            break;
        case State::Aborted:
            if (Hopping()) break;
            Animator().Set(AnimParameters::OperateWinch, false);
            ReleaseWinch();
            state = State::AnimationsAborted;
            break;
        case State::AnimationsAborted:
            if (stands) HopBack();
            break;
        case State::HoppingBack:
            if (AnimatorController().TestFromAnim(AnimNodes::Hop)) return Stop();
            break;
        case State::HoppingTo:
        case State::Operating: break;
    }
    standing = stands ? standing + dt : 0;
    if (standing > PATIENCE) Stop();  // whatever was to come doesn't
}

void PlayerActionOperateWinch::HopToWinch() {
    state = State::HoppingTo;
    Vector3 place = smashyRock->SmashyRockWinch->Owner().Transform.Position() + BEFORE_WINCH;
    place.y = Position().y;
    Hop(place, {0, 0, 1}, [this] { OperateWinch(); });
}

void PlayerActionOperateWinch::OperateWinch() {
    if (state != State::HoppingTo) return;
    Animator().Set(AnimParameters::OperateWinch, true);
    state = State::Operating;
}

// Once for each turn. At the top the player holds the handle and waits.
void PlayerActionOperateWinch::WinchRotateBegin() {
    if (!smashyRock || !smashyRock->SmashyRockWinch || state != State::Operating) return;
    if (smashyRock->AtTop) {
        AnimatorController().SetSpeed(0);
        return Sounds().WinchRaise.Stop(BLEND);
    }
    if (!smashyRock->IsRaising()) {
        smashyRock->Raise();
        Sounds().WinchRaise.PlayAsMusic();
    }
    smashyRock->SmashyRockWinch->OperateOnce();
}

void PlayerActionOperateWinch::StopOperatingWinch() {
    if (!Active || state >= State::Aborted) return;
    state = State::Aborted;
    AnimatorController().SetSpeed(1);
    Sounds().WinchRaise.Stop(BLEND);
}

void PlayerActionOperateWinch::HopBack() {
    state = State::HoppingBack;
    Hop(startPosition, startDirection);
}

void PlayerActionOperateWinch::ReleaseWinch() {
    if (!smashyRock || !smashyRock->SmashyRockWinch) return;
    if (smashyRock->IsRaising()) Sounds().WinchRelease.PlayAsSFX();
    smashyRock->Release();
    smashyRock->SmashyRockWinch->ReleaseHandle();
}

void PlayerActionOperateWinch::Stop() {
    Animator().Set(AnimParameters::OperateWinch, false);
    Sounds().WinchRaise.Stop(BLEND);
    ReleaseWinch();  // cut short, it lets go as well
    IsFacingCorrectionEnabled = true;
    AbstractPlayerAction::Stop();
}

}  // namespace Game
