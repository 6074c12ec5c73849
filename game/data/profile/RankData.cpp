#include "game/data/profile/RankData.h"

#include <algorithm>
#include <tuple>

#include "engine/services/analytics/AnalyticEvents.h"
#include "engine/services/analytics/AnalyticsClient.h"
#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(RankData)

float RankData::NormalisedXPAmount() const {
    if (HasUserReachedHighestRank()) return -1;
    return std::min(1.0f, static_cast<float>(CurrentXP) / static_cast<float>(std::max(NextRank()->RequiredXP, 1)));
}

void RankData::AddXP(int amount) {
    CurrentXP += amount;
    OnXpAdded.Raise(amount);
    if (NextRank() && CurrentXP >= NextRank()->RequiredXP) LevelUp();
}

void RankData::LevelUp() {
    using namespace Engine::AnalyticEvents;
    CurrentXP = 0;
    Engine::AnalyticsHelper::AnalyticEvent(RANKED_UP, {{RANKED_UP_RANK, std::to_string(CurrentRank().NumericRankValue)}});
    ++currentRankIndex;
    OnLevelUp.Raise(CurrentRank());
}

void RankData::AddRewardCache() {
    RewardCaches.Count(1, AmountRewardCacheAvailable++);
}

void RankData::RemoveRewardCache() {
    RewardCaches.Count(-1, AmountRewardCacheAvailable--);
    AreItemsGiven = false;
}

// Another device may have been played on less: nobody falls back to its rank, or loses a cache that wasn't earned there.
void RankData::FromJson(const Platform::JsonNode& node) {
    const std::pair rankBefore(currentRankIndex, CurrentXP);
    const int cachesBefore = AmountRewardCacheAvailable;
    const bool wereCounted = cachesBefore == 0 || RewardCaches.IsBegun();
    BasePersistable::FromJson(node);
    std::tie(currentRankIndex, CurrentXP) = std::max(rankBefore, std::pair(currentRankIndex, CurrentXP));
    currentRankIndex = std::clamp(currentRankIndex, 0, static_cast<int>(ranks.size()) - 1);

    const bool areCounted = AmountRewardCacheAvailable == 0 || !node["RewardCaches"]["Devices"].Items().empty();
    AmountRewardCacheAvailable = std::max(AmountRewardCacheAvailable, cachesBefore);
    if (!RewardCaches.IsBegun()) return;
    // A record without the tally comes from an older game: the larger number counts.
    if (const int more = AmountRewardCacheAvailable - RewardCaches.Left(); more > 0 && !(wereCounted && areCounted))
        RewardCaches.Match(RewardCaches.Added() + more, AmountRewardCacheAvailable);
    AmountRewardCacheAvailable = RewardCaches.Left();
}

}  // namespace Game
