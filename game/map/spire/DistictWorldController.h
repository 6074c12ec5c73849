#pragma once

#include "engine/framework/world/AbstractWorldController.h"

namespace Game {

class DistrictCameraController;
class NotificationTooltipController;

// Loads a district's scene and everything that happens in it.
class DistictWorldController : public Engine::AbstractWorldController {
public:
    static const Engine::AssetID BACKGROUND_ASSET;

    using AbstractWorldController::AbstractWorldController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;  // the district's id
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Destroy() override;

    // Whether the player can look round.
    void SetCameraControllerEnabled(bool value);

private:
    void SetupWorld();

    Platform::Ref<DistrictCameraController> districtCameraController;
    Platform::Ref<NotificationTooltipController> notificationTooltipController;
    Platform::Ref<Platform::Object> background;
};

}  // namespace Game
