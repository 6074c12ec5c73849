#pragma once

#include "framework/game/AbstractGameState.h"

namespace Game {

class RecruitFriendController;

// Where a player gets the code for friends.
class RecruitState : public Engine::AbstractGameState {
public:
    using AbstractGameState::AbstractGameState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    Platform::Ref<RecruitFriendController> recruitController;
};

}  // namespace Game
