/*
 * Keeps the character's animator for the derived behaviours and reads the position from its
 * object.
 */
#include "game/level/player/AbstractBehaviour.h"

#include "platform/animation/Animator.h"
#include "platform/scene/Object.h"

namespace Game {

AbstractBehaviour::AbstractBehaviour(Platform::Animator* animator) : Animator(animator) {}

// Call it only with an animator.
Platform::Vector3 AbstractBehaviour::Position() const {
    return Animator->Owner().Transform.Position();
}

}  // namespace Game
