/*
 * Declares the victory screen: a component with the parts of its canvas, and the controller that
 * fills and animates them. The controller keeps the number of firebugs from activation until the
 * canvas is filled. It also works on the tutorial's progress, which decides the text shown and the
 * way out.
 */
#pragma once

#include "engine/framework/game/Screen.h"
#include "engine/ui/widgets/LocalisedText.h"
#include "platform/screen/Button.h"

namespace Game {
class DezodTutorialData;
}

namespace Game::Dezod {

class DezodCelebrationCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::RectTransform> title, description, remainingFirebugsTitle, remainingFirebugsIcon;
    Platform::Ref<Engine::LocalisedText> remainingFirebugsValue;  // with {0}
    Platform::Ref<Platform::RectTransform> tutorialDescriptionText;
    Platform::Ref<Platform::Button> continueButton;

    void Setup(int remainingBalls) { remainingFirebugsValue->SetFormatValues({remainingBalls}); }
    // Swaps the usual description for the tutorial's, so that just one of the two is visible.
    void SetupForTutorial();
    COMPONENT(DezodCelebrationCanvasElements, Platform::Component, title, description, remainingFirebugsTitle, remainingFirebugsIcon,
              remainingFirebugsValue, tutorialDescriptionText, continueButton)
};

// Won. In the tutorial it leads to the next level, else back to the city.
class DezodCelebrationCanvasController : public Engine::Screen<DezodCelebrationCanvasElements> {
public:
    DezodCelebrationCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    // With the launcher, for the firebugs that are left.
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data launcher = {}) override;

private:
    void ActivateUI() override;
    void AnimateIn();
    void Continue();

    int remainingFirebugs = 0;
    // A reference into the player's profile, so completing a phase here changes the profile
    // itself.
    DezodTutorialData& dezodTutorialData;
    // Set by the press that leaves the screen; further presses then do nothing.
    bool left = false;
};

}  // namespace Game::Dezod
