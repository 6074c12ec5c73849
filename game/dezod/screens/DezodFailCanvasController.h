/*
 * Declares the screen for a lost level: the parts of its canvas, the arguments that bring the
 * reason, and the controller that shows both. The reason is handed over when the screen is opened
 * and isn't looked up here. The controller adds no state of its own.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "game/dezod/rules/GameDefinitions.h"
#include "platform/screen/Button.h"
#include "platform/screen/Text.h"

namespace Game::Dezod {

class DezodFailCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::RectTransform> title, description;
    Platform::Ref<Platform::Text> failDescription;
    Platform::Ref<Platform::Button> RetryButton, CancelButton;
    COMPONENT(DezodFailCanvasElements, Platform::Component, title, description, failDescription, RetryButton, CancelButton)
};

struct DezodFailCanvasArgs : Engine::Args {
    // None: the list of events lacks what has ended the game, and nothing more is said.
    explicit DezodFailCanvasArgs(const Dezod::EventDescription* description)
        : EventDescription(description ? *description : Dezod::EventDescription()) {}
    // A copy, so the screen doesn't depend on how long the description passed in lives. The type
    // is written with Dezod:: because the member has the same name.
    Dezod::EventDescription EventDescription;
};

// Not won: once more?
class DezodFailCanvasController : public Engine::Screen<DezodFailCanvasElements, DezodFailCanvasArgs> {
public:
    static constexpr float ANIMATION_DURATION = 0.3f;  // seconds

    DezodFailCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

private:
    void ActivateUI() override;
    void AnimateIn();
};

}  // namespace Game::Dezod
