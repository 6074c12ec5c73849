/*
 * Declares the screen for one tool together with the texts and the button it works on; the tool
 * comes in with the activation data and goes out again with the closing event.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "game/home/talents/TalentObject.h"
#include "platform/screen/Button.h"
#include "platform/screen/Text.h"

namespace Game {

class TalentInformationCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> titleText, descriptionText;
    Platform::Ref<Platform::Button> closeButton;
    COMPONENT(TalentInformationCanvasElements, Platform::Component, titleText, descriptionText, closeButton)
};

// What the tool that is looked at is good for: activated with its TalentObject.
class TalentInformationCanvasController : public Engine::Screen<TalentInformationCanvasElements> {
public:
    TalentInformationCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    // Carries the tool that was shown, so a listener can put it back without remembering it.
    Platform::Event<TalentObject&> OnCloseInformation;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ActivateUI() override;

    // Empty until activation; the close button's listener dereferences it too.
    Platform::Ref<TalentObject> selectedTalentObject;
};

}  // namespace Game
