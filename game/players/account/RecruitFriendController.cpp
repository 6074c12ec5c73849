#include "game/players/account/RecruitFriendController.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/tasks/TimeLimitTask.h"
#include "game/data/tasks/RecruitTasks.h"

namespace Game {
namespace {

constexpr const char* NEED_MORE_COSTUMES = "interface.Recruit_Friend_Tutorial";
constexpr const char* UNLOCKED_ALL_COSTUMES = "interface.Recruit_Friend_GotAllCostumes";
constexpr const char* NO_SERVER = "interface.CONNECTION.NO_SERVER";
constexpr float LONGEST_WAIT = 5;  // seconds for the code, before the screen is shown without it

}  // namespace

void RecruitFriendController::ActivateUI() {
    AddButtonListener(elements->closeButton, [this] { OnClose.Raise(); });
}

std::shared_ptr<Engine::TaskChain> RecruitFriendController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    const auto reward = std::make_shared<RecruitFriendRewardTask>();
    reward->OnResult += Platform::Bind<&RecruitFriendController::HandleRecruitComplete>(this);
    const auto withoutCode = Platform::Bind(this, [this] { HandleRecruitComplete(Engine::Localisation::Get().GetTranslation(NO_SERVER)); });
    reward->OnFault += withoutCode;
    reward->OnAbort += withoutCode;
    chain->Add(std::make_shared<Engine::TimeLimitTask>(reward, LONGEST_WAIT));
    return chain;
}

void RecruitFriendController::HandleRecruitComplete(const std::string& codeAndCostume) {
    const Engine::RecruitRewards& rewards = gameManager.User->RecruitFriendRewards;
    elements->friendCode->text = codeAndCostume.substr(0, codeAndCostume.find('-'));
    elements->rewardImages->UpdateRewardImages(*gameManager.User);
    elements->localText->SetLocalisedTextID(
        rewards.UnlockedOutfits.size() < std::size(Engine::RecruitRewards::REWARD_OUTFITS) ? NEED_MORE_COSTUMES : UNLOCKED_ALL_COSTUMES);
}

}  // namespace Game
