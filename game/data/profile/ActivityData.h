#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/data/definitions/GameDefinitions.h"
#include "game/data/quests/Quest.h"
#include "platform/core/DateTime.h"
#include "platform/core/Event.h"
#include "platform/core/OrderedMap.h"

// Small records of what the player does in the city.
namespace Game {

class DistrictInfo : public Engine::BasePersistable {
public:
    explicit DistrictInfo(const DistrictDefinition& definition) : DistrictID(definition.ID), Definition(&definition) {}

    bool IsUnlocked = false;
    std::string DistrictID;
    std::vector<Quest> MainQuest, SideQuests;
    std::vector<std::string> CompletedIntroQuests, CompletedContentGivers;
    std::vector<Platform::DateTime> GenerousCitizens;  // when each last gave something

    const DistrictDefinition* Definition;
    Platform::Event<DistrictInfo&> OnUnlocked;

    void Unlock();
    void Lock() { IsUnlocked = false; }
    std::vector<Quest>& Quests(const std::string& type);  // see ContentDefines::QuestType
    int QuestCount() const { return static_cast<int>(MainQuest.size() + SideQuests.size()); }

    PERSISTED(DistrictInfo, BasePersistable, IsUnlocked, DistrictID, MainQuest, SideQuests, CompletedIntroQuests, CompletedContentGivers,
              GenerousCitizens)
};

// One entry for each district that the game has; stored ones without a definition are dropped.
class DistrictData : public Engine::BasePersistable {
public:
    explicit DistrictData(const GameDefinitions::ById<DistrictDefinition>& districts);

    Platform::OrderedMap<std::string, std::shared_ptr<DistrictInfo>> Districts;
    Platform::Event<const DistrictDefinition&> OnDistrictUnlocked;

    PERSISTED(DistrictData, BasePersistable, Districts)
    static constexpr Engine::Persisted MARKS[] = {{"Districts", nullptr, nullptr, Engine::SetOperator::Intersection}};

private:
    void OnUnlocked(DistrictInfo& district) { OnDistrictUnlocked.Raise(*district.Definition); }
};

class QuizInfo : public Engine::BasePersistable {
public:
    explicit QuizInfo(std::string id = {}) : UID(std::move(id)) {}

    std::string UID;
    std::vector<int> Selections;                         // the answer to each question of the last play; -1: none
    bool Completed = false;                              // once; another play takes nothing back
    Platform::OrderedMap<std::string, int> FactualInfo;  // the best "Score", "TimeBonus" and "CorrectAnswers"
    std::optional<std::string> Trait, TraitDescription;  // of a personality quiz
    int Score = 0;                                       // of the last play

    int GetBest(const std::string& name) const;  // of FactualInfo; 0 before the first play
    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(QuizInfo, BasePersistable, UID, Selections, Completed, FactualInfo, Trait, TraitDescription, Score)
};

class QuizData : public Engine::BasePersistable {
public:
    Platform::OrderedMap<std::string, std::shared_ptr<QuizInfo>> Quizes;
    QuizInfo& GetQuizInfoById(const std::string& id);  // made when it is asked for first
    PERSISTED(QuizData, BasePersistable, Quizes)
};

class StoryInfo : public Engine::BasePersistable {
public:
    explicit StoryInfo(std::string id = {}) : ID(std::move(id)) {}
    std::string ID;
    bool Read = false;
    void Persist(bool read) { Read = read; }
    void FromJson(const Platform::JsonNode& node) override;  // read stays read
    PERSISTED(StoryInfo, BasePersistable, ID, Read)
};

class StoryData : public Engine::BasePersistable {
public:
    Platform::OrderedMap<std::string, std::shared_ptr<StoryInfo>> Stories;
    StoryInfo& Get(const std::string& id);  // made when it is asked for first
    PERSISTED(StoryData, BasePersistable, Stories)
};

class HubPromptsData : public Engine::BasePersistable {
public:
    std::vector<int> QuestionIDsRespondedTo;
    PERSISTED(HubPromptsData, BasePersistable, QuestionIDsRespondedTo)
};

// The spire's light fades with the hours.
class SpireLightData : public Engine::BasePersistable {
public:
    Platform::DateTime TimeUserLastLitTheSpire;
    void LightTheSpire() { TimeUserLastLitTheSpire = Platform::DateTime::Now(); }
    float SpireDarkness() const;  // 0 just lit, 1 dark
    PERSISTED(SpireLightData, BasePersistable, TimeUserLastLitTheSpire)
};

// The firebugs to catch on the map: three places, and one comes back each hour.
class CollectableFirebugData : public Engine::BasePersistable {
public:
    static constexpr int AVAILABLE_COLLECTABLES = 3;

    Platform::DateTime collectedTime;         // when the hours began to count
    std::vector<int> firebugPositionIndexes;  // the places that are taken

    int FirebugSpawnAmount() const;  // how many may come now; below 0 none
    void SpawnedFirebugCollectable(int position) { firebugPositionIndexes.push_back(position); }
    void CollectFirebug(int position);

    PERSISTED(CollectableFirebugData, BasePersistable, collectedTime, firebugPositionIndexes)
};

class QuestData : public Engine::BasePersistable {
public:
    std::vector<std::shared_ptr<Quest>> Quests;
    Platform::DateTime RefreshTime;  // the day they were made
    bool CanPlayDezod = false;

    bool RefreshQuests(Platform::DateTime now) const;  // whether new ones are due
    void SetNewQuests(std::vector<std::shared_ptr<Quest>> quests);
    void ActivateFirebugs(bool state) { CanPlayDezod = state; }
    void FromJson(const Platform::JsonNode& node) override;  // what was finished today on another device stays finished

    PERSISTED(QuestData, BasePersistable, Quests, RefreshTime, CanPlayDezod)
};

}  // namespace Game
