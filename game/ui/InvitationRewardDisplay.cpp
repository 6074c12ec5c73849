#include "game/ui/InvitationRewardDisplay.h"

#include "engine/services/users/User.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(InvitationRewardDisplay)

bool InvitationRewardDisplay::UpdateRewardImages(const Engine::User& gameUser) {
    const std::vector<std::string>& won = gameUser.RecruitFriendRewards.UnlockedOutfits;
    const auto next = std::find_if(InviteRewardImages.begin(), InviteRewardImages.end(), [&](const RewardContent& reward) {
        return std::find(won.begin(), won.end(), reward.rewardtag) == won.end();
    });
    const bool isGuest = !gameUser.IsRegisteredUser(), anyLeft = next != InviteRewardImages.end();
    const Platform::Image* shown = isGuest   ? RegisterRewardImage.Get()
                                   : anyLeft ? next->rewardImage.Get()
                                             : InviteRewardImages.back().rewardImage.Get();
    RegisterRewardImage->SetEnabled(RegisterRewardImage.Get() == shown);
    for (const RewardContent& reward : InviteRewardImages) reward.rewardImage->SetEnabled(reward.rewardImage.Get() == shown);
    return isGuest || anyLeft;
}

}  // namespace Game
