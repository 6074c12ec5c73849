#include "game/map/spire/SpireLightBeamController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"

namespace Game {

std::shared_ptr<Engine::TaskChain> SpireLightBeamController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractWorldController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { SetHeight(*World(), 1 - AsGameManager(gameManager).Profile().SpireLightData.SpireDarkness()); });
    return chain;
}

const std::vector<Platform::Object*>& SpireLightBeamController::Beams(const Engine::World& world) {
    return Engine::NodeUtils::GetNamed(world.Owner(), "LightBeams").Children();
}

void SpireLightBeamController::SetHeight(const Engine::World& world, float height) {
    for (Platform::Object* beam : Beams(world)) {
        const Platform::Vector3 scale = beam->Transform.LocalScale();
        beam->Transform.SetLocalScale({scale.x, height, scale.z});
    }
}

}  // namespace Game
