#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/LayoutElement.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/RawImage.h"

namespace Game {

// The card of a post in a feed.
class PrayerPrefabElements : public Platform::Component {
public:
    Platform::Ref<Platform::OpacityGroup> CanvasGroup;
    Platform::Ref<Platform::LayoutElement> LayoutElement;
    Platform::Ref<Platform::RawImage> DialogBoxImage;  // the frame, drawn once for all posts
    Platform::Ref<Engine::LocalisedText> FirebugsCount;
    Platform::Ref<Platform::Image> FirebugIcon;
    Platform::Ref<Platform::RawImage> PrayerImage;  // what the player made
    Platform::Ref<Platform::Image> ProfilePic;      // of its maker
    Platform::Ref<Platform::Button> PrayerImageButton, ReportProfileButton, ProfilePicButton;
    COMPONENT(PrayerPrefabElements, Platform::Component, CanvasGroup, LayoutElement, DialogBoxImage, FirebugsCount, FirebugIcon,
              PrayerImage, ProfilePic, PrayerImageButton, ReportProfileButton, ProfilePicButton)
};

}  // namespace Game
