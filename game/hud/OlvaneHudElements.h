#pragma once

#include "game/hud/MapNodeButton.h"
#include "game/ui/InvitationRewardDisplay.h"
#include "platform/scene/Object.h"

namespace Game {

// One area of the map: a button over its place, with a name plate, and a light.
class ContentButton : public Platform::Component {
public:
    Platform::Ref<Platform::Button> button;
    std::string contentType;  // the area's key
    Platform::Ref<Platform::Object> glowImage, buildingDescription;
    Platform::Event<const std::string&> OnButtonPress;

    bool IsDescriptionActive() const { return buildingDescription->Active(); }
    void SetButtonActive(bool active) { button->Owner().SetActive(active); }
    void SetGlowActive(bool active) { glowImage->SetActive(active); }
    void ToggleDescripion();

    void OnCreated() override;
    COMPONENT(ContentButton, Platform::Component, button, contentType, glowImage, buildingDescription)

private:
    void Press();
};

class OlvaneHudElements : public Platform::Component {
public:
    Platform::Ref<MapNodeButton> questButton;                    // the template of a quest
    std::vector<Platform::Ref<Platform::Object>> nodePositions;  // where quests may stand
    std::vector<Platform::Ref<ContentButton>> ContentButtons;
    Platform::Ref<Platform::Object> nodeContainer, questTextContainer, midContainer;
    Platform::Ref<Platform::Object> regsterRewardImage;  // for guests
    Platform::Ref<InvitationRewardDisplay> outfitsDisplay;
    Platform::Ref<Platform::Button> CTAButton, CTAReplayTutorial, CTAParentLink;

    // All of it; in the tutorial only the areas' buttons and the quests, without any light.
    void SetUIActive(bool flag, bool tutorial);
    void ToggleReplayTutorial();

    COMPONENT(OlvaneHudElements, Platform::Component, questButton, nodePositions, ContentButtons, nodeContainer, questTextContainer,
              midContainer, regsterRewardImage, outfitsDisplay, CTAButton, CTAReplayTutorial, CTAParentLink)
};

}  // namespace Game
