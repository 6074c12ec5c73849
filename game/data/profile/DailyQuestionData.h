#pragma once

#include <vector>

#include "engine/services/persistence/BasePersistable.h"
#include "platform/core/DateTime.h"

namespace Game {

enum class DailyRewardStatus { Claimed = 0, Locked = 1 };
BOOST_DESCRIBE_ENUM(DailyRewardStatus, Claimed, Locked)
enum class DailyRewardType { FireBugs = 0, RewardCache = 1 };
BOOST_DESCRIBE_ENUM(DailyRewardType, FireBugs, RewardCache)

// What one day of a streak gives.
class DailyRewardData : public Engine::BasePersistable {
public:
    DailyRewardData() = default;
    DailyRewardData(int amount, DailyRewardStatus status, DailyRewardType rewardType, Platform::DateTime unlockDate)
        : Status(status), UnlockDate(unlockDate), RewardType(rewardType), Amount(amount) {}

    DailyRewardStatus Status = DailyRewardStatus::Claimed;
    Platform::DateTime UnlockDate;  // midnight of its day
    DailyRewardType RewardType = DailyRewardType::FireBugs;
    int Amount = 0;

    void Claim() { Status = DailyRewardStatus::Claimed; }

    PERSISTED(DailyRewardData, BasePersistable, Status, UnlockDate, RewardType, Amount)
};

// One question a day, and a reward that grows over seven days in a row. A missed day begins anew.
class DailyQuestionData : public Engine::BasePersistable {
public:
    static constexpr int MAX_QUESTIONS = 24;
    static constexpr int FIREBUG_MULTIPLIER = 50;

    int QuestionIndex = 1;  // of the next question
    Platform::DateTime LastDate;
    std::vector<DailyRewardData> Rewards;

    bool CanShowQuestion() const;
    const DailyRewardData& ClaimReward(Platform::DateTime today);
    const std::vector<DailyRewardData>& GetAllRewardData() const { return Rewards; }
    void AnswerSelected() { QuestionIndex = QuestionIndex % MAX_QUESTIONS + 1; }
    void ResetRewards(Platform::DateTime day);

    void FromJson(const Platform::JsonNode& node) override;

    PERSISTED(DailyQuestionData, BasePersistable, QuestionIndex, LastDate, Rewards)
};

}  // namespace Game
