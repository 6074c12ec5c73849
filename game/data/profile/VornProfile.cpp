#include "game/data/profile/VornProfile.h"

#include <algorithm>

#include "engine/services/persistence/JoinLists.h"
#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(VornProfile)

VornProfile::VornProfile(std::shared_ptr<const GameDefinitions> definitions)
    : DistrictData(definitions->Districts), RankData(definitions->RankDefinitions), definitions(std::move(definitions)) {}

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
    Engine::JoinLists(HubPromptsData.QuestionIDsRespondedTo, answers);
    Engine::JoinLists(OneTimeEventData.InternalIDs, events);
    Engine::JoinLists(Transactions.TransactionQueue, paidGifts, &Engine::WebServiceTransaction::Key);
    for (std::size_t i = 0; i < std::size(COUNTS); ++i) this->*COUNTS[i] = std::max(this->*COUNTS[i], before[i]);
}

// Gifts that wait are kept. The others would be taken for those that come with the same numbers.
void VornProfile::BeginAccount() {
    Game::WalletTransactions& gifts = WalletTransactions;
    std::erase_if(gifts.Transactions, [&](const auto& one) { return !std::ranges::count(gifts.UnclaimedDonationIDs, one.ID); });
    gifts.LastDonationID = 0;
    for (const auto& post : HUBCreations.Creations) post->Creator.ID = 0;
}

}  // namespace Game
