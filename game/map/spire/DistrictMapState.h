#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "game/data/EntryArgs.h"

namespace Game {

class CameraFeedbackCanvasController;
class DistictWorldController;
class DistrictDarknessOverlayCanvasController;

// A part of the city that can be looked round in. Its scene stands in the district's definition.
class DistrictMapState : public Engine::AbstractGameState {
public:
    DistrictMapState(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;  // DistrictMapStateChangeArgs
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

protected:
    void SetWorldEnabled(bool enabled);  // whether the district is drawn

    Platform::Ref<DistictWorldController> districtWorldController;
    Platform::Ref<DistrictDarknessOverlayCanvasController> darknessOverlayCanvasController;

private:
    Platform::Ref<CameraFeedbackCanvasController> cameraFeedbackController;
    std::string districtID;
};

}  // namespace Game
