#pragma once

#include "engine/ui/widgets/LocalisedText.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"

namespace Game {

class DistrictInfo;

// One of the things that can be done at a place of the map.
class ActionElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> button;
    Platform::Ref<Platform::Image> backgroundCircle, innerCircle, Icon;
    Platform::Ref<Engine::LocalisedText> title;
    Platform::Ref<Platform::RectTransform> actionIconContainer, actionDiscriptorContainer;
    COMPONENT(ActionElements, Platform::Component, button, backgroundCircle, innerCircle, Icon, title, actionIconContainer,
              actionDiscriptorContainer)
};

class ActionMenuCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> closeButton;
    Platform::Ref<ActionElements> middleAction, leftAction, rightAction;
    COMPONENT(ActionMenuCanvasElements, Platform::Component, closeButton, middleAction, leftAction, rightAction)
};

// A district on the map: a way in, or a lock.
class OlvaneMapDistrictButtonElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> districtButtonUnlocked, unlockDistrictButton;
    Platform::Ref<Platform::Object> questNotification, districtLocked;
    Platform::Ref<Platform::Text> unlockCostText, newQuestText;
    bool CanPurchse = false;
    Platform::Ref<DistrictInfo> info;

    void Setup(DistrictInfo& district, int userCurrency);
    COMPONENT(OlvaneMapDistrictButtonElements, Platform::Component, districtButtonUnlocked, unlockDistrictButton, questNotification,
              districtLocked, unlockCostText, newQuestText)
};

}  // namespace Game
