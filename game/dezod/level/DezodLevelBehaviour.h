#pragma once

#include "game/dezod/rules/DezodLevelData.h"
#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"
#include "platform/sound/SoundClip.h"

namespace Platform {
class SoundSource;
}

namespace Game::Dezod {

class PegBehaviour;
class PegHealth;
class TimedEventDispatcher;

// Shows or hides pegs one after another, from left to right, as a wave runs through a crowd.
class DezodLevelPegActiveToggler : public Platform::Component {
public:
    static constexpr float BASE_DELAY = 0.05f, DELAY_IN = 0.01f, DELAY_OUT = 0.02f;  // seconds: before the first, and between two
    using Pegs = std::vector<PegBehaviour*>;

    Platform::Event<> OnPegActiveStateChanged;  // for each of them
    Platform::Event<> OnWaveEnded;              // the last one has its full size, or none

    // Fewer than two are no wave: nothing happens.
    void Show(const Pegs& pegs) { Run(pegs, true); }
    void Hide(const Pegs& pegs) { Run(pegs, false); }
    static Pegs SanitizePegs(const Pegs& toSanitize);  // those that are there, each once
    static Pegs& SortMexicanWave(Pegs& pegs);          // from left to right, as their parents see them
    COMPONENT(DezodLevelPegActiveToggler, Platform::Component)

private:
    void Run(const Pegs& all, bool active);
    Platform::Routine SetActive(Platform::Ref<PegBehaviour> peg, bool active, float delay, bool isLast);
};

// The root of a level. Its pegs report to it, so that the rules have one place to listen to.
class DezodLevelBehaviour : public Platform::Component {
public:
    static constexpr const char* PEG_TAG = "DezodPeg";

    DezodLevelData levelData;

    Platform::Event<> OnLevelChanged;  // pegs have come, gone or moved
    Platform::Event<EventType> OnEventReceieved;
    Platform::Event<PegHealth&, float> OnObjectRemovalRequest;
    Platform::Callback<void(std::shared_ptr<Platform::SoundClip>, float)> OnRequestPlayAudio;

    const DezodLevelData& LevelData() const { return levelData; }
    // Makes so many pegs orange, by chance.
    void SetObjectives(int amount);

    void OnGameStart();
    void OnGameEnded();
    void HandleGamePaused();
    void HandleGameUnpaused();

    void OnCreated() override;
    void OnStep() override;
    COMPONENT(DezodLevelBehaviour, Platform::Component, levelData)

private:
    void SetupLevel(const std::vector<Platform::Object*>& found);
    void SetupPeg(Platform::Object& peg);

    // What the pegs report.
    void HandleLevelChanged() { OnLevelChanged.Raise(); }
    void HandleEvent(EventType eventType) { OnEventReceieved.Raise(eventType); }
    void HandleObjectRemovalRequest(PegHealth& peg, float delay) { OnObjectRemovalRequest.Raise(peg, delay); }
    void HandlePlayAudio(std::shared_ptr<Platform::SoundClip> clip, float volume) { OnRequestPlayAudio(std::move(clip), volume); }

    std::vector<PegBehaviour*> PegsThere() const;
    void SetTimersActive(bool active);
    void ForEachSource(void (Platform::SoundSource::*call)());

    std::vector<Platform::Ref<Platform::Object>> pegs;
    std::vector<Platform::Ref<TimedEventDispatcher>> timedEventDispatchers;
    std::vector<Platform::Ref<Platform::SoundSource>> pegAudioSources;
    Platform::Ref<DezodLevelPegActiveToggler> pegActiveToggler;
    bool hasMovingPegs = false;
};

}  // namespace Game::Dezod
