/*
 * Declares the controller that runs one district: it is given the district's id at initialisation,
 * creates the controllers it refers to below, and passes requests about the camera and the
 * citizens' rewards on to them. Initialisation has to finish before activation or the switches are
 * used, since these rely on those controllers.
 */
#pragma once

#include "engine/framework/world/AbstractWorldController.h"

namespace Game {

class CitizenController;
class CitizenRewardsController;
class DistrictCameraController;
class DistrictContentGiverController;
class DistrictQuestPointController;
class NotificationTooltipController;
class QuestController;

// Loads a district's scene and everything that happens in it.
class DistictWorldController : public Engine::AbstractWorldController {
public:
    static const Engine::AssetID BACKGROUND_ASSET;

    using AbstractWorldController::AbstractWorldController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;  // the district's id
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Destroy() override;

    Platform::Camera& GetWorldCamera() const;
    void SetWorldCameraEnabled(bool enabled);  // whether the district is drawn
    // Only the camera is switched here; the controllers stay as they are.
    void SetWorldEnabled(bool enabled) { SetWorldCameraEnabled(enabled); }

    // Whether the player can look round.
    void SetCameraControllerEnabled(bool value);
    void EnableGenerousCitizens(bool enabled);

private:
    void SetupWorld();

    // This and the other controllers are filled in while the initialisation chain is built, before
    // its tasks run.
    Platform::Ref<QuestController> questController;
    Platform::Ref<DistrictQuestPointController> questPointController;
    Platform::Ref<DistrictCameraController> districtCameraController;
    Platform::Ref<CitizenController> citizenController;
    Platform::Ref<NotificationTooltipController> notificationTooltipController;
    Platform::Ref<DistrictContentGiverController> contentGiverController;
    Platform::Ref<CitizenRewardsController> citizenRewardsController;
    // Made by SetupWorld and destroyed in Destroy.
    Platform::Ref<Platform::Object> background;
};

}  // namespace Game
