#include "game/data/profile/RankData.h"

#include <algorithm>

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

void RankData::FromJson(const Platform::JsonNode& node) {
    const int cachesBefore = AmountRewardCacheAvailable;
    BasePersistable::FromJson(node);
    AmountRewardCacheAvailable = std::max(AmountRewardCacheAvailable, cachesBefore);  // one may have been earned on another device
    currentRankIndex = std::clamp(currentRankIndex, 0, static_cast<int>(ranks.size()) - 1);
}

}  // namespace Game
