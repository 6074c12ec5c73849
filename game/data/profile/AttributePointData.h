#pragma once

#include "engine/services/persistence/BasePersistable.h"
#include "platform/core/OrderedMap.h"

namespace Game {

// The talents of a player.
enum class AttributeType {
    Speedy = 0,
    QuickClimber = 1,
    ZippyZipliner = 2,
    FirebugCollector = 3,
    LuckySave = 4,
    FirebugFavourite = 5,
    ExpertDefusal = 6,
    BundleBonus = 7,
    SpecialShopper = 8,
    QuickQuizzer = 9
};
BOOST_DESCRIBE_ENUM(AttributeType, Speedy, QuickClimber, ZippyZipliner, FirebugCollector, LuckySave, FirebugFavourite, ExpertDefusal,
                    BundleBonus, SpecialShopper, QuickQuizzer)

// Points for talents: earned with ranks, spent at home. Each point adds a fifth of the talent's full bonus.
class AttributePointData : public Engine::BasePersistable {
public:
    static constexpr int STARTING_POINTS = 1;
    static constexpr int MAXIMUM_POINTS_PER_SKILL = 5;

    // The bonus of five points.
    static constexpr float SPEEDY_MAX_COEFFICIENT = 0.15f;             // running
    static constexpr float QUICK_CLIMBER_MAX_COEFFICIENT = 2;          // ladders
    static constexpr float ZIPPY_ZIPLINER_MAX_COEFFICIENT = 1;         // ziplines
    static constexpr float FIREBUG_COLLECTOR_MAX_COEFFICIENT = 0.25f;  // firebugs of an opened satchel
    static constexpr float LUCKY_SAVE_MAX_COEFFICIENT = 0.2f;          // the chance that a lost firebug comes back
    static constexpr float FIREBUG_FAVOURITE_MAX_COEFFICIENT = 5;      // more firebugs to play with
    static constexpr float EXPERT_DEFUSAL_MAX_TIME_BONUS = 20;         // seconds for a bomb
    static constexpr float BUNDLE_BONUS_MAX_COEFFICIENT = 0.05f;       // the chance of an extra reward
    static constexpr float SPECIAL_SHOPPER_MAX_COEFFICIENT = 0.1f;     // off the price
    static constexpr float QUICK_QUIZZER_MAX_BONUS = 5;                // seconds for a question

    Platform::OrderedMap<AttributeType, int> PlayerAttributes;
    int UnspentAttributePoints = STARTING_POINTS;

    int GetCurrentAttributePoints(AttributeType type) const;
    float GetCurrentAttributePointsCoefficient(AttributeType type) const;  // 0 to 1
    float GetStatIncrease(AttributeType type) const;                       // what the talent adds now

    void AssignAttributePoint(AttributeType type);  // does not ask whether there is one to spend
    void DecreaseAttributePoint(AttributeType type);
    void AwardAttributePoints(int points) { UnspentAttributePoints += points; }
    void ResetAttributePoints();  // all are there to spend again

    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(AttributePointData, BasePersistable, PlayerAttributes, UnspentAttributePoints)
};

}  // namespace Game
