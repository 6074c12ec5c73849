#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/map/citizens/DistrictPoints.h"

namespace Game {

// The buttons of a district's content points: each shows while the player lacks something that is offered there.
class DistrictContentGiverController : public Engine::AbstractController {
public:
    static constexpr Engine::NamedEvent UPDATE_CONTENT_POINTS_EVENT{"UpdateWorldContentPoints"};
    static constexpr Engine::NamedEvent<ContentPoint*> CONTENT_POINT_CLICKED{"ContentPointClicked"};

    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void UpdateContentGiverPoints();
    void DisableAllPoints();  // until the next update

private:
    std::vector<std::string> ContentNotOwned(const std::vector<std::string>& contentIds) const;

    std::vector<Platform::Ref<ContentPoint>> contentGivers;
};

}  // namespace Game
