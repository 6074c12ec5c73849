#include "game/level/player/PlayerAnimatorController.h"

#include "platform/animation/Animator.h"
#include "platform/animation/RootMotion.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(CharacterAnimatorController)
REGISTER_COMPONENT(PlayerAnimatorController)

Animator* CharacterAnimatorController::Animator() const {
    return Owner().Get<Platform::Animator>();
}

void CharacterAnimatorController::OnStart() {
    LastFramePosition = Owner().Transform.Position();
}

void CharacterAnimatorController::SetSpeed(float speed) {
    Animator()->speed = speed;
    if (speed <= 0) LastFrameDeltaPosition = Vector3(0);  // a frozen animator tells nothing more
}

void CharacterAnimatorController::OnRootMotion(const RootMotion& motion) {
    LastFrameDeltaPosition = motion.Way * moveDeltaMultiplier;
    LastFramePosition = motion.Position - motion.Way + LastFrameDeltaPosition;
    LastFrameRotation = motion.Rotation;
    Owner().Transform.SetRotation(LastFrameRotation);
}

// --- Where it is ---

bool CharacterAnimatorController::TestAnim(int state) const {
    return Animator()->CurrentState() == state || Animator()->NextState() == state;
}
bool CharacterAnimatorController::TestAtAnim(int state) const {
    return Animator()->CurrentState() == state && !Animator()->NextState();
}
bool CharacterAnimatorController::TestIntoAnim(int state) const {
    return Animator()->NextState() == state;
}
bool CharacterAnimatorController::TestFromAnim(int state) const {
    return Animator()->CurrentState() == state && Animator()->NextState();
}

}  // namespace Game
