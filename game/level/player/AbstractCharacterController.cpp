#include "game/level/player/AbstractCharacterController.h"

#include "platform/animation/Animator.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(AbstractCharacterController)

void AbstractCharacterController::OnCreated() {
    Initialise();
    Headlook = std::make_unique<HeadlookBehaviour>(Animator.Get());
}

}  // namespace Game
