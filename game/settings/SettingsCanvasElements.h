#pragma once

#include "game/ui/PopoutState.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

// The panel of settings at the map's right edge. Its canvas shows it open; it begins closed.
class SettingsCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::RectTransform> ContainerTransform;  // what slides
    Platform::Ref<Platform::Button> arrowButton;
    Platform::Ref<Platform::Image> arrowImage;
    Platform::Ref<Platform::Object> blockerPanel;  // a button over the rest of the screen, while the panel is open
    Platform::Ref<Platform::Object> LogoutContainer;
    Platform::Ref<Platform::Button> AcceptLogout, CloseLogout, LogoutButton;
    Platform::Ref<Platform::Button> ToggleSoundOnButton, ToggleSoundOffButton, ToggleMusicOnButton, ToggleMusicOffButton,
        ToggleDescriptionButton;

    PopoutState CurrentState = PopoutState::Closed;
    bool animatingContainer = false;
    Platform::Event<> OnPopoutClicked;  // whoever hears it slides the panel, then calls HandleStateChange

    void OnClickedArrow();
    void SetDefaultState();
    void HandleStateChange();

    void OnCreated() override;

    COMPONENT(SettingsCanvasElements, Platform::Component, ContainerTransform, arrowButton, arrowImage, blockerPanel, LogoutContainer,
              AcceptLogout, CloseLogout, LogoutButton, ToggleSoundOnButton, ToggleSoundOffButton, ToggleMusicOnButton, ToggleMusicOffButton,
              ToggleDescriptionButton)

private:
    void FlipArrowButton();
};

}  // namespace Game
