#pragma once

#include "engine/framework/game/AbstractCanvasController.h"
#include "game/players/account/RecruitFriendCanvasElements.h"

namespace Game {

// The player's code for friends, and what is won when they join.
class RecruitFriendController : public Engine::AbstractCanvasController {
public:
    RecruitFriendController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    Platform::Event<> OnClose;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void SetupUI();
    void HandleRecruitComplete(const std::string& codeAndCostume);

    Platform::Ref<RecruitFriendCanvasElements> elements;
};

}  // namespace Game
