/*
 * Holds the widgets of a rewards screen and the text of a single reward line as scene components,
 * of which the first has only references and no logic, so whoever uses it must fill and switch
 * them.
 */
#pragma once

#include <string>

#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/Text.h"

namespace Game {

// What the mini-game's missions give.
class DezodRewardsCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> CanvasBgImage, NPC;
    Platform::Ref<Platform::Button> AcceptQuestButton;
    Platform::Ref<Platform::HorizontalGroup> RewardsScrollableContent;
    Platform::Ref<Platform::Button> CloseButton;
    Platform::Ref<Platform::Object> PopupContainer;
    Platform::Ref<Platform::Button> ClosePopupButton;
    Platform::Ref<Platform::Image> PopupIcon;
    Platform::Ref<Platform::Text> PopupDescription, PopupTitle;
    Platform::Ref<Platform::Button> PurchaseFailedButton;
    Platform::Ref<Platform::RectTransform> PurchaseFailedContainer;
    // Pictures to put into a widget, not objects of the scene, hence shared pointers instead of
    // Refs.
    std::shared_ptr<Platform::Sprite> TickIcon, CrossIcon;
    Platform::Ref<Platform::Text> DialogueText;
    COMPONENT(DezodRewardsCanvasElements, Platform::Component, CanvasBgImage, NPC, AcceptQuestButton, RewardsScrollableContent, CloseButton,
              PopupContainer, ClosePopupButton, PopupIcon, PopupDescription, PopupTitle, PurchaseFailedButton, PurchaseFailedContainer,
              TickIcon, CrossIcon, DialogueText)
};

// One line of rewards.
class RewardElement : public Platform::Component {
public:
    Platform::Ref<Platform::Text> textObject;

    // Switches on the object that carries the text first, so a line that was hidden appears with
    // its words. An empty string shows it too. textObject must be set before.
    void SetText(std::string text) {
        textObject->Owner().SetActive(true);
        textObject->text = std::move(text);
    }

    COMPONENT(RewardElement, Platform::Component, textObject)
};

}  // namespace Game
