/*
 * Ties a 3D world to a tree of controllers. Whichever controller is asked, the world is stored at
 * the topmost one, which updates it, sends touches into it by raycast and tears it down on
 * deactivation. Nested controllers reach the same world through World().
 */
#include "engine/framework/world/AbstractWorldController.h"

#include "engine/framework/world/InteractiveObject.h"
#include "platform/physics/Collider.h"
#include "platform/physics/Physics.h"
#include "platform/render/Camera.h"
#include "platform/scene/Object.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/SceneFile.h"

namespace Engine {

// Climbs until the parent is missing or is not a world controller, so a controller of another kind
// in between ends the search.
AbstractWorldController& AbstractWorldController::RootWorldController() {
    AbstractWorldController* parent = ParentWorldController();
    return parent ? parent->RootWorldController() : *this;
}

void AbstractWorldController::SetWorld(Engine::World& value) {
    AbstractWorldController& root = RootWorldController();
    // The old world is deinitialised before the new one is stored and initialised, so the two are
    // never both held here.
    root.DestroyWorld();
    root.world = &value;
    value.Initialise();
}

void AbstractWorldController::InstanciateWorld(const AssetID& assetID) {
    SetWorld(*GetLoadedObject<Platform::Template>(assetID)->Instantiate().Get<Engine::World>());
}

void AbstractWorldController::DestroyWorld() {
    if (!world) return;
    // The field is emptied first, so code that runs during the teardown finds no world, and a
    // nested call to DestroyWorld returns at once.
    const Platform::Ref<Engine::World> ended = std::exchange(world, nullptr);
    ended->Deinitialise();
    ended->Destroy();
}

void AbstractWorldController::Deactivate() {
    DestroyWorld();
    AbstractController::Deactivate();
}

void AbstractWorldController::GameUpdate(float dt) {
    // This reads the controller's own field, not World(): SetWorld fills only the root's, so
    // nested controllers don't update the world a second time.
    if (world) world->GameUpdate(dt);
    AbstractController::GameUpdate(dt);
}

// Every world controller that gets the late update passes it to the world, nested ones, too.
void AbstractWorldController::GameLateUpdate(float dt) {
    if (Engine::World* shown = World()) shown->GameLateUpdate(dt);
    AbstractController::GameLateUpdate(dt);
}

void AbstractWorldController::DebugDraw() {
    if (Engine::World* shown = World()) shown->DebugDraw();
    AbstractController::DebugDraw();
}

void AbstractWorldController::ProcessInput(InputState& input) {
    // The base class goes first, so a touch that it marks as handled is skipped below.
    AbstractController::ProcessInput(input);
    if (!world || !world->MainCamera) return;
    const std::uint32_t layers = Platform::ProjectSettings::Get().LayerMask({"InteractiveObject"});
    for (GameTouch* touch : input.GameTouches) {
        const bool tap = touch->TouchState == GameTouchState::Began || touch->TouchState == GameTouchState::Ended;
        if (touch->Handled || !tap) continue;
        const Platform::Ray ray = world->MainCamera->RayThrough(touch->TouchPosition);
        const auto hit = Platform::Physics::Get().Raycast(ray.Origin, ray.Direction, world->MainCamera->far, layers);
        if (!hit) continue;
        // The search goes up from the collider's object, so the collider may sit on a part of the
        // interactive object.
        if (auto* interactive = hit.Collider->Owner().GetAbove<InteractiveObject>()) interactive->ProcessInput(*touch);
    }
}

}  // namespace Engine
