#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "game/data/EntryArgs.h"

namespace Engine {
class AbstractCanvasController;
class FlyingFirebugController;
}  // namespace Engine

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

    void ToOlvaneMap();
    // Those that aren't yet.
    static void ActivateControllers(const std::vector<Engine::AbstractCanvasController*>& controllers);
    static void DeactivateControllers(const std::vector<Engine::AbstractCanvasController*>& controllers);

protected:
    virtual std::shared_ptr<Engine::TaskChain> GetHudControllerActivationTasks();  // the district, and what lies over it
    void SetWorldEnabled(bool enabled);                                            // whether the district is drawn

    Platform::Ref<DistictWorldController> districtWorldController;
    Platform::Ref<Engine::FlyingFirebugController> flyingFirebugController;  // from its people to the player
    Platform::Ref<DistrictDarknessOverlayCanvasController> darknessOverlayCanvasController;

private:
    Platform::Ref<CameraFeedbackCanvasController> cameraFeedbackController;
    std::string districtID;
};

}  // namespace Game
