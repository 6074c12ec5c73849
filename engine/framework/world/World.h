#pragma once

#include "engine/framework/world/GameEntity.h"

namespace Platform {
class Camera;
}

namespace Engine {

// The root of a loaded world. It adopts every entity below it as a direct child, and finds the world's camera there.
class World : public GameEntity {
public:
    Platform::Ref<Platform::Camera> MainCamera;
    Platform::Ref<Platform::Object> RootObject;

    void OnInitialise() override;

    COMPONENT(World, GameEntity, RootObject)
};

}  // namespace Engine
