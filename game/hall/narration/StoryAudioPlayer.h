#pragma once

#include <memory>
#include <string>

#include "engine/framework/utils/TimerManager.h"
#include "engine/services/audio/AudioManager.h"
#include "game/data/definitions/Timeline.h"
#include "platform/core/Event.h"

namespace Engine {
class AbstractGameManager;
}

namespace Game {

class HallOfMemoryBridge;
class StoryDataDisplay;

// Reads the open story to the child, in step with its pages: it plays the present page's part of the recording, and turns the page at its
// end. The recording comes from the web service; without one the button says so, and the story is read in silence.
class StoryAudioPlayer : public Platform::Referable {
public:
    static constexpr const char* AUDIO_ID = "bible_text_audio";
    enum class StoryPlayerState { Idle, Loading, Playing, Disabled, Paused };
    explicit StoryAudioPlayer(Engine::AbstractGameManager& gameManager) : gameManager(gameManager) {}

    Platform::Event<> OnPlaybackStartedCallback, OnPlaybackStoppedCallback;

    void Initialise(HallOfMemoryBridge& bridge);
    void Update();                                                   // in every frame
    void SetCurrentStory(std::shared_ptr<const TimelineEvent> evt);  // fetches its recording

    // The present page from its start, or from another place; false when there is no recording yet: then it plays as soon as it comes.
    bool PlayAudio(float overrideStartTime = 0);
    void StopAudio();
    void StopAndCancelAudioStream();
    void Disable();

    void Interupt();    // a page turns, or a question is shown
    void Uninterupt();  // it is gone

    StoryPlayerState State() const { return storyPlayerState; }
    float CurrentTime() const;  // seconds
    float AudioClipLength() const { return audioClip ? audioClip->Length() : 0; }

private:
    void BufferAudio();
    void HandleStreamReady(const Engine::AudioManager::Clip& clip);
    void HandleNoAudio();
    void HandleButtonClicked();
    void HandlePageScrollComplete();
    void SetState(StoryPlayerState newState);
    void PauseAudio();
    void ResumeAudio();
    float PageEnd() const;
    void PlaySection();
    void CancelTimer();
    void TimelineEventSelectedMetrics() const;

    Engine::AbstractGameManager& gameManager;
    StoryPlayerState storyPlayerState = StoryPlayerState::Disabled;
    Engine::AudioManager::Clip audioClip;
    int stream = 0;  // the latest: what an older one reports comes too late
    bool playWhenReady = false;
    std::shared_ptr<const TimelineEvent> currentTimeLineEvent;
    Platform::Ref<HallOfMemoryBridge> hallbridge;
    Platform::Ref<StoryDataDisplay> storyDataDisplay;
    float audioStartTime = 0, audioEndTime = 0;  // seconds of the recording that play
    bool isInterupted = false;
    Engine::TimerManager timers;  // in the time of what is heard: slow frames don't hold it up
    double heardUntil = 0;
    std::shared_ptr<Engine::Timer> audioStreamingTimer;  // turns the page; none when this one has been read out
};

}  // namespace Game
