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
    RewardCaches.Count(1);
    ++AmountRewardCacheAvailable;
}

void RankData::RemoveRewardCache() {
    RewardCaches.Count(-1);
    --AmountRewardCacheAvailable;
    AreItemsGiven = false;
}

// Another device may have been played on less: nobody falls back to its rank, or loses a cache that wasn't earned there.
void RankData::FromJson(const Platform::JsonNode& node) {
    const std::pair rankBefore(currentRankIndex, CurrentXP);
    BasePersistable::FromJson(node);
    std::tie(currentRankIndex, CurrentXP) = std::max(rankBefore, std::pair(currentRankIndex, CurrentXP));
    currentRankIndex = std::clamp(currentRankIndex, 0, static_cast<int>(ranks.size()) - 1);
    if (!node["RewardCaches"]) RewardCaches.AtLeast(AmountRewardCacheAvailable);  // of an older game
    AmountRewardCacheAvailable = RewardCaches.Left();
    if (AmountRewardCacheAvailable == 0) AreItemsGiven = false;  // the open one was claimed on another device, and the next one is full
}

}  // namespace Game
