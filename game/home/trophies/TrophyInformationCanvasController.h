/*
 * Declares the screen with a trophy's texts, and the scene component through which it reaches its
 * two texts and its button.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "game/home/trophies/TrophyObject.h"
#include "platform/screen/Button.h"
#include "platform/screen/Text.h"

namespace Game {

class TrophyInformationCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Text> titleText, descriptionText;
    Platform::Ref<Platform::Button> closeButton;
    COMPONENT(TrophyInformationCanvasElements, Platform::Component, titleText, descriptionText, closeButton)
};

// What is known of the trophy that is looked at: activated with its TrophyObject.
class TrophyInformationCanvasController : public Engine::Screen<TrophyInformationCanvasElements> {
public:
    TrophyInformationCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    // Carries the trophy that was shown, so that the listener can send it back without remembering
    // it.
    Platform::Event<TrophyObject&> OnCloseInformation;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

private:
    void ActivateUI() override;

    // Set anew at each activation; both ActivateUI and the close button read it.
    Platform::Ref<TrophyObject> selectedTrophyObject;
};

}  // namespace Game
