#include "game/hall/TimelineCanvasController.h"

#include <algorithm>

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/audio/AudioDefines.h"
#include "engine/services/audio/AudioPlayerBehaviour.h"
#include "engine/services/commerce/Inventory.h"
#include "engine/ui/pages/TutorialCanvasController.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/hall/HallOfMemoryBridge.h"
#include "game/hall/TimelineEventDetailsController.h"
#include "game/hall/prompts/PromptCanvasController.h"
#include "game/hall/prompts/PromptScreenPositionController.h"
#include "game/hall/ring/CarouselController.h"
#include "game/hall/scroll/StoryDataDisplay.h"
#include "game/hall/scroll/StoryDisplayScroll.h"
#include "game/manager/GameManager.h"
#include "platform/core/Numbers.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Pointer.h"

namespace Game::UICanvasNames {
const Engine::AssetID TimelineCanvas = "Prefabs/UI/Canvas/TimelineCanvas";
const Engine::AssetID TimelineTutorialCanvas = "Prefabs/UI/Canvas/TimelineTutorialCanvas";
const Engine::AssetID TimelinePromptTutorialCanvas = "Prefabs/UI/Canvas/TimelinePromptTutorialCanvas";
}  // namespace Game::UICanvasNames

using Platform::Bind;

namespace Game {

namespace Of = Engine::AnalyticPeopleProperties;
using namespace Engine::AnalyticEvents;
using Engine::AudioDefines::Music::OlvaneTheme;
using ScreenState = PromptScreenPositionController::ScreenState;

REGISTER_COMPONENT(TimelineCanvasElements)

TimelineCanvasController::TimelineCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::TimelineCanvas, {OlvaneTheme}) {}

std::shared_ptr<Engine::TaskChain> TimelineCanvasController::GetInitialisationTasks(Engine::Data initData) {
    carouselController = initData.TryAs<CarouselController>();
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { gameManager.AudioManager->StopAllAudio(); });
    chain->AddTaskDelegate([this] {
        detailsController = &CreateController<TimelineEventDetailsController>();
        return detailsController->GetInitialisationTasks(elements.Get());
    });
    chain->AddFunctionCallTask([this] { LogScreenLoaded(); });
    TutorialData& shown = AsGameManager(gameManager).Profile().TutorialData;
    if (!shown.TimelineTutorialComplete) {
        timelineTutorialCanvasController = &CreateTutorial(shown.TimelineTutorialComplete);
        chain->Add(timelineTutorialCanvasController->GetInitialisationTasks(UICanvasNames::TimelineTutorialCanvas));
    }
    if (!carouselController) return chain;
    chain->AddTaskDelegate([this] {
        hallBridge = &HallOfMemoryBridge::OfScene();
        hallBridge->timingRecorderControls->SetActive(false);
        stateIntroTransitionController = &CreateController<StateIntroTransitionController>();
        return stateIntroTransitionController->GetInitialisationTasks(hallBridge.Get());
    });
    return chain;
}

void TimelineCanvasController::SetupUI() {
    OnCarouselItemClose += Bind<&CarouselController::CarouselItemClose>(carouselController.Get());
}

std::shared_ptr<Engine::TaskChain> TimelineCanvasController::GetActivationTasks(Engine::Data activationData) {
    if (activationData) activationData.As<TimelineStateArgs>();  // anything else is a fault of the caller
    hasArgs = static_cast<bool>(activationData);
    Engine::AnalyticsHelper::AnalyticEvent(TIMELINE_OPENED);
    auto chain = Screen::GetActivationTasks();
    if (!carouselController) return chain;
    chain->AddTaskDelegate([this] {
        promptController = &CreateController<PromptCanvasController>();
        return promptController->GetInitialisationTasks(hallBridge->promptContainer.Get());
    });
    chain->AddFunctionCallTask([this] { ConnectPromptCard(); });
    chain->AddTaskDelegate([this] { return detailsController->GetActivationTasks(hallBridge.Get()); });
    chain->AddFunctionCallTask([this] { ConstructTimelineUI(); });
    chain->AddTaskDelegate([this] {
        stateIntroTransitionController->OnTransitionCompleted += Bind<&TimelineCanvasController::EnableInterface>(this);
        return stateIntroTransitionController->GetActivationTasks();
    });
    chain->AddFunctionCallTask([this] { StartMusic(); });
    return chain;
}

void TimelineCanvasController::ActivateUI() {
    DisplayRootMenu();
    AddButtonListener(elements->backButton, [this] { HandleBackButtonClicked(); });
    if (carouselController) {
        carouselController->OnAllToScrollAnimsComplete += Bind<&TimelineEventDetailsController::LoadAudioFile>(detailsController.Get());
        carouselController->OnAllToScrollAnimsComplete += Bind<&TimelineCanvasController::OpenPromptTutorial>(this);
    }
    gameManager.Analytics().BeginTimer(Of::TIMELINE_OPENED_TIME, [](double seconds) {
        Engine::AnalyticsHelper::IndentifyAnalytics(UPDATE_OPERATION_ADD,
                                                    {{Of::TIME_SPENT_IN_TIMELINE, Platform::NumberText(seconds / 60)}});
    });
}

void TimelineCanvasController::ConnectPromptCard() {
    promptController->OnCloseRequested += Bind<&TimelineCanvasController::ClosePrompt>(this);
    promptController->OnPromptClosed += Bind<&TimelineEventDetailsController::HandlePromptClosed>(detailsController.Get());
    AddEventListener(TimelineEventDetailsController::PROMPT_CLICKED_EVENT, Bind<&TimelineCanvasController::OpenPrompt>(this));
    AddEventListener(TimelineEventDetailsController::PROMPTS_RESET, Bind<&PromptCanvasController::ResetPromptId>(promptController.Get()));
}

void TimelineCanvasController::StartMusic() {
    hallBridge->audioPlayer->SetChannelVolume(Engine::AudioChannelType::SFX, SFX_VOLUME);
    gameManager.AudioManager->PlayLoopingAudio(Engine::AudioChannelType::Music, GetLoadedObject<Platform::SoundClip>(OlvaneTheme),
                                               OlvaneTheme.ToString(), MUSIC_INTRO_FADE_DURATION, MUSIC_VOLUME);
}

// The next state may have no scene of its own, and leave the hall's behind it.
void TimelineCanvasController::Destroy() {
    if (hallBridge && hallBridge->controls) hallBridge->controls->SetActive(false);
    gameManager.AudioManager->Channel(Engine::AudioChannelType::SFX).Volume = 1;
    Screen::Destroy();
}

// --- The stories ---

void TimelineCanvasController::ConstructTimelineUI() {
    GameManager& game = AsGameManager(gameManager);
    std::vector<Story> stories;
    for (const TimelineYear& year : game.GameDefinitions->Timeline)
        for (const TimelineEvent& event : year.Events) stories.push_back(std::make_shared<const TimelineEvent>(event));
    std::stable_sort(stories.begin(), stories.end(), [](const Story& a, const Story& b) { return a->Chronology > b->Chronology; });
    for (const Story& story : stories) {
        game.Profile().NotificationData.AcknowledgeNotification(NotificationType::BibleStory, story->ContentID);
        carouselController->Add(story, game.User->Inventory.GetItemByID(story->ContentID));
    }
    carouselController->CreateCarousel(Bind<&TimelineCanvasController::HandleEventIconClicked>(this));
}

void TimelineCanvasController::HandleEventIconClicked(const Story& story) {
    gameManager.RezodAvorivo.TrackEvent(Engine::FaithMetricDefines::TIMELINE_PASSAGE_SELECTED, story->ContentID);
    Engine::AnalyticsHelper::AnalyticEvent(TIMELINE_STORY_CLICKED, {{STORY_ID, story->ContentID}});
    Engine::AnalyticsHelper::IndentifyAnalytics(UPDATE_OPERATION_ADD, {{Of::STORIES_VIEWED, "1"}});
    shouldExitToOlvaine = false;
    if (story == detailsController->CurrentTimelineEvent) return;
    DeactiveCurrentEvent();
    detailsController->ChangeTimelineEvent(story);
}

void TimelineCanvasController::DisplayRootMenu() {
    if (detailsController->IsActive) DeactiveCurrentEvent();
    shouldExitToOlvaine = true;
    elements->titleText->SetLocalisedTextID("Root");
}

void TimelineCanvasController::DeactiveCurrentEvent() {
    if (!detailsController->CurrentTimelineEvent) return;
    const auto& display = hallBridge->displayScroll->storyDataDisplay;
    detailsController->ClearCurrentEvent(display ? display->PercentViewed() : -1);
}

void TimelineCanvasController::HandleBackButtonClicked() {
    if (shouldExitToOlvaine) {
        gameManager.Analytics().EndTimer(Of::TIMELINE_OPENED_TIME);
        return BubbleEventUp(CLOSE_STATE);
    }
    Platform::Pointer::Get().HasNewMeaning();
    promptThatIsToBeShown.clear();
    DisplayRootMenu();
    OnCarouselItemClose.Raise();
    promptController->ClosePrompt();
}

// --- The questions ---

void TimelineCanvasController::MovePromptCard(bool raise, Callback callback) {
    hallBridge->audioPlayer->PlayLoopedSound(PROMPT_MOTOR_SOUND, 0);
    const auto arrived = [this, callback] {
        hallBridge->audioPlayer->StopLoopedSound(PROMPT_MOTOR_SOUND, 0);
        callback();
    };
    hallBridge->selectedPromptPositionController->SetScreenState(raise ? ScreenState::Raise : ScreenState::Lower, Bind(this, arrived));
}

void TimelineCanvasController::OpenPrompt(const std::string& promptId) {
    if (hallBridge->selectedPromptPositionController->IsAnimating() || promptController->CurrentPromptID() == promptId) return;
    promptThatIsToBeShown = promptId;
    MovePromptCard(false, Bind(this, [this] { ShowPrompt(std::exchange(promptThatIsToBeShown, {})); }));
}

// None when the story was closed meanwhile.
void TimelineCanvasController::ShowPrompt(const std::string& promptId) {
    if (promptController->IsActive) promptController->Deactivate();
    if (promptId.empty()) return;
    gameManager.RezodAvorivo.TrackEvent(Engine::FaithMetricDefines::TIMELINE_PROMPT_SELECTED, promptId);
    Engine::AnalyticsHelper::AnalyticEvent(TIMELINE_PROMPT_OPENED, {{PROMPT_ID, promptId}});
    const auto* prompt = AsGameManager(gameManager).GameDefinitions->Prompts.Find(promptId);
    if (!prompt) return;
    promptController->Activate({}, std::make_shared<PromptCanvasControllerArgs>(*prompt, hasArgs));
    MovePromptCard(true, {});
}

void TimelineCanvasController::ClosePrompt(const Callback& continuation) {
    MovePromptCard(false, continuation);
}

// --- For those who are here for the first time ---

Engine::TutorialCanvasController& TimelineCanvasController::CreateTutorial(bool& shown) {
    auto& tutorial = CreateController<Engine::TutorialCanvasController>();
    tutorial.OnComplete += [&shown] { shown = true; };
    return tutorial;
}

void TimelineCanvasController::EnableInterface() {
    if (!timelineTutorialCanvasController) return carouselController->EnableCarousel();
    timelineTutorialCanvasController->OnComplete += Bind<&CarouselController::EnableCarousel>(carouselController.Get());
    timelineTutorialCanvasController->Activate();
}

void TimelineCanvasController::OpenPromptTutorial() {
    bool& shown = AsGameManager(gameManager).Profile().TutorialData.TimelinePromptTutorialComplete;
    if (shown) return;
    auto& tutorial = CreateTutorial(shown);
    tutorial.GetInitialiseAndActivateTasks(UICanvasNames::TimelinePromptTutorialCanvas)->Execute();
}

}  // namespace Game
