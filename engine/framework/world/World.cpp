/*
 * Adopts the entities shown below it that have no parent yet, and does so in OnInitialise, so that
 * the same Initialise pass goes on to them.
 */
#include "engine/framework/world/World.h"

#include "platform/render/Camera.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(World)

void World::OnInitialise() {
    for (GameEntity* entity : Owner().GetAllBelow<GameEntity>(Platform::Object::Include::Shown))
        if (entity != this && !entity->Parent) AddChild(*entity);
    const auto cameras = Owner().GetAllBelow<Platform::Camera>(Platform::Object::Include::Shown);
    // The first camera found is taken; without one it is null.
    MainCamera = cameras.empty() ? nullptr : cameras.front();
}

}  // namespace Engine
