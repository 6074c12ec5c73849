#include "game/level/player/actions/PlayerActionVault.h"

#include "game/level/player/PlayerAnimatorController.h"
#include "platform/animation/Animator.h"

using namespace Platform;

namespace Game {

static constexpr float RISE = 2;                                             // times that of the clip: the feet clear the wall
static constexpr float HAND_GRAB_DURATION = 0.15f;                           // seconds
static constexpr float HAND_GRAB_OFFSET_Y = -1, HAND_GRAB_OFFSET_Z = -0.8f;  // units from the hand up to the feet, and ahead

void PlayerActionVault::Initialise() {
    AbstractPlayerActionWithObject::Initialise();
    for (const int vault : {AnimNodes::VaultLeftRF, AnimNodes::VaultLeftLF, AnimNodes::VaultRightRF, AnimNodes::VaultRightLF}) {
        RegisterAnimationStartCallback(vault, [this] { PreVault(); });
        RegisterLeaveAnimationCallback(vault, [this] { Finish(); });
    }
}

bool PlayerActionVault::Begin(const PlayerActionArgs& args) {
    const auto* given = std::get_if<PlayerActionVaultArgs>(&args);
    handTarget = given ? given->HandTarget : nullptr;
    playerMoving = Player.NormalisedSpeed > 0.3f;
    return static_cast<bool>(handTarget);
}

void PlayerActionVault::PreVault() {
    Carry();
    AnimatorController().SetMoveDeltaMultiplierY(RISE);
    const Vector3 feet = CharacterTransform().Up() * HAND_GRAB_OFFSET_Y + CharacterTransform().Forward() * HAND_GRAB_OFFSET_Z;
    Player.BeginAbsolutePositionTween(Position(), handTarget->Transform.Position() + feet, HAND_GRAB_DURATION);
}

void PlayerActionVault::Update(float dt) {
    AbstractPlayerActionWithObject::Update(dt);
    if (!playerMoving || Player.SpeedX >= Player.MoveMaxSpeed) return;
    Player.SpeedX += 0.8f;
    Animator().Set(AnimParameters::SpeedX, Player.SpeedX);
}

}  // namespace Game
