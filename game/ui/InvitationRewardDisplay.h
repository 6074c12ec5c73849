#pragma once

#include "platform/screen/Image.h"

namespace Engine {
class User;
}

namespace Game {

// The next reward for bringing friends along: for a guest that for registering, else the next costume.
class InvitationRewardDisplay : public Platform::Component {
public:
    struct RewardContent {
        Platform::Ref<Platform::Image> rewardImage;
        std::string rewardtag;  // the costume's name
        BOOST_DESCRIBE_CLASS(RewardContent, (), (rewardImage, rewardtag), (), ())
    };
    Platform::Ref<Platform::Image> RegisterRewardImage;
    std::vector<RewardContent> InviteRewardImages;  // in the order in which the costumes are won

    // False when there is nothing left to win; then the last costume is shown.
    bool UpdateRewardImages(const Engine::User& gameUser);

    COMPONENT(InvitationRewardDisplay, Platform::Component, RegisterRewardImage, InviteRewardImages)
};

}  // namespace Game
