/*
 * Keeps a player's talent points as a pool of unspent ones and a count for each talent, and turns
 * the counts into bonuses. Assigning moves a point from the pool to a talent, and resetting moves
 * them all back, so the sum of both stays the same. Loading relies on that sum to choose between
 * the state it reads and the one it held.
 */
#include "game/data/profile/AttributePointData.h"

#include <array>

#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

// By AttributeType.
static constexpr std::array FULL_BONUS = {
    AttributePointData::SPEEDY_MAX_COEFFICIENT,          AttributePointData::QUICK_CLIMBER_MAX_COEFFICIENT,
    AttributePointData::ZIPPY_ZIPLINER_MAX_COEFFICIENT,  AttributePointData::FIREBUG_COLLECTOR_MAX_COEFFICIENT,
    AttributePointData::LUCKY_SAVE_MAX_COEFFICIENT,      AttributePointData::FIREBUG_FAVOURITE_MAX_COEFFICIENT,
    AttributePointData::EXPERT_DEFUSAL_MAX_TIME_BONUS,   AttributePointData::BUNDLE_BONUS_MAX_COEFFICIENT,
    AttributePointData::SPECIAL_SHOPPER_MAX_COEFFICIENT, AttributePointData::QUICK_QUIZZER_MAX_BONUS};

PERSISTED_RECORD(AttributePointData)

int AttributePointData::GetCurrentAttributePoints(AttributeType type) const {
    const int* points = PlayerAttributes.Find(type);
    return points ? *points : 0;
}

float AttributePointData::GetCurrentAttributePointsCoefficient(AttributeType type) const {
    // The cast comes before the division, since 3 / 5 in whole numbers would be 0.
    return static_cast<float>(GetCurrentAttributePoints(type)) / MAXIMUM_POINTS_PER_SKILL;
}

float AttributePointData::GetStatIncrease(AttributeType type) const {
    // The enum value is the index into FULL_BONUS, so both must keep the same order. Three points
    // in Speedy give 0.6 * 0.15 = 0.09.
    return GetCurrentAttributePointsCoefficient(type) * FULL_BONUS.at(static_cast<std::size_t>(type));
}

void AttributePointData::AssignAttributePoint(AttributeType type) {
    // A full talent returns before the pool is touched, so no point is lost.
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

static int AllPoints(const AttributePointData& data) {
    int points = data.UnspentAttributePoints;
    for (const auto& [type, spent] : data.PlayerAttributes) points += spent;
    return points;
}

// Talents and unspent points belong together: those that are read take the place of the old ones, unless they are fewer, as on a device
// that was played on less.
void AttributePointData::FromJson(const Platform::JsonNode& node) {
    const AttributePointData before = *this;
    // Cleared only when the node brings talents, so old ones don't mix with those read and a node
    // without them keeps what is here.
    if (node["PlayerAttributes"]) PlayerAttributes.Clear();
    BasePersistable::FromJson(node);
    // With 10 points held and 9 read, the held state returns as a whole. On a tie, the one just
    // read stays.
    if (AllPoints(*this) < AllPoints(before)) *this = before;
}

}  // namespace Game
