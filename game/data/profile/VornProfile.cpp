#include "game/data/profile/VornProfile.h"

#include <algorithm>
#include <functional>

#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(VornProfile)

VornProfile::VornProfile(std::shared_ptr<const GameDefinitions> definitions)
    : DistrictData(definitions->Districts), RankData(definitions->RankDefinitions), definitions(std::move(definitions)) {}

template <class T, class Key = std::identity>
static void Join(std::vector<T>& list, const std::vector<T>& before, Key key = {}) {
    for (const T& one : before)
        if (std::ranges::find(list, key(one), key) == list.end()) list.push_back(one);
}

// Of what was counted on two devices the larger number stays, and what was done on one is done.
void VornProfile::FromJson(const Platform::JsonNode& node) {
    constexpr int VornProfile::*COUNTS[] = {&VornProfile::FireBugGamesPlayed, &VornProfile::VideosWatched, &VornProfile::PostsSent,
                                            &VornProfile::DailyMissionsCompleted};
    int before[std::size(COUNTS)];
    for (std::size_t i = 0; i < std::size(COUNTS); ++i) before[i] = this->*COUNTS[i];
    const auto answers = HubPromptsData.QuestionIDsRespondedTo;
    const auto events = OneTimeEventData.InternalIDs;
    const auto paidGifts = Transactions.TransactionQueue;
    BasePersistable::FromJson(node);
    Join(HubPromptsData.QuestionIDsRespondedTo, answers);
    Join(OneTimeEventData.InternalIDs, events);
    Join(Transactions.TransactionQueue, paidGifts, [](const auto& gift) { return gift->Key(); });
    for (std::size_t i = 0; i < std::size(COUNTS); ++i) this->*COUNTS[i] = std::max(this->*COUNTS[i], before[i]);
}

}  // namespace Game
