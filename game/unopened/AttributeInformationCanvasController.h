/*
 * Declares the panel that explains one talent, along with a separate component that holds the text
 * for unspent points. The panel keeps only a reference to the talent, from activation on, and
 * hands the same object back through its event.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "game/home/talents/TalentsRoom.h"
#include "platform/screen/Button.h"
#include "platform/screen/Text.h"

namespace Game {

class AttributeInformationCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> nameText, descriptionText;
    Platform::Ref<Platform::Button> closeButton;
    COMPONENT(AttributeInformationCanvasElements, Platform::Component, nameText, descriptionText, closeButton)
};

// What a talent is good for, by itself: activated with its AttributeObject.
class AttributeInformationCanvasController : public Engine::Screen<AttributeInformationCanvasElements> {
public:
    AttributeInformationCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    // Raised by the close button; its handler does nothing else, so hiding the panel is up to a
    // listener.
    Platform::Event<AttributeObject&> OnCloseInformation;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ActivateUI() override;

    // Set in GetActivationTasks, which has to run before ActivateUI dereferences it.
    Platform::Ref<AttributeObject> selectedAttributeObject;
};

// The points that are left to spend, by themselves.
class AttributePointsCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> pointsToSpendText;
    COMPONENT(AttributePointsCanvasElements, Platform::Component, pointsToSpendText)
};

}  // namespace Game
