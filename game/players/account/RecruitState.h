#pragma once

#include "engine/framework/game/ScreenState.h"
#include "game/players/account/RecruitFriendController.h"

namespace Game {

// Where a player gets the code for friends.
class RecruitState : public Engine::ScreenState<RecruitFriendController> {
public:
    using ScreenState::ScreenState;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    void MoveToOlvaneMap();
    void HandleMoveToRecruitFriend() { screen->Activate(); }  // once more
};

}  // namespace Game
