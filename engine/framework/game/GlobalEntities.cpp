/*
 * Extends the base component's initialisation chain with one more step, whose function does
 * nothing, and returns that same chain.
 */
#include "engine/framework/game/GlobalEntities.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(GlobalEntities)

std::shared_ptr<TaskChain> GlobalEntities::GetInitialisationTasks() {
    auto chain = AbstractGameComponent::GetInitialisationTasks();
    chain->AddFunctionCallTask([] {});
    return chain;
}

}  // namespace Engine
