#include "game/map/spire/DistictWorldController.h"

#include "game/data/definitions/GameDefinitions.h"
#include "game/level/runtime/LoadSceneTask.h"
#include "game/manager/GameManager.h"
#include "game/map/spire/DistrictCameraController.h"
#include "game/map/spire/NotificationTooltipController.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"

namespace Game {

const Engine::AssetID DistictWorldController::BACKGROUND_ASSET = "Olvane/Background";

std::shared_ptr<Engine::TaskChain> DistictWorldController::GetInitialisationTasks(Engine::Data initData) {
    const auto* district = AsGameManager(gameManager).GameDefinitions->Districts.Find(initData.As<std::string>());
    if (!district) throw std::invalid_argument("There is no district " + initData.As<std::string>());
    auto chain = AbstractWorldController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({BACKGROUND_ASSET}));
    chain->Add(std::make_shared<LoadSceneTask>((*district)->ScenePath));
    chain->AddFunctionCallTask([this] { SetupWorld(); });
    districtCameraController = &CreateController<DistrictCameraController>();
    chain->Add(districtCameraController->GetInitialisationTasks());
    notificationTooltipController = &CreateController<NotificationTooltipController>();
    chain->Add(notificationTooltipController->GetInitialisationTasks());
    return chain;
}

void DistictWorldController::SetupWorld() {
    auto* world = Platform::Scenes::Get().FindFirst<Engine::World>();
    if (!world) throw std::runtime_error(Platform::Scenes::Get().CurrentName() + " has no World");
    SetWorld(*world);
    background = &GetLoadedObject<Platform::Template>(BACKGROUND_ASSET)->Instantiate();
}

std::shared_ptr<Engine::TaskChain> DistictWorldController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractWorldController::GetActivationTasks(std::move(activationData));
    chain->Add(districtCameraController->GetActivationTasks());
    chain->AddTaskDelegate([this] { return notificationTooltipController->GetActivationTasks(&World()->Owner()); });
    return chain;
}

void DistictWorldController::SetCameraControllerEnabled(bool value) {
    if (value == districtCameraController->IsActive) return;
    value ? districtCameraController->Activate() : districtCameraController->Deactivate();
}

void DistictWorldController::Destroy() {
    const Platform::Ref<Platform::Object> ended = background;
    AbstractWorldController::Destroy();
    if (ended) ended->Destroy();
}

}  // namespace Game
