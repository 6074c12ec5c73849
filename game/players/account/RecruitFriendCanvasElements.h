#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "game/ui/InvitationRewardDisplay.h"
#include "platform/screen/Button.h"

namespace Game {

class RecruitFriendCanvasElements : public Platform::Component {
public:
    Platform::Ref<InvitationRewardDisplay> rewardImages;
    Platform::Ref<Platform::Button> closeButton, accountLinkButton;
    Platform::Ref<Platform::Text> friendCode;
    Platform::Ref<Engine::LocalisedText> localText;
    COMPONENT(RecruitFriendCanvasElements, Platform::Component, rewardImages, closeButton, accountLinkButton, friendCode, localText)
};

}  // namespace Game
