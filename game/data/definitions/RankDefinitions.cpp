/*
 * Turns the authored curves into linked ranks. RankSetup walks the levels once and evaluates both
 * curves at the same progress for every rank after the first. The links between neighbours are raw
 * pointers, so they hold only while the list's shared pointers keep the ranks alive.
 */
#include "game/data/definitions/RankDefinitions.h"

#include <stdexcept>

namespace Game {

int SerializedCurveNumber::Evaluate(float percentage) const {
    return startValue + static_cast<int>(progressionCurve.At(percentage) * static_cast<float>(endValue - startValue));
}

RankList RankSetup(const RankDefinitionsAsset& asset) {
    const int count = static_cast<int>(asset.levels.size());
    if (count == 0) throw std::runtime_error("there are no ranks");
    RankList ranks;
    for (int number = 1; number <= count; ++number) {
        auto rank = std::make_shared<RankDefinition>();
        rank->NumericRankValue = number;
        rank->RankRewards = asset.levels[number - 1].rewards;
        if (number > 1) {
            // Spreads ranks 2 to the last over 0 to 1: with five levels they get 0, 1/3, 2/3 and
            // 1. With two levels the divisor would be 0, so rank 2 takes 0.
            const float progress = count > 2 ? static_cast<float>(number - 2) / static_cast<float>(count - 2) : 0;
            rank->RequiredXP = asset.levelExperienceCurve.Evaluate(progress);
            rank->StatPointAllocation = asset.attributePointsCurve.Evaluate(progress);
            rank->PreviousRank = ranks.back().get();
            ranks.back()->NextRank = rank.get();
        }
        ranks.push_back(std::move(rank));
    }
    return ranks;
}

}  // namespace Game
