#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/services/persistence/BasePersistable.h"

namespace Game {

// Firebugs that changed hands, as the web service tells it.
class WalletTransaction : public Engine::BasePersistable {
public:
    static constexpr int MOST_GIVEN = 100;

    int ID = 0, Amount = 0;
    int Given() const { return std::clamp(Amount, 0, MOST_GIVEN); }  // as a gift, whatever the service says
    std::string SenderID, ReceiverID, ReceiverType;

    PERSISTED(WalletTransaction, BasePersistable, ID, Amount, SenderID, ReceiverID, ReceiverType)
    static constexpr Engine::Persisted MARKS[] = {
        {"ID", "id"}, {"Amount", "amount"}, {"SenderID", "senderId"}, {"ReceiverID", "receiverId"}, {"ReceiverType", "receiverType"}};
};

class WalletTransactions : public Engine::BasePersistable {
public:
    std::vector<WalletTransaction> Transactions;
    std::vector<int> UnclaimedDonationIDs;
    int LastDonationID = 0;

    void StoreTransaction(const Platform::JsonNode& data);
    void StoreDonation(const Platform::JsonNode& data);
    std::vector<WalletTransaction> GetUnclaimedDonations() const;
    void DonationClaimed(int id);
    // Claims these gifts, wherever they are shown, and tells their firebugs; each counts once.
    int Claim(const std::vector<int>& ids);

    void FromJson(const Platform::JsonNode& node) override;  // joins: what one device has paid isn't paid on another

    PERSISTED(WalletTransactions, BasePersistable, Transactions, UnclaimedDonationIDs, LastDonationID)
};

// Where firebugs come from, and what they are spent on.
namespace WalletDefines::Sender {
inline constexpr const char* Debug = "Debug";
inline constexpr const char* StartingCurrency = "StartingCurrency";
inline constexpr const char* AccountRegistration = "AccountRegistration";
inline constexpr const char* FactualQuiz = "FactualQuiz";
inline constexpr const char* ProfileQuiz = "ProfileQuiz";
inline constexpr const char* LightingTheSpire = "LightingTheSpire";
inline constexpr const char* GenerousCitizen = "GenerousCitizen";
inline constexpr const char* DailyQuestion = "DailyQuestion";
inline constexpr const char* VuvChapter = "VuvChapter";
}  // namespace WalletDefines::Sender
namespace WalletDefines::Receiver {
inline constexpr const char* DistrictUnlock = "DistrictUnlock";
inline constexpr const char* Quest = "Quest";
}  // namespace WalletDefines::Receiver

}  // namespace Game
