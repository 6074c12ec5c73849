#pragma once

#include <memory>
#include <string>
#include <vector>

#include "platform/core/Curve.h"

namespace Game {

// One rank of the player.
struct RankDefinition {
    int NumericRankValue = 1;
    int RequiredXP = 0;                    // experience needed within the rank below
    int StatPointAllocation = 0;           // talent points given on reaching it
    std::vector<std::string> RankRewards;  // products given on reaching it
    const RankDefinition* PreviousRank = nullptr;
    const RankDefinition* NextRank = nullptr;
};
using RankList = std::vector<std::shared_ptr<RankDefinition>>;

// A whole number that grows along a curve.
struct SerializedCurveNumber {
    int startValue = 0, endValue = 1;
    Platform::Curve progressionCurve;
    int Evaluate(float percentage) const;
    BOOST_DESCRIBE_CLASS(SerializedCurveNumber, (), (startValue, endValue, progressionCurve), (), ())
};
struct LevelDefinition {
    std::vector<std::string> rewards;
    BOOST_DESCRIBE_CLASS(LevelDefinition, (), (rewards), (), ())
};
// The ranks as they are authored: "WorldDefinition/rank_curve_definition".
struct RankDefinitionsAsset {
    SerializedCurveNumber levelExperienceCurve, attributePointsCurve;
    std::vector<LevelDefinition> levels;
    BOOST_DESCRIBE_CLASS(RankDefinitionsAsset, (), (levelExperienceCurve, attributePointsCurve, levels), (), ())
};

// Linked with their neighbours. Throws when there are none.
RankList RankSetup(const RankDefinitionsAsset& asset);

}  // namespace Game
