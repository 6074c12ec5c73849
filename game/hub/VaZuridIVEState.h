#pragma once

#include "engine/framework/game/AbstractGameState.h"
#include "game/data/EntryArgs.h"
#include "game/hub/VaZuridIVEScreenController.h"
#include "game/hub/VaZuridIVETutorialController.h"

namespace Game {

// The community: what others have made, who they are, and posts of one's own. It is handed VaZuridIVEArgs.
class VaZuridIVEState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void RegisterAsGuest() const;

    Platform::Ref<VaZuridIVEScreenController> hubScreenController;
    Platform::Ref<VaZuridIVETutorialController> vaZuridIveTutorialController;  // only at the first visit
};

}  // namespace Game
