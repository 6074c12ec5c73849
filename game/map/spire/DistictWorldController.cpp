/*
 * Puts a district together: one chain loads its background, its scene and its controllers, and a
 * second one activates them. The controllers are created while the first chain is being built, but
 * their tasks come later in it, after the scene is loaded and SetupWorld has found its World.
 * Activation relies on that chain having run. The camera and the citizens' rewards can afterwards
 * be switched on and off on their own.
 */
#include "game/map/spire/DistictWorldController.h"

#include "engine/framework/tasks/LoadSceneTask.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "game/map/citizens/CitizenController.h"
#include "game/map/citizens/CitizenRewardsController.h"
#include "game/map/citizens/DistrictContentGiverController.h"
#include "game/map/citizens/DistrictQuestPointController.h"
#include "game/map/citizens/QuestController.h"
#include "game/map/spire/DistrictCameraController.h"
#include "game/map/spire/NotificationTooltipController.h"
#include "platform/render/Camera.h"
#include "platform/scene/SceneFile.h"
#include "platform/scene/Scenes.h"

namespace Game {

const Engine::AssetID DistictWorldController::BACKGROUND_ASSET = "Olvane/Background";

std::shared_ptr<Engine::TaskChain> DistictWorldController::GetInitialisationTasks(Engine::Data initData) {
    // Copied out first, because initData is moved into the base class below.
    const std::string id = initData.As<std::string>();
    const auto* district = AsGameManager(gameManager).GameDefinitions->Districts.Find(id);
    if (!district) throw std::invalid_argument("There is no district " + id);
    auto chain = AbstractWorldController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({BACKGROUND_ASSET}));
    chain->Add(std::make_shared<Engine::LoadSceneTask>((*district)->ScenePath));
    // Has to follow the scene task, as SetupWorld searches the loaded scene.
    chain->AddFunctionCallTask([this] { SetupWorld(); });
    // The profile must hold an entry for the district, as well as the definitions.
    DistrictInfo& record = **AsGameManager(gameManager).Profile().DistrictData.Districts.Find(id);
    questController = &CreateController<QuestController>();
    chain->Add(questController->GetInitialisationTasks());
    questPointController = &CreateController<DistrictQuestPointController>();
    chain->Add(questPointController->GetInitialisationTasks(std::make_shared<DistrictQuestPointControllerArgs>(
        record, *questController, [](QuestPoint&, Quest&) {})));  // no district has quests yet
    districtCameraController = &CreateController<DistrictCameraController>();
    chain->Add(districtCameraController->GetInitialisationTasks());
    citizenController = &CreateController<CitizenController>();
    chain->Add(citizenController->GetInitialisationTasks(id), false);  // an empty street is still a way to the Spire
    notificationTooltipController = &CreateController<NotificationTooltipController>();
    chain->Add(notificationTooltipController->GetInitialisationTasks());
    contentGiverController = &CreateController<DistrictContentGiverController>();
    chain->Add(contentGiverController->GetInitialisationTasks());
    citizenRewardsController = &CreateController<CitizenRewardsController>();
    chain->Add(citizenRewardsController->GetInitialisationTasks(std::make_shared<CitizenRewardsArgs>(record)));
    return chain;
}

void DistictWorldController::SetupWorld() {
    auto* world = Platform::Scenes::Get().FindFirst<Engine::World>();
    // Without a World there is nothing to set up, so the error names the scene that lacks it.
    if (!world) throw std::runtime_error(Platform::Scenes::Get().CurrentName() + " has no World");
    SetWorld(*world);
    background = &GetLoadedObject<Platform::Template>(BACKGROUND_ASSET)->Instantiate();
}

std::shared_ptr<Engine::TaskChain> DistictWorldController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractWorldController::GetActivationTasks(std::move(activationData));
    chain->Add(districtCameraController->GetActivationTasks());
    // Citizens may fail to initialise without stopping the district, so they are activated only if
    // they made it.
    if (citizenController->IsInitialised) chain->Add(citizenController->GetActivationTasks());
    chain->Add(citizenRewardsController->GetActivationTasks());
    chain->Add(questController->GetActivationTasks());
    // World() is read while the chain is being built, so SetupWorld must have run before this
    // method is called.
    chain->Add(questPointController->GetActivationTasks(World()));
    chain->Add(contentGiverController->GetActivationTasks());
    // Here World() is read only when the task's turn comes.
    chain->AddTaskDelegate([this] { return notificationTooltipController->GetActivationTasks(&World()->Owner()); });
    return chain;
}

Platform::Camera& DistictWorldController::GetWorldCamera() const {
    // Usable only once the camera controller's setup has found the camera.
    return *districtCameraController->Camera;
}

void DistictWorldController::SetWorldCameraEnabled(bool enabled) {
    GetWorldCamera().SetEnabled(enabled);
}

void DistictWorldController::SetCameraControllerEnabled(bool value) {
    // Asking for the present state does nothing, so a repeated request doesn't activate or
    // deactivate twice.
    if (value == districtCameraController->IsActive) return;
    value ? districtCameraController->Activate() : districtCameraController->Deactivate();
}

void DistictWorldController::EnableGenerousCitizens(bool enabled) {
    if (enabled == citizenRewardsController->IsActive) return;
    enabled ? citizenRewardsController->Activate() : citizenRewardsController->Deactivate();
}

void DistictWorldController::Destroy() {
    // Kept in a local so that the background can go after the base class is torn down, without
    // reading a member by then. The test below covers a district whose SetupWorld has not run.
    const Platform::Ref<Platform::Object> ended = background;
    AbstractWorldController::Destroy();
    if (ended) ended->Destroy();
}

}  // namespace Game
