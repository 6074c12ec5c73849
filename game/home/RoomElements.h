#pragma once

#include <string>

#include "engine/ui/widgets/LocalisedText.h"
#include "game/ui/RenderSettingsData.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Button.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Image.h"

// The screens over the rooms of the player's home.
namespace Game {

class AttributeDistributionCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> closeButton, resetPoints;
    Platform::Ref<Platform::Object> attributeParent;
    Platform::Ref<Platform::Text> amountUnspentPoints;
    COMPONENT(AttributeDistributionCanvasElements, Platform::Component, closeButton, resetPoints, attributeParent, amountUnspentPoints)
};

class TalentsRoomCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Image> uiBlocker;
    Platform::Ref<Platform::Button> closeButton;
    Platform::Ref<Platform::Canvas> canvas;
    Platform::Ref<Engine::LocalisedText> pointsToSpendText;
    Platform::Ref<Platform::Object> pointsCanvas, attributeCanvas;
    Platform::Ref<Engine::LocalisedText> attributeTitleText, attributeDecsriptionText;
    Platform::Ref<Platform::Button> attributeCloseButton, attributePurchaseButton;
    Platform::Ref<Platform::Object> noPurchaseCanvas;
    Platform::Ref<Platform::Button> noPointsCloseButton;
    Platform::Ref<Engine::LocalisedText> noPurchaseReasonText;
    Platform::Ref<Platform::Object> resetPopupCanvas;
    Platform::Ref<Platform::Button> resetPopupYesButton, resetPopupNoButton, resetButton;
    COMPONENT(TalentsRoomCanvasElements, Platform::Component, uiBlocker, closeButton, canvas, pointsToSpendText, pointsCanvas,
              attributeCanvas, attributeTitleText, attributeDecsriptionText, attributeCloseButton, attributePurchaseButton,
              noPurchaseCanvas, noPointsCloseButton, noPurchaseReasonText, resetPopupCanvas, resetPopupYesButton, resetPopupNoButton,
              resetButton)
};

class TrophyRoomCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Canvas> canvas;
    Platform::Ref<Platform::Button> closeButton;
    COMPONENT(TrophyRoomCanvasElements, Platform::Component, canvas, closeButton)
};

class WardrobeRoomCanvasElements : public Platform::Component {
public:
    Game::RenderSettingsData RenderSettingsData;  // of the room
    Platform::Ref<Engine::LocalisedText> Title;
    Platform::Ref<Platform::Button> CloseButton;
    Platform::Ref<Platform::Object> characterRotationDetection, wardrobeRoomCanvasContent;

    void SetTitle(std::string localisationID) { Title->SetLocalisedTextID(std::move(localisationID)); }

    COMPONENT(WardrobeRoomCanvasElements, Platform::Component, RenderSettingsData, Title, CloseButton, characterRotationDetection,
              wardrobeRoomCanvasContent)
};

}  // namespace Game
