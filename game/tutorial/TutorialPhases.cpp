/*
 * Describes the ten phases of the tutorial as configurations: tasks to be done before a phase
 * shows itself, and the controllers that run during it. The manager calls the factories at setup,
 * so whatever stands in a Build body happens then, while pre-activation tasks wait for the phase's
 * turn. Two patterns cover eight of them: a single button left to press, or a hint with a button
 * to go on. Of the other two, the first is ended by an event and the second by closing its speech.
 * Either way, a phase ends when its inner controller is completed.
 */
#include "game/tutorial/TutorialPhases.h"

#include "engine/framework/tasks/WaitForActiveGameStateTask.h"
#include "engine/framework/tasks/WaitTasks.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/localisation/Localisation.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VUVData.h"
#include "game/level/runtime/AbstractVuvBridge.h"
#include "game/level/runtime/OlvaneVuvBridge.h"
#include "game/level/runtime/PlayModuleState.h"
#include "game/level/screens/DavidUdezuState.h"
#include "game/level/screens/VUVObjectiveCanvasController.h"
#include "game/manager/GameManager.h"
#include "game/map/OlvaneMapState.h"
#include "game/tutorial/ComponentFocusController.h"
#include "game/tutorial/DimmerCanvasController.h"
#include "game/tutorial/PhaseParts.h"
#include "game/tutorial/TutorialHandCanvasController.h"
#include "game/tutorial/VerifyGameStateTask.h"
#include "game/ui/BlockCanvasController.h"
#include "game/ui/NpcInteractionScreenController.h"

namespace Game {

using namespace Engine::AnalyticEvents;
using Engine::ParallelPhaseController;
using Engine::PhaseControllerArgs;
using Engine::SequentialPhaseController;
using Engine::TaskChain;
using Engine::AnalyticsHelper::AnalyticEvent;

namespace {

constexpr const char* HAND_TRIGGER = "Tap";
// Both names serve twice: as keys into the player's progress, and as the names of the objects that
// the fifth and sixth phases look for.
constexpr const char* FIRST_STORY = "jesus_and_the_fishermen_vuv";
constexpr const char* FIRST_CHAPTER = "vuv_jesus_and_the_fishermen_area1";

// What the player has earned is paid as soon as the city is there, and a new rank is celebrated before anything else is told.
class WaitForCelebrationTask : public Engine::AbstractTask<Engine::Data> {
protected:
    void RunTask() override {
        // The coroutine works on this task's members, and keep holds the task for as long as the
        // lambda lives.
        GameManager().TriggerRoutine([this, keep = shared_from_this()] { return Wait(); });
    }

private:
    Platform::Routine Wait() {
        constexpr float PAID_BY_THEN = 0.5f;  // seconds
        // Has to come first: a canvas that doesn't exist yet counts as over, and the task would
        // end before the celebration began. Without a new rank, this half second is the whole
        // wait.
        co_await Platform::Seconds(PAID_BY_THEN);
        const auto isOver = [this] { return !celebration.GetComponent() || !celebration.GetComponent()->Owner().Shown(); };
        co_await Platform::Until(isOver);
        NotifyResult();
    }
    ComponentGrabber<Platform::Canvas> celebration{"RankedUpCanvas", "RankedUpCanvas(Clone)"};
};

std::shared_ptr<TaskChain> WaitForFrame() {
    return std::make_shared<TaskChain>(nullptr, std::vector<Engine::TaskPointer>{std::make_shared<Engine::WaitTillEndOfFrameTask>()});
}

// The player can touch nothing but this button, which ends the phase after it has done what it does anyway.
PhaseConfig PressButton(int phase, const char* canvasName, const char* buttonName, std::shared_ptr<TaskChain> preActivationTasks,
                        bool waitForCamera = false) {
    auto config = std::make_shared<PhaseControllerArgs>();
    const auto steps = config->AddChildPhaseController<ParallelPhaseController>();
    // One grabber for focus, override and hand, so that all three mean the same button.
    const auto button = std::make_shared<ComponentGrabber<Platform::Button>>(canvasName, buttonName);
    // On the inner controller, so the block, the focus and the hand come up only after these
    // tasks.
    steps->PreActivationTasks = std::move(preActivationTasks);
    // Given no click handler, it swallows touches and does nothing with them.
    steps->AddChild<BlockCanvasController>();
    steps->AddChild<ComponentFocusController>(
        std::make_shared<FocusControllerArgs>(std::vector<FocusControllerArgs::Grabber>{button}, waitForCamera, CompletionOf(steps)));
    PhaseConfigExtensions::OverrideButton(steps, button);
    // The callback is empty because this phase is ended by the pressed button, not by one on the
    // hand's canvas.
    steps->AddChild<TutorialHandCanvasController>(
        std::make_shared<TutorialHandCanvasControllerArgs>(phase, HAND_TRIGGER, std::function<void()>(), button));
    return config;
}

// Something to read, with a button that goes on. `place`: of the city, to which a hand points.
PhaseConfig ShowHint(int phase, std::shared_ptr<TaskChain> preActivationTasks, const char* place = nullptr) {
    auto config = std::make_shared<PhaseControllerArgs>();
    const auto steps = config->AddChildPhaseController<ParallelPhaseController>();
    steps->PreActivationTasks = std::move(preActivationTasks);
    steps->AddChild<BlockCanvasController>();
    // Without a place there is no target, and the hand stays where its canvas has it.
    const auto target = place ? std::make_shared<ComponentGrabber<Platform::RectTransform>>("OlvaneHudCanvas", place) : nullptr;
    // Here the canvas's own continue button completes the phase, so no focus is needed.
    steps->AddChild<TutorialHandCanvasController>(
        std::make_shared<TutorialHandCanvasControllerArgs>(phase, HAND_TRIGGER, CompletionOf(steps), target));
    return config;
}

// --- The first level ---

struct Phase1ConfigFactory {
    static PhaseConfig Build(GameManager& gameManager) {
        auto config = std::make_shared<PhaseControllerArgs>();
        // Comes first because it may throw: a phase that is left out then has no listener behind
        // it.
        config->PreActivationTasks = GetPreActivationTasks(*gameManager.GameDefinitions);
        const auto steps = config->AddChildPhaseController<SequentialPhaseController>();
        PhaseConfigExtensions::ListenForControllerActivated<VUVObjectiveCanvasController>(*steps);
        Engine::GlobalEventSystem::Get().AddEventListener(OlvaneVuvBridge::VUV_CHAPTER_COMPLETE_EVENT,
                                                          Platform::Bind(&gameManager, CompletionOf(steps)));
        return config;
    }
    static Engine::TaskPointer GetPreActivationTasks(const GameDefinitions& definitions) {
        const auto* known = definitions.BPMs.Find(TutorialManager::FIRST_PLAY_MODULE_ID);
        // Caught while the phases are set up: the first slot stays empty, and a new player's count
        // goes from 0 to 1 at the start.
        if (!known) throw std::runtime_error(std::string("There is no story ") + TutorialManager::FIRST_PLAY_MODULE_ID);
        const VUVDefinition& story = **known;
        const VUVChapterDefinition& chapter = *story.OrderedChapter.at(TutorialManager::TUTORIAL_VUV_CHAPTER_INDEX);
        // Starts the chapter unless a PlayModuleState is already current; which story that one
        // plays isn't compared.
        return std::make_shared<VerifyGameStateTask<PlayModuleState>>(std::make_shared<PlayModuleStateArgs>(story, chapter));
    }
};

// --- To the first story ---

struct Phase2ConfigFactory {
    static PhaseConfig Build(GameManager&, std::function<void()> screenLoadedCallback) {
        auto config = std::make_shared<PhaseControllerArgs>();
        config->PreActivationTasks = GetPreActivationTasks(std::move(screenLoadedCallback));
        const auto steps = config->AddChildPhaseController<ParallelPhaseController>();
        const auto reported = std::make_shared<TaskChain>(nullptr);
        AnalyticEvent(*reported, RAZUZA_INTRO);
        // Set on the inner controller, so the event is reported after the wait for the city and
        // the celebration, when the speech is about to show.
        steps->PreActivationTasks = reported;
        steps->AddChild<DimmerCanvasController>();
        steps->AddChild<NpcInteractionScreenController>(BuildKeepPlayingAndRegisterArgs(CompletionOf(steps)));
        return config;
    }
    static std::shared_ptr<TaskChain> GetPreActivationTasks(std::function<void()> screenLoadedCallback) {
        auto before = std::make_shared<TaskChain>(nullptr);
        before->Add(std::make_shared<VerifyGameStateTask<OlvaneMapState>>());
        // The phase was announced while the city may still have been loading; its screens hear of
        // it here.
        before->AddFunctionCallTask(std::move(screenLoadedCallback));
        before->Add(std::make_shared<WaitForCelebrationTask>());  // who left after a story comes here with what it has earned
        return before;
    }
    static std::shared_ptr<NpcInteractionControllerArgs> BuildKeepPlayingAndRegisterArgs(std::function<void()> onOkPressed) {
        auto speech = std::make_shared<NpcInteractionControllerArgs>();
        // Translated when the phases are set up, so the text keeps the language of that moment.
        speech->DialogueText = Engine::Localisation::Get().GetTranslation("interface.TUTORIAL_03");
        speech->ExitClickedHandler = std::move(onOkPressed);
        return speech;
    }
};

struct Phase3ConfigFactory {
    static PhaseConfig Build(GameManager&) {
        AbstractVuvBridge::DestroyInstance();
        return PressButton(3, "OlvaneHudCanvas", "SpireButton", GetPreActivationTasks());
    }
    static std::shared_ptr<TaskChain> GetPreActivationTasks() {
        auto before = std::make_shared<TaskChain>(nullptr);
        before->Add(std::make_shared<VerifyGameStateTask<OlvaneMapState>>());
        AnalyticEvent(*before, ONBOARDING_VUV_MENU_SELECT);
        before->Add(std::make_shared<Engine::WaitTillEndOfFrameTask>());
        return before;
    }
};

struct Phase4ConfigFactory {
    // Another button of the same name, on another canvas. This is the only phase that has its
    // focus wait for the camera.
    static PhaseConfig Build(GameManager&) { return PressButton(4, "ContentNavigation", "SpireButton", GetPreActivationTasks(), true); }
    static std::shared_ptr<TaskChain> GetPreActivationTasks() {
        auto before = std::make_shared<TaskChain>(nullptr);
        before->Add(std::make_shared<VerifyGameStateTask<OlvaneMapState>>());
        before->Add(std::make_shared<Engine::WaitTillEndOfFrameTask>());
        AnalyticEvent(*before, ONBOARDING_VUV_SELECT);
        return before;
    }
};

struct Phase5ConfigFactory {
    static PhaseConfig Build(GameManager&) { return PressButton(5, "VUVSelectorCanvas", FIRST_STORY, GetPreActivationTasks()); }
    static std::shared_ptr<TaskChain> GetPreActivationTasks() {
        auto before = std::make_shared<TaskChain>(nullptr);
        // If a press has already begun the switch, this waits for the loading and finds the state
        // there; otherwise it switches itself.
        before->Add(std::make_shared<VerifyGameStateTask<DavidUdezuState>>());
        before->Add(std::make_shared<Engine::WaitTillEndOfFrameTask>());
        AnalyticEvent(*before, ONBOARDING_VUV_CHAPTER_SELECT);
        return before;
    }
};

struct Phase6ConfigFactory {
    static PhaseConfig Build(GameManager&) { return PressButton(6, "VuvSelectorModuleCanvas", FIRST_CHAPTER, GetPreActivationTasks()); }
    static std::shared_ptr<TaskChain> GetPreActivationTasks() {
        // No state is checked: the canvas has to come from the story pressed in the phase before.
        auto before = WaitForFrame();
        AnalyticEvent(*before, ONBOARDING_VUV_CHAPTER_SELECT);
        return before;
    }
};

// --- Back in the city ---

struct Phase7ConfigFactory {
    static PhaseConfig Build(GameManager&, std::function<void()> screenLoadedCallback) {
        return ShowHint(7, GetPreActivationTasks(std::move(screenLoadedCallback)), "Dezod");
    }
    static std::shared_ptr<TaskChain> GetPreActivationTasks(std::function<void()> screenLoadedCallback) {
        auto before = std::make_shared<TaskChain>(nullptr);
        // Only waits and never switches: after the sixth phase the player is in the chapter, and a
        // switch would tear them out of it. On resuming, the manager does the switch itself.
        before->Add(std::make_shared<Engine::WaitForActiveGameStateTask<OlvaneMapState>>());
        AnalyticEvent(*before, ONBOARDING_VUV_CHAPTER_SELECT);
        before->AddFunctionCallTask(std::move(screenLoadedCallback));
        before->Add(std::make_shared<WaitForCelebrationTask>());
        return before;
    }
};

struct Phase8ConfigFactory {
    // Follows the hint before it in the same city, so it waits for no state.
    static PhaseConfig Build(GameManager&) { return ShowHint(8, GetPreActivationTasks(), "Profile"); }
    static std::shared_ptr<TaskChain> GetPreActivationTasks() {
        auto before = std::make_shared<TaskChain>(nullptr);
        AnalyticEvent(*before, ONBOARDING_VUV_CHAPTER_SELECT);
        return before;
    }
};

struct Phase9ConfigFactory {
    static PhaseConfig Build(GameManager&) { return ShowHint(9, WaitForFrame()); }
};

struct Phase10ConfigFactory {
    static PhaseConfig Build(GameManager&) { return ShowHint(10, WaitForFrame()); }
};

}  // namespace

bool HasWonTheFirstChapter(const VUVData& stories) {
    const VUVState* story = stories.Get(FIRST_STORY);
    // A story or chapter that the profile knows nothing of counts as not won.
    const VUVChapterState* chapter = story ? story->GetChapter(FIRST_CHAPTER) : nullptr;
    return chapter && chapter->PlaythroughState->MissionComplete;
}

// The position in this list is the count of finished phases that the profile stores. Whoever
// inserts or moves a phase also has to adjust PHASES_TO_THE_FIRST_STORY, the threshold for
// ShowSpireAnimaion and the phase numbers given to the hand.
std::vector<TutorialManager::PhaseFactory> AllTutorialPhases() {
    const auto with = [](PhaseConfig (*build)(GameManager&)) {
        return [build](TutorialManager& tutorial) { return build(*tutorial.Owner().Get<GameManager>()); };
    };
    const auto inTheCity = [](PhaseConfig (*build)(GameManager&, std::function<void()>)) {
        return [build](TutorialManager& tutorial) {
            // Called when the phase's turn comes, long after setup, so the tutorial manager has to
            // outlive its phases.
            return build(*tutorial.Owner().Get<GameManager>(), [&tutorial] { tutorial.HideUICallback(); });
        };
    };
    return {with(Phase1ConfigFactory::Build),      inTheCity(Phase2ConfigFactory::Build), with(Phase3ConfigFactory::Build),
            with(Phase4ConfigFactory::Build),      with(Phase5ConfigFactory::Build),      with(Phase6ConfigFactory::Build),
            inTheCity(Phase7ConfigFactory::Build), with(Phase8ConfigFactory::Build),      with(Phase9ConfigFactory::Build),
            with(Phase10ConfigFactory::Build)};
}

}  // namespace Game
