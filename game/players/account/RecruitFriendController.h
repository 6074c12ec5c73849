#pragma once

#include "engine/framework/game/Screen.h"
#include "game/players/account/RecruitFriendCanvasElements.h"

namespace Game::UICanvasNames {
inline const Engine::AssetID RecruitFriendCanvas = "Prefabs/UI/Canvas/RecruitFriendCanvas";
}

namespace Game {

// The player's code for friends, and what is won when they join.
class RecruitFriendController : public Engine::Screen<RecruitFriendCanvasElements> {
public:
    RecruitFriendController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::RecruitFriendCanvas) {}

    Platform::Event<> OnClose;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ActivateUI() override;
    void HandleRecruitComplete(const std::string& codeAndCostume);
};

}  // namespace Game
