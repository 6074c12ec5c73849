#include "engine/framework/tasks/AbstractTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/game/GlobalEntities.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"

namespace Engine {

TaskBase::~TaskBase() = default;

AbstractGameManager& TaskBase::GameManager() {
    return AbstractGameManager::Current();
}

void TaskBase::Begin() {
    if (TaskName.empty()) TaskName = FullTypeName(typeid(*this));
    self = weak_from_this().lock();
    timeStarted = Platform::Time::Real();
    IsRunning = true;
}

Platform::Component& TaskBase::AddUtilityComponent(const Platform::ComponentType& type) {
    Platform::Component& component = GameManager().GlobalEntities->UtilsParent->Add(type);
    utilityComponents.push_back(&component);
    return component;
}

void TaskBase::DestroyUtilityComponents() {
    for (const auto& component : std::exchange(utilityComponents, {}))
        if (component) component->Destroy();
}

std::string TaskBase::FormatLogMessage(const std::string& message) const {
    return TaskName + "[" + std::to_string((Platform::Time::Real() - timeStarted) * 1000) + "ms]" +
           (message.empty() ? "" : " - " + message);
}

}  // namespace Engine
