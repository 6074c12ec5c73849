#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"

namespace Game::UICanvasNames {
inline const std::string DezodPauseCanvas = "Dezod/UI/DezodPauseCanvas";
}

namespace Game::Dezod {

class DezodPauseCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> ResumeButton, QuitButton;
    COMPONENT(DezodPauseCanvasElements, Platform::Component, ResumeButton, QuitButton)
};

// Time stands while it is shown; both ways out let it run again first.
class DezodPauseCanvasController : public Engine::Screen<DezodPauseCanvasElements> {
public:
    DezodPauseCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : Screen(gameManager, parent, UICanvasNames::DezodPauseCanvas) {}

    Platform::Callback<void()> OnResume;

private:
    void ActivateUI() override;
    void Quit();
};

}  // namespace Game::Dezod
