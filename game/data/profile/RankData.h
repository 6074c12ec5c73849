#pragma once

#include "engine/services/persistence/Tally.h"
#include "game/data/definitions/RankDefinitions.h"
#include "platform/core/Event.h"

namespace Game {

// The player's rank, and the experience gathered since it was reached.
class RankData : public Engine::BasePersistable {
public:
    explicit RankData(RankList ranks) : ranks(std::move(ranks)) {}

    int currentRankIndex = 0;
    int CurrentXP = 0;
    int AmountRewardCacheAvailable = 0;  // earned and not yet claimed
    Engine::Tally RewardCaches;          // of these
    bool AreItemsGiven = false;          // of a cache that was opened and not claimed

    Platform::Event<const RankDefinition&> OnLevelUp;
    Platform::Event<int> OnXpAdded;

    const RankDefinition& CurrentRank() const { return *ranks.at(currentRankIndex); }
    const RankDefinition* NextRank() const { return CurrentRank().NextRank; }
    bool HasUserReachedHighestRank() const { return !NextRank(); }

    float NormalisedXPAmount() const;  // 0 to 1 on the way to the next rank; -1 at the highest
    int ExperienceThroughRank() const { return CurrentXP; }
    int AmountBetweenCurrentRankAndNextRank() const { return NextRank() ? NextRank()->RequiredXP : 0; }

    void AddXP(int amount);  // at most one rank at a time; what is above is not kept
    void LevelUp();
    void AddRewardCache();
    void RemoveRewardCache();

    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(RankData, BasePersistable, currentRankIndex, CurrentXP, AmountRewardCacheAvailable, RewardCaches, AreItemsGiven)

private:
    RankList ranks;
};

}  // namespace Game
