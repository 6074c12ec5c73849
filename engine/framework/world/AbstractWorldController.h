#pragma once

#include "engine/framework/game/AbstractController.h"
#include "engine/framework/world/World.h"

namespace Engine {

// A controller of a 3D world. Of several nested ones the topmost, the root, holds the world: it updates the entities, and turns taps on
// them into calls of the tapped InteractiveObject.
class AbstractWorldController : public AbstractController {
public:
    using AbstractController::AbstractController;

    Engine::World* World() { return RootWorldController().world.Get(); }
    AbstractWorldController* ParentWorldController() const { return dynamic_cast<AbstractWorldController*>(Parent.Get()); }
    void SetWorld(Engine::World& world);  // a world that was there is destroyed
    void InstanciateWorld(const AssetID& assetID);
    void DestroyWorld();

    void Deactivate() override;
    void ProcessInput(InputState& input) override;
    void GameUpdate(float dt) override;
    void GameLateUpdate(float dt) override;
    void DebugDraw() override;

private:
    AbstractWorldController& RootWorldController();

    Platform::Ref<Engine::World> world;
};

}  // namespace Engine
