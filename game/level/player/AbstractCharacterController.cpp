#include "game/level/player/AbstractCharacterController.h"

#include "platform/animation/Animator.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(AbstractCharacterController)

void AbstractCharacterController::OnCreated() {
    Initialise();
    playerBehaviours[PlayerBehaviours::Headlook] = std::make_unique<HeadlookBehaviour>(Animator.Get());
    for (const auto& [type, behaviour] : playerBehaviours) behaviour->Initialise();
}

void AbstractCharacterController::ActivateBehaviour(PlayerBehaviours type, const BehaviourArgs& args) {
    if (!Behaviour(type).Active()) Behaviour(type).Start(args);
}

void AbstractCharacterController::UpdateBehaviours(void (AbstractBehaviour::*update)(float)) {
    for (const auto& [type, behaviour] : playerBehaviours) (behaviour.get()->*update)(Time::Delta());
}

void AbstractCharacterController::OnFrame() {
    UpdateBehaviours(&AbstractBehaviour::Update);
    CharacterUpdate(Time::Delta());
}
void AbstractCharacterController::OnStep() {
    UpdateBehaviours(&AbstractBehaviour::FixedUpdate);
    CharacterFixedUpdate(Time::Delta());
}
void AbstractCharacterController::OnLate() {
    UpdateBehaviours(&AbstractBehaviour::LateUpdate);
    CharacterLateUpdate(Time::Delta());
}

}  // namespace Game
