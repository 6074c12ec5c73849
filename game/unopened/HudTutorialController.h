#pragma once

#include <array>

#include "game/tutorial/ComponentFocusController.h"
#include "platform/screen/Button.h"
#include "platform/sound/SoundClip.h"

namespace Game {

// The pages of the tour, and what is said on them.
class HudTutorialElements : public Platform::Component {
public:
    std::vector<Platform::Ref<Platform::Object>> Phases;
    std::vector<std::shared_ptr<Platform::SoundClip>> Voiceovers;  // one a page; a page can do without
    COMPONENT(HudTutorialElements, Platform::Component, Phases, Voiceovers)
};

struct HudTutorialControllerArgs : Engine::Args {
    explicit HudTutorialControllerArgs(std::function<void()> onComplete = {}) : OnComplete(std::move(onComplete)) {}
    std::function<void()> OnComplete;
};

// The whole screen as one button, over everything that the tour lights.
class HudTutorialNextButtonController : public Engine::AbstractCanvasController {
public:
    static constexpr auto CANVAS_NAME = "NextButtonCanvas";
    static constexpr int SORT_LAYER = ComponentFocusController::SORT_LAYER + 1;

    HudTutorialNextButtonController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
        : AbstractCanvasController(gameManager, parent) {}

    Platform::Ref<Platform::Button> NextButton;

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;

private:
    void MakeCanvas();
};

// Shows what lies over the city, one thing after another: each is lit, and a page tells what it is for.
class HudTutorialController : public Engine::Screen<HudTutorialElements, HudTutorialControllerArgs> {
public:
    static constexpr float VOICEOVER_VOLUME = 1;
    static constexpr float FADE_DURATION = 0.5f;  // seconds
    static constexpr auto VOICEOVER_ID = "voiceover";

    HudTutorialController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;

    void Next();

private:
    void SetupUI() override;
    void ActivateNext();
    void Speak();
    void Light();
    void Finish();
    Platform::Object& CurrentPhaseObject() const { return *elements->Phases[currentIndex]; }
    std::shared_ptr<Platform::SoundClip> CurrentVoiceover() const;
    std::string CurrentVoiceoverID() const { return VOICEOVER_ID + std::to_string(currentIndex); }

    std::array<FocusControllerArgs::Grabber, 4> grabbers;  // of what the pages tell about
    Platform::Ref<AbstractController> dimmer;
    Platform::Ref<HudTutorialNextButtonController> nextButtonController;
    Platform::Ref<ComponentFocusController> currentFocusController;
    int currentIndex = -1;  // before the first page
};

}  // namespace Game
