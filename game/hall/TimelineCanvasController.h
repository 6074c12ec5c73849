#pragma once

#include "engine/framework/game/Screen.h"
#include "game/data/EntryArgs.h"
#include "game/hall/TimelineCanvasElements.h"

namespace Engine {
class TutorialCanvasController;
}

namespace Game {

class CarouselController;
class HallOfMemoryBridge;
class PromptCanvasController;
class StateIntroTransitionController;
class TimelineEventDetailsController;
struct TimelineEvent;

// What lies over the hall of memory: the title, the way back, the questions. It tells the ring which stories there are, and opens the one
// that is chosen there. Initialised with the CarouselController, activated with TimelineStateArgs or none. Outside of the hall, without a
// ring, it is a title and a way back.
class TimelineCanvasController : public Engine::Screen<TimelineCanvasElements> {
public:
    static constexpr float SFX_VOLUME = 0.3f, MUSIC_VOLUME = 0.2f;
    static constexpr float MUSIC_INTRO_FADE_DURATION = 0.3f;  // seconds
    static constexpr const char* PROMPT_MOTOR_SOUND = "PromptMotor";
    static constexpr Engine::NamedEvent CLOSE_STATE{"CloseState"};

    TimelineCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    Platform::Event<> OnCarouselItemClose;  // the open story is closed

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Destroy() override;

private:
    using Story = std::shared_ptr<const TimelineEvent>;

    void SetupUI() override;
    void ActivateUI() override;
    void ConnectPromptCard();
    void ConstructTimelineUI();
    void StartMusic();
    void EnableInterface();
    void OpenPromptTutorial();
    Engine::TutorialCanvasController& CreateTutorial(bool& shown);

    void HandleEventIconClicked(const Story& story);
    void DisplayRootMenu();
    void DeactiveCurrentEvent();
    void HandleBackButtonClicked();

    void OpenPrompt(const std::string& promptId);
    void ShowPrompt(const std::string& promptId);
    void ClosePrompt(const Callback& continuation);
    void MovePromptCard(bool raise, Callback callback);

    Platform::Ref<CarouselController> carouselController;
    Platform::Ref<HallOfMemoryBridge> hallBridge;
    Platform::Ref<StateIntroTransitionController> stateIntroTransitionController;
    Platform::Ref<TimelineEventDetailsController> detailsController;
    Platform::Ref<PromptCanvasController> promptController;
    Platform::Ref<Engine::TutorialCanvasController> timelineTutorialCanvasController;  // none: it has been seen
    bool hasArgs = false;               // then an answer to a question completes the task of the day
    bool shouldExitToOlvaine = true;    // no story is open
    std::string promptThatIsToBeShown;  // once the card is below
};

}  // namespace Game
