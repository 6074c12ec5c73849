#include "game/hall/narration/StoryAudioPlayer.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "game/hall/HallOfMemoryBridge.h"
#include "game/hall/narration/TimelineAudioButton.h"
#include "game/hall/scroll/BibleStoryScroll.h"
#include "game/hall/scroll/StoryDataDisplay.h"
#include "game/hall/scroll/StoryDisplayScroll.h"
#include "platform/scene/Object.h"
#include "platform/sound/Sound.h"

using Platform::Bind;

namespace Game {

using ButtonImage = TimelineAudioButton::AudioButtonStates;
static constexpr auto READINGS = Engine::AudioChannelType::BibleReadings;

void StoryAudioPlayer::Initialise(HallOfMemoryBridge& bridge) {
    hallbridge = &bridge;
    storyDataDisplay = bridge.displayScroll->storyDataDisplay;
    bridge.timeLineAudioBtnOverlay->SetActive(false);
    bridge.timeLineAudioButton->AddClickListener(Bind<&StoryAudioPlayer::HandleButtonClicked>(this));
    storyDataDisplay->PageScroller().OnPageScrollStart += Bind<&StoryAudioPlayer::Interupt>(this);
    storyDataDisplay->PageScroller().OnPageScrollComplete += Bind<&StoryAudioPlayer::HandlePageScrollComplete>(this);
    Disable();
}

float StoryAudioPlayer::CurrentTime() const {
    return gameManager.AudioManager->GetPlaybackTime(READINGS, AUDIO_ID);
}

// --- The recording ---

void StoryAudioPlayer::SetCurrentStory(std::shared_ptr<const TimelineEvent> evt) {
    currentTimeLineEvent = std::move(evt);
    isInterupted = !storyDataDisplay->IsActive();  // by a question that was opened while the scroll was on its way
    hallbridge->timeLineAudioBtnOverlay->SetActive(false);
    gameManager.AudioManager->DestroyAudioWithId(READINGS, AUDIO_ID);
    BufferAudio();
}

void StoryAudioPlayer::BufferAudio() {
    SetState(StoryPlayerState::Loading);
    playWhenReady = false;
    audioClip = nullptr;
    const int mine = ++stream;
    if (!currentTimeLineEvent->HasAudio() || storyDataDisplay->TotalPages() == 0) return HandleNoAudio();
    const auto ready = [this, mine](const Engine::AudioManager::Clip& clip, const auto&) {
        if (mine == stream) HandleStreamReady(clip);
    };
    const auto failed = [this, mine] {
        if (mine == stream) HandleNoAudio();
    };
    gameManager.AudioManager->StreamAudio(READINGS, currentTimeLineEvent->AudioFilename(), false, Bind(this, ready), Bind(this, failed));
}

void StoryAudioPlayer::HandleStreamReady(const Engine::AudioManager::Clip& clip) {
    audioClip = clip;
    const bool questionShown = !storyDataDisplay->IsActive();
    SetState(playWhenReady && !questionShown ? StoryPlayerState::Playing : StoryPlayerState::Idle);
}

void StoryAudioPlayer::HandleNoAudio() {
    Disable();
    hallbridge->timeLineAudioButton->SetButtonImage(ButtonImage::NoAudio);
    hallbridge->timeLineAudioBtnOverlay->SetActive(true);
}

// --- The button ---

void StoryAudioPlayer::HandleButtonClicked() {
    if (storyPlayerState == StoryPlayerState::Disabled) return;
    SetState(storyPlayerState == StoryPlayerState::Playing ? StoryPlayerState::Paused : StoryPlayerState::Playing);
}

void StoryAudioPlayer::SetState(StoryPlayerState newState) {
    TimelineAudioButton* button = hallbridge ? hallbridge->timeLineAudioButton.Get() : nullptr;
    if (!button) return;
    if (!isInterupted) button->SetInteractable(true);
    switch (newState) {
        case StoryPlayerState::Idle: button->SetButtonImage(ButtonImage::Play); break;
        case StoryPlayerState::Loading: button->SetButtonImage(ButtonImage::Loading); break;
        case StoryPlayerState::Playing:
            if (storyPlayerState == StoryPlayerState::Paused) {
                ResumeAudio();
            } else {
                if (!PlayAudio()) return;
                TimelineEventSelectedMetrics();
            }
            button->SetButtonImage(ButtonImage::Pause);
            break;
        case StoryPlayerState::Paused:
            PauseAudio();
            button->SetButtonImage(ButtonImage::Play);
            break;
        case StoryPlayerState::Disabled:
            button->SetButtonImage(ButtonImage::Disabled);
            button->SetInteractable(false);
            break;
    }
    storyPlayerState = newState;
}

void StoryAudioPlayer::Disable() {
    SetState(StoryPlayerState::Disabled);
}

void StoryAudioPlayer::TimelineEventSelectedMetrics() const {
    using namespace Engine::AnalyticEvents;
    const std::string& story = currentTimeLineEvent->ContentID;
    Engine::AnalyticsClient::Instance().LogEvent(TIMELINE_SCREEN, TIMELINE_STORY_PLAYED, story);
    Engine::AnalyticsHelper::AnalyticEvent(TIMELINE_STORY_AUDIO_STARTED, {{STORY_ID, story}});
    Engine::AnalyticsHelper::IndentifyAnalytics(UPDATE_OPERATION_ADD, {{Engine::AnalyticPeopleProperties::STORIES_LISTENED_TO, "1"}});
    gameManager.RezodAvorivo.TrackEvent(Engine::FaithMetricDefines::TIMELINE_AUDIO_SELECTED, story);
}

// --- Playing a page ---

void StoryAudioPlayer::Update() {
    const double now = Platform::Sound::Get().Clock();
    timers.Update(static_cast<float>(now - std::exchange(heardUntil, now)));
}

bool StoryAudioPlayer::PlayAudio(float overrideStartTime) {
    playWhenReady = !audioClip;
    if (!audioClip) return false;
    audioStartTime = overrideStartTime != 0 ? overrideStartTime : storyDataDisplay->PageAudioStartTime();
    audioEndTime = PageEnd();
    PlaySection();
    OnPlaybackStartedCallback.Raise();
    return true;
}

float StoryAudioPlayer::PageEnd() const {
    const float end = storyDataDisplay->PageAudioEndTime();
    return end == 0 ? AudioClipLength() : end;
}

void StoryAudioPlayer::PlaySection() {
    gameManager.AudioManager->PlaySection(READINGS, audioClip, audioStartTime, audioEndTime, 1, AUDIO_ID, true);
    CancelTimer();
    const auto readOut = [this] {
        CancelTimer();
        storyDataDisplay->NextPage();
        if (!isInterupted) OnPlaybackStoppedCallback.Raise();  // that was the last one
    };
    heardUntil = Platform::Sound::Get().Clock();
    audioStreamingTimer = timers.RequestTimer(audioEndTime - audioStartTime, Bind(this, readOut));
    audioStreamingTimer->Start();
}

void StoryAudioPlayer::CancelTimer() {
    if (audioStreamingTimer) timers.CancelTimer(audioStreamingTimer);
    audioStreamingTimer = nullptr;
}

void StoryAudioPlayer::PauseAudio() {
    if (audioStreamingTimer) audioStreamingTimer->Pause();
    gameManager.AudioManager->PauseStreamingAudio(READINGS, AUDIO_ID);
    if (!isInterupted) OnPlaybackStoppedCallback.Raise();
}

// A page that has been read out begins again, unless only a question was in between.
void StoryAudioPlayer::ResumeAudio() {
    if (!audioStreamingTimer) {
        if (!isInterupted) PlayAudio();
        return;
    }
    audioStartTime += audioStreamingTimer->Elapsed;
    PlaySection();
    if (!isInterupted) OnPlaybackStartedCallback.Raise();
}

void StoryAudioPlayer::StopAudio() {
    gameManager.AudioManager->StopAudio(READINGS, AUDIO_ID);
    if (!isInterupted) OnPlaybackStoppedCallback.Raise();
}

void StoryAudioPlayer::StopAndCancelAudioStream() {
    ++stream;
    CancelTimer();
    playWhenReady = false;
    isInterupted = false;  // the music comes back, whoever had interrupted the reader
    StopAudio();
    gameManager.AudioManager->CancelAudioStreamTask();
}

// --- Interruptions ---

void StoryAudioPlayer::Interupt() {
    isInterupted = true;
    if (storyPlayerState == StoryPlayerState::Playing) PauseAudio();
    hallbridge->timeLineAudioButton->SetInteractable(false);
}

void StoryAudioPlayer::HandlePageScrollComplete() {
    const bool reads = storyPlayerState == StoryPlayerState::Playing;
    if (!reads && audioClip && storyPlayerState != StoryPlayerState::Disabled) SetState(StoryPlayerState::Idle);
    if (!storyDataDisplay->IsActive()) return;  // a question has come in between, and goes on
    if (reads) {
        StopAudio();
        PlayAudio();
    }
    isInterupted = false;
    hallbridge->timeLineAudioButton->SetInteractable(storyPlayerState != StoryPlayerState::Disabled);
}

void StoryAudioPlayer::Uninterupt() {
    if (storyPlayerState == StoryPlayerState::Playing) {
        if (PageEnd() == audioEndTime)
            ResumeAudio();
        else  // the page was turned meanwhile
            PlayAudio();
    }
    isInterupted = false;
    hallbridge->timeLineAudioButton->SetInteractable(storyPlayerState != StoryPlayerState::Disabled);
    if (playWhenReady && audioClip) SetState(StoryPlayerState::Playing);  // it came behind the question
}

}  // namespace Game
