#pragma once

#include "engine/framework/game/AbstractController.h"
#include "platform/core/Maths.h"

namespace Engine {
class FlyingFirebugController;
}

namespace Game {

class CurrencyIndicatorController;

// Firebugs from the people of a district. They are the player's at once; those that fly to the counter only show it.
class FirebugGiftController : public Engine::AbstractController {
public:
    FirebugGiftController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData) override;  // the district's FlyingFirebugController
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    void Receive(Platform::Vector3 giver);  // a place in the district

private:
    void UpdateCounter();

    Platform::Ref<CurrencyIndicatorController> currencyIndicatorController;
    Platform::Ref<Engine::FlyingFirebugController> flyingFirebugController;
    int firebugsOnTheirWay = 0;
};

}  // namespace Game
