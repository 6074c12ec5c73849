#pragma once

#include "engine/framework/world/AbstractWorldController.h"

namespace Engine {
class FlyingFirebugController;
}

namespace Game {

class FirebugCollectionTutorialCanvasController;
class FirebugSwirlSpawner;

// Firebugs come and circle the spire. Once all are there the player catches them, one by one or with a finger that goes through them;
// with the last one the map returns.
class FirebugAnimationController : public Engine::AbstractWorldController {
public:
    static constexpr Engine::NamedEvent REQUEST_DISPLAY_CURRENCY_BAR{"RequestDisplayCurrencyBar"};

    using AbstractWorldController::AbstractWorldController;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void ProcessInput(Engine::InputState& input) override;

private:
    void Setup();
    void HandleAllFirebugsArrivedInOrbit();
    void HandleTutorialClosed();
    void HandleFirebugCollected(Platform::Object& firebug);
    void HandleUIFirebugArrived();
    void HandleAllFirebugsCollected();

    int firebugsArrivedAtCurrencyBar = 0;
    bool firebugCollectionEnabled = false;
    Platform::Ref<FirebugSwirlSpawner> firebugSpawner;
    Platform::Ref<Engine::FlyingFirebugController> uiFirebugController;
    Platform::Ref<FirebugCollectionTutorialCanvasController> firebugTutorialController;
};

}  // namespace Game
