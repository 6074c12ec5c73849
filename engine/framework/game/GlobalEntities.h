#pragma once

#include "engine/framework/game/AbstractGameComponent.h"

namespace Engine {

// The scene-wide parents of what code creates. The boot scene sets them.
class GlobalEntities : public AbstractGameComponent {
public:
    Platform::Ref<Platform::Object> UtilsParent;   // of the components that tasks need for a while
    Platform::Ref<Platform::Object> CanvasParent;  // of every screen
    Platform::Ref<Platform::Object> DebugParent;

    std::shared_ptr<TaskChain> GetInitialisationTasks() override;

    COMPONENT(GlobalEntities, AbstractGameComponent, UtilsParent, CanvasParent, DebugParent)
};

}  // namespace Engine
