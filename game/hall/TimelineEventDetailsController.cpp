/*
 * Shows one story at a time, with its title, a row of question buttons and the narration.
 * Initialisation brings the screen's controls and the button prefab, activation brings the bridge
 * to the scene, and both have to run before a story is opened. ChangeTimelineEvent then fills the
 * panel, LoadAudioFile gives the same story to the audio player, and ClearCurrentEvent reports
 * what was heard and lets go of it. Rows of buttons are built on a story's first visit and kept
 * for later ones. Questions are opened and closed through bubbled events, with the page hidden and
 * the narration interrupted in between.
 */
#include "game/hall/TimelineEventDetailsController.h"

#include <cmath>

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/audio/AudioManager.h"
#include "engine/services/commerce/Inventory.h"
#include "game/data/profile/VornProfile.h"
#include "game/hall/HallOfMemoryBridge.h"
#include "game/hall/TimelineCanvasElements.h"
#include "game/hall/authoring/AudioTimingRecorderController.h"
#include "game/hall/authoring/TimelineAudioTimesRecorder.h"
#include "game/hall/narration/StoryAudioPlayer.h"
#include "game/hall/prompts/PromptScreenPositionController.h"
#include "game/hall/prompts/PromptsScrollButtonsController.h"
#include "game/hall/scroll/StoryDataDisplay.h"
#include "game/hall/scroll/StoryDisplayScroll.h"
#include "game/manager/GameManager.h"
#include "platform/core/Numbers.h"
#include "platform/scene/RegisterComponent.h"

using Platform::Bind;

namespace Game {

REGISTER_COMPONENT(TimelinePromptElements)

static const Engine::AssetID PROMPT_ASSET_ID = "Prefabs/UI/Timeline/TimelinePrompt";
static constexpr auto MUSIC = Engine::AudioChannelType::Music;

// The player exists from here on, so callbacks can be attached during initialisation, but it gets
// the bridge in the activation tasks.
TimelineEventDetailsController::TimelineEventDetailsController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : AbstractCanvasController(gameManager, parent), audioPlayer(std::make_unique<Game::StoryAudioPlayer>(gameManager)) {}
TimelineEventDetailsController::~TimelineEventDetailsController() = default;

std::shared_ptr<Engine::TaskChain> TimelineEventDetailsController::GetInitialisationTasks(Engine::Data initData) {
    // Read before initData is moved into the base call on the next line.
    elements = initData.TryAs<TimelineCanvasElements>();
    auto chain = AbstractCanvasController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { LinkNarrationToMusic(); });
    chain->Add(CreateLoadAssetsTask({PROMPT_ASSET_ID}));
    return chain;
}

std::shared_ptr<Engine::TaskChain> TimelineEventDetailsController::GetActivationTasks(Engine::Data activationData) {
    // Taken before the data is moved away. The tasks below and the methods for the questions
    // dereference it.
    hallBridge = &activationData.As<HallOfMemoryBridge>();
    auto chain = AbstractCanvasController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { audioPlayer->Initialise(*hallBridge); });
    // Comes after the player's initialisation in the chain, because this child controller attaches
    // itself to the player when it is activated.
    if (GameManager::ForDevelopers)
        chain->Add(CreateController<AudioTimingRecorderController>().GetInitialiseAndActivateTasks(hallBridge.Get()));
    return chain;
}

// The music is silent while somebody reads.
void TimelineEventDetailsController::LinkNarrationToMusic() {
    // The handlers hold their own copy of this reference, so they need nothing from the controller
    // when they run.
    const Platform::Ref<Engine::AudioManager> sound = gameManager.AudioManager;
    audioPlayer->OnPlaybackStartedCallback += Bind(this, [sound] { sound->PauseLoopingAudioInChannel(MUSIC, MUSIC_FADE_TIME); });
    audioPlayer->OnPlaybackStoppedCallback += Bind(this, [sound] { sound->UnPauseLoopingAudioInChannel(MUSIC, MUSIC_FADE_TIME); });
}

// --- A story ---

void TimelineEventDetailsController::ChangeTimelineEvent(std::shared_ptr<const TimelineEvent> evt, const std::string& promptIdToOpen) {
    // Has to come before ShowPrompts, which may send PROMPT_CLICKED_EVENT at once for
    // promptIdToOpen; a reset sent after that would follow the opening.
    BubbleEventUp(PROMPTS_RESET);
    CurrentTimelineEvent = std::move(evt);
    audioPlayer->StopAndCancelAudioStream();
    elements->titleBar->SetAsLastSibling();
    elements->titleText->text = CurrentTimelineEvent->Title();
    // The former row is hidden, not destroyed, since promptsDictionary still holds it. For a story
    // without questions shownPrompts then stays null.
    if (shownPrompts) shownPrompts->SetActive(false);
    shownPrompts = nullptr;
    if (!CurrentTimelineEvent->Definition->PromptContentList.empty()) ShowPrompts(promptIdToOpen);
}

void TimelineEventDetailsController::LoadAudioFile() {
    if (CurrentTimelineEvent) audioPlayer->SetCurrentStory(CurrentTimelineEvent);
}

void TimelineEventDetailsController::ClearCurrentEvent(float percentRead) {
    using namespace Engine::AnalyticEvents;
    // Has to precede the stop, because it reads the position and the length from the player.
    ReportAudioStopped();
    audioPlayer->StopAndCancelAudioStream();
    audioPlayer->Disable();
    // Exactly -1 means unknown and sends no event; 0 is a real value and is reported.
    if (percentRead != -1)
        Engine::AnalyticsHelper::AnalyticEvent(TIMELINE_STORY_CLOSED, {{TIMELINE_STORY_READ, Platform::NumberText(percentRead)}});
    CurrentTimelineEvent = nullptr;
}

void TimelineEventDetailsController::ReportAudioStopped() const {
    using namespace Engine::AnalyticEvents;
    const float length = audioPlayer->AudioClipLength();
    // The share that was heard, to a thousandth: 10 of 30 seconds give 0.333. A position beyond
    // the end is clamped to 1. Without a clip the length is 0, so nothing is divided and -1 is
    // reported.
    const float played = length > 0 ? std::clamp(std::nearbyint(audioPlayer->CurrentTime() / length * 1000) / 1000, 0.0f, 1.0f) : -1;
    Engine::AnalyticsHelper::AnalyticEvent(TIMELINE_STORY_AUDIO_STOPPED,
                                           {{TIMELINE_STORY_AUDIO_PLAYBACK_TIME, Platform::NumberText(played)}});
}

void TimelineEventDetailsController::RecordPagingAudioTime(float playbackTime) {
    StoryDataDisplay& display = *hallBridge->displayScroll->storyDataDisplay;
    display.UpdateTimings(playbackTime);
    // Pages are numbered from 1 on the display and from 0 in the recorder, so page 3 is recorded
    // as 2.
    TimelineAudioTimesRecorder::Record(display.CurrentPageNum() - 1, playbackTime, display.StoryID());
}

void TimelineEventDetailsController::GameUpdate(float dt) {
    AbstractCanvasController::GameUpdate(dt);
    audioPlayer->Update();
}

void TimelineEventDetailsController::Deactivate() {
    // A panel that is not active has no story to report. If the bridge, the scroll or its display
    // is not there, -1 goes on to ClearCurrentEvent, which then leaves out the closing event but
    // still reports the audio.
    if (IsActive) {
        const StoryDisplayScroll* scroll = hallBridge ? hallBridge->displayScroll.Get() : nullptr;
        ClearCurrentEvent(scroll && scroll->storyDataDisplay ? scroll->storyDataDisplay->PercentViewed() : -1);
    }
    AbstractCanvasController::Deactivate();
}

void TimelineEventDetailsController::Destroy() {
    if (IsGone()) return;
    AbstractCanvasController::Destroy();
    // Cleared before the stop below, so stopping can no longer reach the music handlers or those
    // of the recorder for authors.
    audioPlayer->OnPlaybackStartedCallback.Clear();
    audioPlayer->OnPlaybackStoppedCallback.Clear();
    audioPlayer->StopAndCancelAudioStream();
}

// --- Its questions ---

void TimelineEventDetailsController::ShowPrompts(const std::string& promptIdToOpen) {
    // A story seen for the first time gets an empty entry here. As this is a reference into the
    // map, the assignment below stores the new row there.
    Platform::Ref<Platform::Object>& group = promptsDictionary[CurrentTimelineEvent->ContentID];
    if (!group) group = &CreatePrompts(promptIdToOpen);
    shownPrompts = group;
    group->SetActive(true);
    // The rows share these scroll buttons, so they are fitted to the row at each change of story,
    // also when the row is an old one.
    if (const auto& row = hallBridge->promptScreenPositionController->promptsScrollButtonsController) row->FitRow(*group);
}

Platform::Object& TimelineEventDetailsController::CreatePrompts(const std::string& promptIdToOpen) {
    Platform::Object& group = InstantiateObject(*hallBridge->promptsContainerTemplate, hallBridge->promptsMenuContainer.Get());
    group.Name = CurrentTimelineEvent->ContentID;
    int number = 0;
    for (const std::string& prompt : CurrentTimelineEvent->Definition->PromptContentList) {
        // With 15 questions in the definition, the first 12 get a button and the rest are left
        // out.
        if (number == MAX_PROMPT_AMOUNT) break;
        CreatePrompt(prompt, group, ++number);
        // Relies on CreatePrompt having added its button as the last child of the group.
        if (prompt == promptIdToOpen) PromptClicked(prompt, group.Children().back()->Get<TimelinePromptElements>());
    }
    return group;
}

void TimelineEventDetailsController::CreatePrompt(const std::string& promptId, Platform::Object& group, int number) {
    const Platform::Ref<TimelinePromptElements> prompt = InstantiateObject(PROMPT_ASSET_ID, &group).Get<TimelinePromptElements>();
    // A question is unlocked when the inventory has an item with its ID. A locked one shows the
    // question mark, gets no listener and cannot be pressed. It still uses up its number: if the
    // second of three is locked, the others read 1 and 3.
    const bool unlocked = gameManager.User->Inventory.GetItemByID(promptId);
    const auto notification = AsGameManager(gameManager).Profile().NotificationData.Get(NotificationType::Prompt, promptId);
    prompt->PaperImage->Owner().SetActive(unlocked);
    prompt->QuestionMark->Owner().SetActive(!unlocked);
    prompt->NotificationIcon->Owner().SetActive(unlocked && notification);
    prompt->Index->text = unlocked ? std::to_string(number) : "";
    prompt->Button->interactable = unlocked;
    if (unlocked)
        AddButtonListener(prompt->Button.Get(), Bind(this, [this, promptId, prompt] { PromptClicked(promptId, prompt); }));
    else
        prompt->BackgroundImage->material = Platform::Graphic::DefaultMaterial();
}

// Also called without a click, when a story is opened together with one of its questions. What is
// hidden and interrupted here stays so until HandlePromptClosed.
void TimelineEventDetailsController::PromptClicked(const std::string& promptId, const Platform::Ref<TimelinePromptElements>& prompt) {
    AsGameManager(gameManager).Profile().NotificationData.RemoveNotification(NotificationType::Prompt, promptId);
    prompt->NotificationIcon->Owner().SetActive(false);
    BubbleEventUp(PROMPT_CLICKED_EVENT, promptId);
    hallBridge->displayScroll->storyDataDisplay->SetActive(false);
    audioPlayer->Interupt();
}

// Undoes PromptClicked: the page comes back and the interruption of the narration is lifted.
void TimelineEventDetailsController::HandlePromptClosed() {
    BubbleEventUp(PROMPTS_RESET);
    hallBridge->displayScroll->storyDataDisplay->SetActive(true);
    audioPlayer->Uninterupt();
}

}  // namespace Game
