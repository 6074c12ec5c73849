#include "game/data/quests/QuestManager.h"

#include <algorithm>
#include <array>

#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"

using Platform::DateTime;

namespace Game {
namespace {

// The stories that quests are about.
constexpr std::array ValidContentID = {"jesus_and_the_fishermen", "messages_from_angels",     "angels_and_shepherds", "jesus_feeds_a_crowd",
                                       "roman_officer",           "jesus_is_alive",           "how_to_talk_to_god",   "way_to_the_cross",
                                       "jesus_and_jairus",        "jesus_forgives_and_heals", "at_peters_house"};

// How likely each kind of content is; others are never quests.
struct Priority {
    const char* ContentType;
    int Weight;
};
constexpr std::array PRIORITIES = {Priority{ContentDefines::ContentType::VUV, 3}, Priority{ContentDefines::ContentType::QUIZ, 2},
                                   Priority{ContentDefines::ContentType::PROMPT, 1}};

int WeightOf(const AbstractContentItemDefinition& item) {
    if (item.ID.find("profiling") != std::string::npos) return 0;
    const bool aboutStory = std::any_of(ValidContentID.begin(), ValidContentID.end(),
                                        [&](const char* story) { return item.ID.find(story) != std::string::npos; });
    for (const Priority& priority : PRIORITIES)
        if (aboutStory && item.ContentType() == priority.ContentType) return priority.Weight;
    return 0;
}

}  // namespace

// --- QuestFactory ---

QuestFactory::Candidates QuestFactory::GetInvetoryItemsAsContent() const {
    Candidates items;
    for (const auto& entry : gameManager.User->Inventory.Items)
        if (const auto* item = gameManager.GameDefinitions->VornContent.Find(entry->ID)) items.push_back(item->get());
    return items;
}

Engine::Randomizer<const AbstractContentItemDefinition*> QuestFactory::BuildQuestRandomizer(const Candidates& contentItems,
                                                                                            const std::vector<std::string>& excludedItems) {
    Engine::Randomizer<const AbstractContentItemDefinition*> randomizer;
    for (const auto* item : contentItems) {
        const bool excluded = std::find(excludedItems.begin(), excludedItems.end(), item->ID) != excludedItems.end();
        if (const int weight = WeightOf(*item); weight > 0 && !excluded) randomizer.Add(item, weight);
    }
    return randomizer;
}

QuestFactory::Quests QuestFactory::RefreshQuests(const Quests& previousQuests) const {
    const Candidates items = GetInvetoryItemsAsContent();
    std::vector<std::string> taken;
    for (const auto& quest : previousQuests) taken.push_back(quest->ContentID);

    Quests quests;
    auto randomizer = BuildQuestRandomizer(items, taken);
    bool yesterdaysToo = false;
    while (static_cast<int>(quests.size()) < QUEST_NODES) {
        if (randomizer.Count() == 0) {
            if (std::exchange(yesterdaysToo, true)) break;
            taken.clear();
            for (const auto& quest : quests) taken.push_back(quest->ContentID);
            randomizer = BuildQuestRandomizer(items, taken);
            continue;
        }
        const auto* item = randomizer.Randomize();
        randomizer.Remove([item](const auto* other) { return other->ID == item->ID; });
        quests.push_back(std::make_shared<Quest>(item->ContentType(), item->ID));
    }
    return quests;
}

// --- QuestManager ---

void QuestManager::HandleUserChanged(Engine::User& user) {
    profile = &dynamic_cast<VornProfile&>(*user.Profile);
}

// With nothing to choose from nothing happens: the map asks every frame. What was earned and not fetched waits in a bag.
bool QuestManager::MakeNewQuests() {
    auto quests = factory.RefreshQuests(profile->QuestData.Quests);
    if (quests.empty()) return false;
    ResetSpireRewards();
    for (const auto& quest : profile->QuestData.Quests)
        if (quest->NeedToGiveReward) profile->RankData.AddRewardCache();
    profile->QuestData.SetNewQuests(std::move(quests));
    return true;
}

void QuestManager::ResetSpireRewards() {
    for (const auto& [id, story] : profile->VUVData.BPMs) story->ResetReward();
}

void QuestManager::RefreshQuests() {
    if (profile->QuestData.RefreshQuests(DateTime::Now()) && MakeNewQuests()) RefreshCallback.Raise();
}

void QuestManager::ForceRefreshQuests() {
    MakeNewQuests();
}

void QuestManager::CompleteCurrentQuest(const std::string& contentID) {
    if (!profile) return;
    for (const auto& quest : profile->QuestData.Quests) {
        if (contentID.find(quest->ContentID) == std::string::npos) continue;
        if (quest->QuestComplete) return;
        quest->CompleteQuest();
        ++profile->DailyMissionsCompleted;
        return gameManager.QuestCompleted();
    }
}

std::string QuestManager::FormattedTimeForQuestRefresh() {
    const DateTime left(DateTime::DAY - (DateTime::Now() - profile->QuestData.RefreshTime) % DateTime::DAY);
    const auto twoDigits = [](int number) { return (number < 10 ? "0" : "") + std::to_string(number); };
    const std::string text = twoDigits(left.Hour()) + ":" + twoDigits(left.Minute()) + ":" + twoDigits(left.Second());
    RefreshQuests();
    return text;
}

}  // namespace Game
