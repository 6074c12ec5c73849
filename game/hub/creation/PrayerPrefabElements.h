#pragma once

#include "screen/Button.h"
#include "screen/Image.h"
#include "screen/LayoutElement.h"
#include "screen/OpacityGroup.h"
#include "screen/RawImage.h"
#include "ui/widgets/LocalisedText.h"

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
    Platform::Ref<Platform::Button> PrayerImageButton, ReportProfileButton;
    COMPONENT(PrayerPrefabElements, Platform::Component, CanvasGroup, LayoutElement, DialogBoxImage, FirebugsCount, FirebugIcon,
              PrayerImage, PrayerImageButton, ReportProfileButton)
};

}  // namespace Game
