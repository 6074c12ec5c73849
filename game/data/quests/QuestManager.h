#pragma once

#include <string>
#include <vector>

#include "engine/framework/utils/Randomizer.h"
#include "game/data/profile/VornProfile.h"
#include "game/data/quests/Quest.h"
#include "platform/core/Event.h"

namespace Engine {
class User;
}

namespace Game {

class GameManager;

// Chooses each day's quests among what the player owns.
class QuestFactory {
public:
    static constexpr int QUEST_NODES = 3;
    using Quests = std::vector<std::shared_ptr<Quest>>;
    using Candidates = std::vector<const AbstractContentItemDefinition*>;

    explicit QuestFactory(GameManager& gameManager) : gameManager(gameManager) {}

    // Yesterday's come again only when there is too little else; with nothing to choose from there are fewer.
    Quests RefreshQuests(const Quests& previousQuests) const;
    Candidates GetInvetoryItemsAsContent() const;
    static Engine::Randomizer<const AbstractContentItemDefinition*> BuildQuestRandomizer(
        const Candidates& contentItems, const std::vector<std::string>& excludedItems = {});

private:
    GameManager& gameManager;
};

// The daily quests of whoever plays.
class QuestManager : public Platform::Referable {
public:
    explicit QuestManager(GameManager& gameManager) : gameManager(gameManager), factory(gameManager) {}

    Platform::Event<> RefreshCallback;  // after a day's new quests were made

    void HandleUserChanged(Engine::User& user);
    void RefreshQuests();       // when a new day has begun
    void ForceRefreshQuests();  // at once
    void CompleteCurrentQuest(const std::string& contentID);
    const std::vector<std::shared_ptr<Quest>>& GetActiveQuests() const { return profile->QuestData.Quests; }
    std::string FormattedTimeForQuestRefresh();  // "17:30:00" until the next ones

private:
    bool MakeNewQuests();
    void ResetSpireRewards();

    GameManager& gameManager;
    Platform::Ref<VornProfile> profile;
    QuestFactory factory;
};

}  // namespace Game
