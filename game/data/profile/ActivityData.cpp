/*
 * Keeps the player's progress with districts, quizzes, stories, the spire, firebugs and daily
 * quests in persisted records. Quiz, story and quest records merge on loading: they set aside what
 * they held, let the base class read, then put back what was finished or better. The spire and the
 * firebugs store a moment and work out their state from the clock when asked, so no timer is
 * needed. An unlocked district raises its own event, which DistrictData passes on with the
 * definition.
 */
#include "game/data/profile/ActivityData.h"

#include <algorithm>

#include "engine/services/persistence/PersistedRecord.h"
#include "game/data/profile/StoredTime.h"
#include "game/manager/GameConfig.h"

using Platform::DateTime;

namespace Game {

PERSISTED_RECORD(DistrictInfo)
PERSISTED_RECORD(DistrictData)
PERSISTED_RECORD(QuizInfo)
PERSISTED_RECORD(QuizData)
PERSISTED_RECORD(StoryInfo)
PERSISTED_RECORD(StoryData)
PERSISTED_RECORD(HubPromptsData)
PERSISTED_RECORD(SpireLightData)
PERSISTED_RECORD(CollectableFirebugData)
PERSISTED_RECORD(QuestData)

// --- Districts ---

void DistrictInfo::Unlock() {
    IsUnlocked = true;
    OnUnlocked.Raise(*this);
}

// Any type other than MAIN gives the side quests.
std::vector<Quest>& DistrictInfo::Quests(const std::string& type) {
    return type == ContentDefines::QuestType::MAIN ? MainQuest : SideQuests;
}

DistrictData::DistrictData(const GameDefinitions::ById<DistrictDefinition>& districts) {
    for (const auto& [id, definition] : districts) {
        const auto info = std::make_shared<DistrictInfo>(*definition);
        // The handler holds the address of this object, and each info points at its definition, so
        // both must outlive the records.
        info->OnUnlocked += Platform::Bind<&DistrictData::OnUnlocked>(this);
        Districts.Add(id, info);
    }
}

// --- Quizzes and stories ---

int QuizInfo::GetBest(const std::string& name) const {
    const int* best = FactualInfo.Find(name);
    return best ? *best : 0;
}

// Of two best values the better one stays, and what was finished once is finished.
void QuizInfo::FromJson(const Platform::JsonNode& node) {
    const auto before = std::exchange(FactualInfo, {});
    const bool completedBefore = Completed;
    BasePersistable::FromJson(node);
    Completed = Completed || completedBefore;
    for (const auto& [name, value] : before) {
        int& now = FactualInfo[name];
        // A best score of 80 held before and 60 just read gives 80. A name that was not read at
        // all is put back.
        now = std::max(now, value);
    }
}

void StoryInfo::FromJson(const Platform::JsonNode& node) {
    const bool readBefore = Read;
    BasePersistable::FromJson(node);
    Read = Read || readBefore;
}

template <class T>
static T& GetOrMake(Platform::OrderedMap<std::string, std::shared_ptr<T>>& records, const std::string& id) {
    // Asking for an unknown id adds an empty slot, which is filled at once. The record lies behind
    // a shared pointer, so the reference stays good when the map grows.
    auto& record = records[id];
    if (!record) record = std::make_shared<T>(id);
    return *record;
}

QuizInfo& QuizData::GetQuizInfoById(const std::string& id) {
    return GetOrMake(Quizes, id);
}
StoryInfo& StoryData::Get(const std::string& id) {
    return GetOrMake(Stories, id);
}

// --- Light and firebugs ---

float SpireLightData::SpireDarkness() const {
    const double hours = static_cast<double>(DateTime::Now() - StoredTime(TimeUserLastLitTheSpire)) / DateTime::HOUR;
    // Darkness grows evenly, so half of the hours give 0.5. The clamp also covers a stored time
    // that lies ahead of the clock, which gives 0.
    return std::clamp(static_cast<float>(hours / GameConfig::TimingValues.HoursForSpireToReachMaxDarkness), 0.0f, 1.0f);
}

int CollectableFirebugData::FirebugSpawnAmount() const {
    // Only whole hours count, and no more than three. After five hours with one place taken, two
    // may come; after one hour with two taken, the result is -1.
    const auto hours = std::min<std::int64_t>((DateTime::Now() - StoredTime(collectedTime)) / DateTime::HOUR, AVAILABLE_COLLECTABLES);
    return static_cast<int>(hours) - static_cast<int>(firebugPositionIndexes.size());
}

void CollectableFirebugData::CollectFirebug(int position) {
    const DateTime now = DateTime::Now();
    // With all places full, no hours have been saved up, so counting starts now. Otherwise hours
    // beyond three are dropped and one is spent: after ten hours with one place taken, the time
    // becomes two hours ago, and two may still come as before.
    if (static_cast<int>(firebugPositionIndexes.size()) >= AVAILABLE_COLLECTABLES)
        collectedTime = now;
    else if (FirebugSpawnAmount() >= 0)  // the hour that brought this one is used up, else it would come again and again
        collectedTime = std::max(StoredTime(collectedTime), now - AVAILABLE_COLLECTABLES * DateTime::HOUR) + DateTime::HOUR;
    // This comes last, because the steps above count the caught firebug's place as taken.
    std::erase(firebugPositionIndexes, position);
}

// --- Daily quests ---

bool QuestData::RefreshQuests(DateTime now) const {
    return Quests.empty() || (now - StoredTime(RefreshTime)) / DateTime::DAY > 0;
}

// Each device has made its own quests: finished ones take the places of others.
void QuestData::FromJson(const Platform::JsonNode& node) {
    const auto before = Quests;
    const DateTime day = RefreshTime;
    BasePersistable::FromJson(node);
    // Quests of another day are not mixed; those just read stand as they are.
    if (RefreshTime != day) return;
    for (const auto& quest : before) {
        if (!quest->QuestComplete) continue;
        auto place = std::ranges::find(Quests, quest->ContentID, &Quest::ContentID);
        if (place != Quests.end() && (*place)->QuestComplete) {
            // Finished on both sides: if the reward was already given here, it must not be given a
            // second time.
            if (!quest->NeedToGiveReward) (*place)->GivenReward();
            continue;
        }
        // The same quest, still open, is replaced first; failing that, the first open one gives up
        // its place. With A done and B and C open, a finished D takes the place of B. If none is
        // open, D is added at the end.
        if (place == Quests.end()) place = std::ranges::find(Quests, false, &Quest::QuestComplete);
        if (place == Quests.end())
            Quests.push_back(quest);
        else
            *place = quest;
    }
}

void QuestData::SetNewQuests(std::vector<std::shared_ptr<Quest>> quests) {
    Quests = std::move(quests);
    // Midnight makes new quests due when the next day begins, not 24 hours later, and lets
    // FromJson tell whether two sets are of the same day.
    RefreshTime = DateTime::Now().Midnight();
}

}  // namespace Game
