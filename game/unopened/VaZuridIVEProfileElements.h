/*
 * Describes the head of a community profile: a picture with its edit button, a name, and three
 * tabs of one type for creations, followed and followers. Each tab turns a number into its label
 * and shows by colour whether it can be used.
 */
#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

// A count on a profile of the community, which leads to what it counts.
class VaZuridIVEProfileTabElements : public Platform::Component {
public:
    static constexpr Platform::Color enabledColor = {0.5f, 0.5f, 0.5f, 1}, disabledColor = {0, 0, 0, 1};

    Platform::Ref<Platform::Button> button;
    Platform::Ref<Engine::LocalisedText> value, title;

    // The number fills the placeholder of the localised text, so the wording around it stays
    // translatable.
    void SetValue(int count) { value->SetFormatValues({count}); }
    // Colours both texts only; the button's own state is not touched.
    void SetInteractable(bool interactable) { title->color = value->color = interactable ? enabledColor : disabledColor; }
    COMPONENT(VaZuridIVEProfileTabElements, Platform::Component, button, value, title)
};

// The head of such a profile.
class VaZuridIVEProfileElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> profileIcon;
    Platform::Ref<Platform::Button> editProfileIconButton;
    Platform::Ref<Platform::Text> usernameText;
    Platform::Ref<VaZuridIVEProfileTabElements> creationTab, followingTab, followersTab;
    COMPONENT(VaZuridIVEProfileElements, Platform::Component, profileIcon, editProfileIconButton, usernameText, creationTab, followingTab,
              followersTab)
};

}  // namespace Game
