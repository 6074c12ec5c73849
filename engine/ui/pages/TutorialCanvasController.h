#pragma once

#include <deque>

#include "engine/framework/game/Screen.h"
#include "engine/ui/pages/TutorialElements.h"

namespace Engine {

// A page of texts: each tap shows the next one, the last tap closes it. It is initialised with the AssetID of the page's canvas.
class TutorialCanvasController : public Screen<TutorialElements> {
public:
    static constexpr float FADE_DURATION = 0.5f;              // seconds, of the voice at the end
    static constexpr const char* VOICEOVER_ID = "voiceover";  // the sound that a page may play

    TutorialCanvasController(AbstractGameManager& gameManager, AbstractController* parent) : Screen(gameManager, parent, {}) {}

    Platform::Event<> OnComplete;  // while the page is still shown

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;

private:
    void SetupUI() override;
    void ActivateUI() override;
    void DisplayNextText();
    void CloseTutorial();

    std::deque<std::string> tutorialTextQueue;
};

}  // namespace Engine
