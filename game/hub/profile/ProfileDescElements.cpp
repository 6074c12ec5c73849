#include "game/hub/profile/ProfileDescElements.h"

#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/LayoutElement.h"

using Platform::Edge;

namespace Game {

REGISTER_COMPONENT(UserInfoContainer)
REGISTER_COMPONENT(ProfileDescElements)

void ProfileDescElements::LayOut(Platform::Vector2 dimensions, bool compactView) {
    constexpr float PADDING_FRACTION = 0.05f, INFO_BOX_HEIGHT_FRACTION = 0.9f;
    const Platform::Vector2 screen = Platform::Graphics::Get().ScreenSize();
    const float largest = std::min(screen.x, screen.y) * 0.1f;  // of names and buttons
    const auto& [width, height] = std::pair(dimensions.x, dimensions.y);
    const float inset = std::min(width, height) * PADDING_FRACTION, picture = 2 * inset + height;
    Owner().Get<Platform::LayoutElement>()->preferredWidth = width;
    Owner().Get<Platform::LayoutElement>()->preferredHeight = height;

    Platform::RectTransform& pic = *ProfilePic->Owner().Rect();
    pic.SetInset(Edge::Left, inset, height);
    pic.SetInset(Edge::Bottom, inset, height);
    InfoBox->SetAnchors({0, (1 - INFO_BOX_HEIGHT_FRACTION) / 2}, {1, (1 + INFO_BOX_HEIGHT_FRACTION) / 2});
    InfoBox->SetOffsets({0, 0}, {0, 0});
    InfoPanel->SetAnchors({0, 0}, {1, 1});
    InfoPanel->SetOffsets({picture, 0}, {0, 0});

    const float button = std::min(largest, height * (compactView ? 0.4f : 0.3f)), buttonWidth = button * (compactView ? 3.2f : 4.0f);
    Platform::RectTransform& follow = *FollowOrEditButton->Owner().Rect();
    follow.SetInset(compactView ? Edge::Bottom : Edge::Top, inset, button);
    follow.SetInset(Edge::Right, inset, buttonWidth);

    SelectProfileButton->Owner().SetActive(compactView);
    Platform::RectTransform& select = *SelectProfileButton->Owner().Rect();
    select.SetAnchors({0, compactView ? 0 : 0.5f}, {0, 1});
    select.SetOffsets({0, 0}, {0, 0});
    select.SetInset(Edge::Left, 0, width - (2 * inset + buttonWidth));

    // Beside the picture.
    const float name = std::min(largest, height * 0.45f);
    Platform::RectTransform& nameRect = *ProfileName->Owner().Rect();
    nameRect.SetAnchors({0, 1}, {compactView ? 1 : 0.649f, 1});
    nameRect.SetOffsets({picture, -name}, {compactView ? -inset : 0, 0});
    Platform::RectTransform& extra = *ExtraInfoText->Owner().Rect();
    extra.SetInset(Edge::Left, picture, width - picture - (4 * inset + buttonWidth));
    extra.SetInset(Edge::Top, inset + name, name * 0.65f);
}

}  // namespace Game
