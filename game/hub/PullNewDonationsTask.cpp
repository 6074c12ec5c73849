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
    // Another such task may have been quicker.
    const auto isKnown = [&transactions = TransactionsOf(*user).Transactions](const Platform::JsonNode& donation) {
        return std::ranges::any_of(transactions, [id = donation["id"].Int()](const WalletTransaction& one) { return one.ID == id; });
    };
    for (const Platform::JsonNode& donation : donations)
        if (!isKnown(donation)) TransactionsOf(*user).StoreDonation(donation);
    NotifyResult(std::to_string(donations.size()) + " donations successfully pulled!", response);
}

}  // namespace Game
