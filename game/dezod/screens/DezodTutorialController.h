#pragma once

#include "engine/framework/game/Screen.h"
#include "platform/screen/Button.h"

namespace Game::Dezod {

class FirebugLauncherController;

class DezodTutorialCanvasElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> ContinueButton;
    Platform::Ref<Platform::RectTransform> IndicatorContainer;  // shows what to do
    COMPONENT(DezodTutorialCanvasElements, Platform::Component, ContinueButton, IndicatorContainer)
};

// One thing that is shown to a new player, over the running game.
class DezodTutorialCanvasController : public Engine::Screen<DezodTutorialCanvasElements> {
public:
    static constexpr float CLOSE_DELAY_DURATION = 1;  // seconds before it can be closed

    using Screen::Screen;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data launcher = {}) override;
    void GameUpdate(float dt) override;

protected:
    void ActivateUI() override;
    virtual void HandleTap();

    Platform::Ref<FirebugLauncherController> firebugLauncher;
    float timer = 0;  // seconds since it is shown

private:
    bool closing = false;
};

// To aim. Nothing can be shot meanwhile.
class DezodTutorialOneCanvasController : public DezodTutorialCanvasController {
public:
    static constexpr float READY_DURATION = 0.5f;  // seconds before aiming counts

    DezodTutorialOneCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    void GameUpdate(float dt) override;

private:
    void ActivateUI() override;
    void FadeIndicatorsOut();

    bool indicatorsFadedOut = false;
};

// To shoot: the first shot closes it.
class DezodTutorialTwoCanvasController : public DezodTutorialCanvasController {
public:
    DezodTutorialTwoCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

private:
    void ActivateUI() override;
};

// One after the other.
class DezodTutorialController : public Engine::AbstractController {
public:
    DezodTutorialController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data launcher = {}) override;

private:
    void CreatePhase();
    void HandlePhaseComplete();

    std::vector<Platform::Ref<DezodTutorialCanvasController>> phases;
    std::size_t currentPhase = 0;
    Platform::Ref<FirebugLauncherController> firebugLauncherController;
};

}  // namespace Game::Dezod
