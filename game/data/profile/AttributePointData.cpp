#include "game/data/profile/AttributePointData.h"

#include <array>

#include "engine/services/persistence/PersistedRecord.h"

namespace Game {
namespace {

// The bonus of five points, by AttributeType.
constexpr std::array FULL_BONUS = {
    0.15f,  // Speedy: running
    2.0f,   // QuickClimber: ladders
    1.0f,   // ZippyZipliner: ziplines
    0.25f,  // FirebugCollector: firebugs of an opened satchel
    0.2f,   // LuckySave: the chance that a lost firebug comes back
    5.0f,   // FirebugFavourite: more firebugs to play with
    20.0f,  // ExpertDefusal: seconds for a bomb
    0.05f,  // BundleBonus: the chance of an extra reward
    0.1f,   // SpecialShopper: off the price
    5.0f,   // QuickQuizzer: seconds for a question
};

}  // namespace

PERSISTED_RECORD(AttributePointData)

int AttributePointData::GetCurrentAttributePoints(AttributeType type) const {
    const int* points = PlayerAttributes.Find(type);
    return points ? *points : 0;
}

float AttributePointData::GetCurrentAttributePointsCoefficient(AttributeType type) const {
    return static_cast<float>(GetCurrentAttributePoints(type)) / MAXIMUM_POINTS_PER_SKILL;
}

float AttributePointData::GetStatIncrease(AttributeType type) const {
    return GetCurrentAttributePointsCoefficient(type) * FULL_BONUS.at(static_cast<std::size_t>(type));
}

void AttributePointData::AssignAttributePoint(AttributeType type) {
    if (GetCurrentAttributePoints(type) >= MAXIMUM_POINTS_PER_SKILL) return;
    ++PlayerAttributes[type];
    --UnspentAttributePoints;
}

void AttributePointData::DecreaseAttributePoint(AttributeType type) {
    if (GetCurrentAttributePoints(type) > 0) --PlayerAttributes[type];
}

void AttributePointData::ResetAttributePoints() {
    for (const auto& [type, points] : PlayerAttributes) UnspentAttributePoints += points;
    PlayerAttributes.Clear();
}

// Talents and unspent points belong together: those that are read take the place of the old ones.
void AttributePointData::FromJson(const Platform::JsonNode& node) {
    if (node["PlayerAttributes"]) PlayerAttributes.Clear();
    BasePersistable::FromJson(node);
}

}  // namespace Game
