/*
 * Keeps the state of the sliding panel, while a listener of OnPopoutClicked does the actual
 * sliding and must call HandleStateChange when it is over.
 */
#include "game/settings/SettingsCanvasElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(SettingsCanvasElements)

void SettingsCanvasElements::OnCreated() {
    SetDefaultState();
    arrowButton->Clicked += Platform::Bind<&SettingsCanvasElements::OnClickedArrow>(this);
    // The blocker stays up while the panel is open, so a tap on it closes the panel.
    blockerPanel->Get<Platform::Button>()->Clicked += Platform::Bind<&SettingsCanvasElements::OnClickedArrow>(this);
}

// Nothing below it is touched while it slides.
void SettingsCanvasElements::OnClickedArrow() {
    // Without a listener nobody would end the slide, and the flag and the blocker would stay on
    // for good.
    if (animatingContainer || OnPopoutClicked.Empty()) return;
    animatingContainer = true;
    blockerPanel->SetActive(true);
    OnPopoutClicked.Raise();
}

void SettingsCanvasElements::SetDefaultState() {
    CurrentState = PopoutState::Closed;
    // Expects the panel at its open place and shifts it by its own width, so this may run only
    // once.
    ContainerTransform->SetAnchoredPosition(ContainerTransform->AnchoredPosition() + Platform::Vector2(ContainerTransform->Size().x, 0));
    blockerPanel->SetActive(false);
}

void SettingsCanvasElements::HandleStateChange() {
    CurrentState = CurrentState == PopoutState::Closed ? PopoutState::Open : PopoutState::Closed;
    blockerPanel->SetActive(CurrentState == PopoutState::Open);
    FlipArrowButton();
    animatingContainer = false;
}

void SettingsCanvasElements::FlipArrowButton() {
    Platform::Transform& arrow = arrowImage->Owner().Transform;
    // Mirrors the arrow: x goes from 1 to -1 and back, so one call belongs to each change of
    // state.
    arrow.SetLocalScale(arrow.LocalScale() * Platform::Vector3(-1, 1, 1));
}

}  // namespace Game
