#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

// One of a player's three counts; a tap shows what is counted.
class UserInfoContainer : public Platform::Component {
public:
    static constexpr Platform::Color ACTIVE_TEXT_COL = {0.99f, 0.965f, 0.92f, 1};
    static constexpr Platform::Color INACTIVE_TEXT_COL = {0.73f, 0.71f, 0.66f, 1};

    Platform::Ref<Engine::LocalisedText> Title, Count;
    void SetActive(bool active) { Title->color = Count->color = active ? ACTIVE_TEXT_COL : INACTIVE_TEXT_COL; }
    Platform::Button* Button() const { return Owner().Get<Platform::Button>(); }

    COMPONENT(UserInfoContainer, Platform::Component, Title, Count)
};

// The card of a player.
class ProfileDescElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> Paper, Pic;
    Platform::Ref<Platform::Object> EditImage, Notification;
    Platform::Ref<Platform::RectTransform> InfoBox, InfoPanel;
    Platform::Ref<Engine::LocalisedText> ProfileName, ExtraInfoText;
    Platform::Ref<Platform::Button> ProfilePic, FollowOrEditButton, SelectProfileButton;
    Platform::Ref<UserInfoContainer> Creations, Following, Followers;

    Engine::LocalisedText& ButtonText() const { return *FollowOrEditButton->Owner().GetBelow<Engine::LocalisedText>(); }

    // In the size of the card; the small one is for lists.
    void LayOut(Platform::Vector2 dimensions, bool compactView);

    COMPONENT(ProfileDescElements, Platform::Component, Paper, Pic, EditImage, Notification, InfoBox, InfoPanel, ProfileName, ExtraInfoText,
              ProfilePic, FollowOrEditButton, SelectProfileButton, Creations, Following, Followers)
};

}  // namespace Game
