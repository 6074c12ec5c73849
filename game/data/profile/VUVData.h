#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/services/persistence/BasePersistable.h"
#include "game/data/definitions/VUVDefinition.h"
#include "platform/core/DateTime.h"
#include "platform/core/Event.h"
#include "platform/core/OrderedMap.h"

namespace Game {

class GameDefinitions;

// All that a player has ever done in one chapter. Flags once set stay set.
class VUVPlaythroughState : public Engine::BasePersistable {
public:
    VUVPlaythroughState() = default;  // for loading
    VUVPlaythroughState(const VUVDefinition& story, const VUVChapterDefinition& chapter);

    std::vector<bool> Objective;                            // one for each that the chapter asks for
    Platform::OrderedMap<std::string, bool> OrbsCollected;  // one for each of the chapter's orbs
    bool MissionComplete = false;
    Platform::DateTime SessionStartTime, SessionEndTime;  // of the longest session

    const VUVDefinition* Definition = nullptr;  // none when the game no longer has the story
    const VUVChapterDefinition* ChapterDefinition = nullptr;
    Platform::Event<VUVPlaythroughState&> OnComplete;

    // Adds what the chapter has gained since it was played.
    void SetDefinition(const VUVDefinition& story, const VUVChapterDefinition& chapter);

    int NumOrbsCollected() const;
    int NumObjectivesCompleted() const;
    int OrbsCollectedPercent() const;
    std::int64_t SessionDuration() const { return SessionEndTime - SessionStartTime; }  // seconds
    bool HasOrbsStar() const;
    bool HasObjectivesStar() const;
    int NumberOfStars() const { return HasOrbsStar() + HasObjectivesStar() + MissionComplete; }

    void NotifyComplete();
    void NotifyQuit() { OnComplete.Raise(*this); }
    const VUVChapterDefinition* GetNextChapter() const;  // none after the last

    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(VUVPlaythroughState, BasePersistable, Objective, OrbsCollected, MissionComplete, SessionStartTime, SessionEndTime)
};

class VUVChapterState : public Engine::BasePersistable {
public:
    VUVChapterState() : PlaythroughState(std::make_shared<VUVPlaythroughState>()) {}
    VUVChapterState(const VUVDefinition& story, const VUVChapterDefinition& chapter)
        : Id(chapter.Id()), PlaythroughState(std::make_shared<VUVPlaythroughState>(story, chapter)) {}

    std::string Id;
    int PlayedCount = 0, CompletedCount = 0;
    std::shared_ptr<VUVPlaythroughState> PlaythroughState;

    const VUVDefinition* Definition() const { return PlaythroughState->Definition; }
    const VUVChapterDefinition* ChapterDefinition() const { return PlaythroughState->ChapterDefinition; }
    void SetDefinition(const VUVDefinition& story, const VUVChapterDefinition& chapter) { PlaythroughState->SetDefinition(story, chapter); }

    Platform::DateTime LastTimePlayed() const { return PlayedCount < 1 ? Platform::DateTime() : PlaythroughState->SessionEndTime; }
    const std::shared_ptr<VUVPlaythroughState>& GetPlaythrough();  // counts as a play
    void HandlePlaythroughComplete(VUVPlaythroughState& playthrough);
    void Merge(const VUVPlaythroughState& other);

    PERSISTED(VUVChapterState, BasePersistable, Id, PlayedCount, CompletedCount, PlaythroughState)
};

class VUVState : public Engine::BasePersistable {
public:
    VUVState() = default;  // for loading
    explicit VUVState(const VUVDefinition& story);

    std::string Id;
    int PlayedCount = 0;
    Platform::OrderedMap<std::string, std::shared_ptr<VUVChapterState>> Chapters;
    bool ReceivedReward = false;  // until the next daily quests

    const VUVDefinition* Definition = nullptr;  // none when the game no longer has the story

    VUVChapterState* GetChapter(const std::string& id) const;
    // Every call counts as a play, also one that only reads.
    const std::shared_ptr<VUVPlaythroughState>& GetPlaythrough(const VUVChapterDefinition& chapter);
    void SetDefinition(const VUVDefinition& story);
    void HasGivenRewards();
    void ResetReward() { ReceivedReward = false; }

    static constexpr const char* VERSION = "1";
    PERSISTED(VUVState, BasePersistable, Id, PlayedCount, Chapters, ReceivedReward)
};

// Progress through the playable stories.
class VUVData : public Engine::BasePersistable {
public:
    Platform::OrderedMap<std::string, std::shared_ptr<VUVState>> BPMs;

    VUVState* Get(const std::string& id) const;
    VUVChapterState* GetChapterState(const VUVChapterDefinition& chapter) const;  // none when it was never played
    const std::shared_ptr<VUVPlaythroughState>& StartNewPlaythrough(const VUVDefinition& story, const VUVChapterDefinition& chapter);
    // After loading. Stories that the game no longer has keep their progress, without a definition.
    void PopulateProfile(const GameDefinitions& definitions);

    static constexpr const char* VERSION = "1";
    PERSISTED(VUVData, BasePersistable, BPMs)
};

}  // namespace Game
