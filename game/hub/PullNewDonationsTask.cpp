#include "game/hub/PullNewDonationsTask.h"

#include <algorithm>

#include "engine/services/config/Properties.h"
#include "game/data/profile/VornProfile.h"
#include "platform/core/FormatText.h"

namespace Game {
namespace {

WalletTransactions& TransactionsOf(const Engine::User& user) {
    return dynamic_cast<VornProfile&>(*user.Profile).WalletTransactions;
}

std::string Address(const Engine::User& user) {
    using Fields = Engine::Properties::Fields;
    return Engine::Properties::Get().Endpoints.GetFirebugDonations + "?" +
           Platform::FormatText(Fields::PaginationFromIndex, {TransactionsOf(user).LastDonationID}) +
           Platform::FormatText(Fields::PaginationPerPage, {-1});
}

}  // namespace

PullNewDonationsTask::PullNewDonationsTask(std::shared_ptr<Engine::User> user) : WebServiceTask(Address(*user)), user(std::move(user)) {}

void PullNewDonationsTask::HandleResult(const Engine::HttpAnswer& response) {
    const Platform::JsonNode answer = Platform::JsonNode::Parse(response->Bytes);
    const auto& donations = answer["firebugTransactions"].Items();
    // Another such task may have been quicker. A gift for a post of one's own is there once already, since it was sent.
    const auto isKnown = [&known = TransactionsOf(*user), self = user->ID()](const Platform::JsonNode& donation) {
        const int id = donation["id"].Int();
        const auto isIt = [id](const WalletTransaction& one) { return one.ID == id; };
        const int sent = donation["senderId"].Int() == self ? 1 : 0;
        return std::ranges::count_if(known.Transactions, isIt) > sent || std::ranges::count(known.UnclaimedDonationIDs, id) > 0;
    };
    for (const Platform::JsonNode& donation : donations)
        if (!isKnown(donation)) TransactionsOf(*user).StoreDonation(donation);
    NotifyResult(std::to_string(donations.size()) + " donations successfully pulled!", response);
}

}  // namespace Game
