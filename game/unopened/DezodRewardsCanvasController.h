#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/services/commerce/Product.h"
#include "game/rewards/RewardElements.h"

namespace Game::Dezod {

// What a mission gives, in a row; a tap on one tells more of it. Nothing leads there but the developers' menu.
class DezodRewardsCanvasController : public Engine::Screen<DezodRewardsCanvasElements> {
public:
    static constexpr const char* XP_POPUP_TITLE = "interface.QUEST.XP_POPUP_TITLE";
    static constexpr const char* XP_POPUP_DESCRIPTION = "interface.QUEST.XP_POPUP_DESCRIPTION";

    DezodRewardsCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> UpdateWorldQuestPoints;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;

    // While it is shown.
    void AddXPReward();
    void SetupRewardElement(RewardElement& element, const Engine::Product& reward);

private:
    void ActivateUI() override;
    RewardElement& AddElement();
    void SetColour(const RewardElement& element);
    void ActivateRewardPopup(const std::string& rewardType, const std::string& rewardName, const std::string& rewardDescription);
};

}  // namespace Game::Dezod
