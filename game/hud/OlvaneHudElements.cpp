#include "game/hud/OlvaneHudElements.h"

#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(ContentButton)
REGISTER_COMPONENT(OlvaneHudElements)

void ContentButton::OnCreated() {
    button->Clicked += Platform::Bind<&ContentButton::Press>(this);
}

void ContentButton::Press() {
    OnButtonPress.Raise(contentType);
    SetGlowActive(!glowImage->Active());
}

void ContentButton::ToggleDescripion() {
    buildingDescription->SetActive(!IsDescriptionActive());
    SetGlowActive(!glowImage->Active());
}

void OlvaneHudElements::SetUIActive(bool flag, bool tutorial) {
    if (tutorial)
        for (const auto& area : ContentButtons) {
            area->SetButtonActive(flag);
            area->SetGlowActive(false);
        }
    else
        midContainer->SetActive(flag);
    nodeContainer->SetActive(flag);
    questTextContainer->SetActive(flag);
}

void OlvaneHudElements::ToggleReplayTutorial() {
    CTAReplayTutorial->Owner().SetActive(!CTAReplayTutorial->Owner().Active());
}

}  // namespace Game
