/*
 * Decides whether today's question is due and hands out the rewards of a seven-day streak.
 * ClaimReward takes the first locked reward and starts a new streak when none is left or its day
 * is not today.
 */
#include "game/data/profile/DailyQuestionData.h"

#include <algorithm>

#include "engine/services/persistence/PersistedRecord.h"
#include "game/data/profile/StoredTime.h"

using Platform::DateTime;

namespace Game {

PERSISTED_RECORD(DailyRewardData)
PERSISTED_RECORD(DailyQuestionData)

bool DailyQuestionData::CanShowQuestion() const {
    // Calendar days are compared, so after an answer at 23:50 the next question is ready at 0:10.
    return DateTime::Now().Midnight() > StoredTime(LastDate).Midnight();
}

const DailyRewardData& DailyQuestionData::ClaimReward(DateTime today) {
    // Searched anew each time, because ResetRewards rebuilds the list and old iterators would no
    // longer be valid.
    const auto next = [this] {
        return std::find_if(Rewards.begin(), Rewards.end(), [](const auto& reward) { return reward.Status == DailyRewardStatus::Locked; });
    };
    // The dates must match exactly, so today has to be a midnight.
    if (next() == Rewards.end() || next()->UnlockDate != today) ResetRewards(today);
    const auto reward = next();
    reward->Claim();
    LastDate = today;
    return *reward;
}

void DailyQuestionData::ResetRewards(DateTime day) {
    constexpr int DAYS = 7;
    Rewards.clear();
    // Amounts run from 50 to 350, and the seventh, six days after the first, is the cache.
    for (int i = 0; i < DAYS; ++i)
        Rewards.emplace_back((i + 1) * FIREBUG_MULTIPLIER, DailyRewardStatus::Locked,
                             i + 1 == DAYS ? DailyRewardType::RewardCache : DailyRewardType::FireBugs, day + i * DateTime::DAY);
}

void DailyQuestionData::FromJson(const Platform::JsonNode& node) {
    BasePersistable::FromJson(node);
    QuestionIndex = std::clamp(QuestionIndex, 1, MAX_QUESTIONS);
}

}  // namespace Game
