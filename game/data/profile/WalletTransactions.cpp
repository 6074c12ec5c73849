#include "game/data/profile/WalletTransactions.h"

#include "engine/services/persistence/JoinLists.h"
#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(WalletTransaction)
PERSISTED_RECORD(WalletTransactions)

void WalletTransactions::StoreTransaction(const Platform::JsonNode& data) {
    Transactions.emplace_back().FromJson(data);
}

void WalletTransactions::StoreDonation(const Platform::JsonNode& data) {
    StoreTransaction(data);
    LastDonationID = Transactions.back().ID;
    UnclaimedDonationIDs.push_back(LastDonationID);
}

std::vector<WalletTransaction> WalletTransactions::GetUnclaimedDonations() const {
    std::vector<WalletTransaction> donations;
    for (const int id : UnclaimedDonationIDs) {
        const auto found = std::find_if(Transactions.begin(), Transactions.end(), [id](const auto& one) { return one.ID == id; });
        if (found != Transactions.end()) donations.push_back(*found);
    }
    return donations;
}

void WalletTransactions::DonationClaimed(int id) {
    const auto found = std::find(UnclaimedDonationIDs.begin(), UnclaimedDonationIDs.end(), id);
    if (found != UnclaimedDonationIDs.end()) UnclaimedDonationIDs.erase(found);
}

int WalletTransactions::Claim(const std::vector<int>& ids) {
    int firebugs = 0;
    for (const WalletTransaction& gift : GetUnclaimedDonations()) {
        if (std::ranges::find(ids, gift.ID) == ids.end()) continue;
        firebugs += gift.Given();
        DonationClaimed(gift.ID);
    }
    return firebugs;
}

void WalletTransactions::FromJson(const Platform::JsonNode& node) {
    const WalletTransactions before = *this;
    BasePersistable::FromJson(node);
    const WalletTransactions read = *this;
    Engine::JoinLists(Transactions, before.Transactions, &WalletTransaction::ID);
    Engine::JoinLists(UnclaimedDonationIDs, before.UnclaimedDonationIDs);
    const auto isPaid = [](const WalletTransactions& record, int id) {  // gifts come in the order of their numbers
        return id <= record.LastDonationID && !std::ranges::count(record.UnclaimedDonationIDs, id);
    };
    std::erase_if(UnclaimedDonationIDs, [&](int id) { return isPaid(before, id) || isPaid(read, id); });
    LastDonationID = std::max(LastDonationID, before.LastDonationID);
}

}  // namespace Game
