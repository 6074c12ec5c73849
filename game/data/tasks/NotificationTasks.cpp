/*
 * Changes the notifications in the player's profile, on request or from news about donations and
 * followers. A donation notification packs the total and the transaction ids into its ContentID,
 * and ConvertNotificationToDonations unpacks them, so the two must agree on the format. New
 * followers are found by comparing the list from before a request with the one after it, so that
 * task ends only when the answer is in.
 */
#include "game/data/tasks/NotificationTasks.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "platform/core/Numbers.h"

namespace Game {

// Returns a reference, so the tasks change the profile itself and not a copy.
static NotificationData& Notifications() {
    return GameManager::Current().Profile().NotificationData;
}

void AddNotificationTask::RunTask() {
    Notifications().AddNotification(notification);
    NotifyResult("Notification added", notification);
}

void RemoveNotificationTask::RunTask() {
    NotifyResult("Notification removed", Notifications().RemoveNotification(type, contentID));
}
void AcknowledgeNotificationTask::RunTask() {
    NotifyResult("Notification acknowledged", Notifications().AcknowledgeNotification(type, contentID));
}

// "50,4,5" gives 50 and {4, 5}. A field that is not a number becomes 0 and keeps its place, and an
// empty ContentID gives 0 with no ids.
std::pair<int, std::vector<int>> CreateNewDonationNotificationsTask::ConvertNotificationToDonations(const Notification& notification) {
    std::vector<int> numbers;
    std::istringstream fields(notification.ContentID);
    for (std::string field; std::getline(fields, field, ',');) numbers.push_back(Platform::ParseNumber<int>(field).value_or(0));
    if (numbers.empty()) return {};
    return {numbers.front(), {numbers.begin() + 1, numbers.end()}};
}

void CreateNewDonationNotificationsTask::RunTask() {
    const auto donations = GameManager::Current().Profile().WalletTransactions.GetUnclaimedDonations();
    int total = 0;
    std::string ids;
    for (const WalletTransaction& donation : donations) {
        total += donation.Amount;
        // The comma goes in front, so that the ids can follow the total directly: 20 from id 4 and
        // 30 from id 5 become "50,4,5".
        ids += "," + std::to_string(donation.ID);
    }
    if (!donations.empty())
        Notifications().AddNotification(std::make_shared<Notification>("New Donations!", "Somone sent you some firebugs!",
                                                                       NotificationType::Donation, std::to_string(total) + ids));
    NotifyResult(std::to_string(donations.size()) + " donations to claim");
}

CreateNewFollowerNotificationsTask::CreateNewFollowerNotificationsTask() : user(GameManager().User) {}

void CreateNewFollowerNotificationsTask::RunTask() {
    const auto failed = [this](const Engine::Data& data) { NotifyFault("The followers did not come", data); };
    // The followers are copied into the lambda before the request starts, because the answer goes
    // into the user's own contacts. Without the copy there would be nothing to compare with.
    std::make_shared<Engine::GetFollowersTask>(user->ID(), Engine::ContactsOf(user))
        ->Execute(Platform::Bind(this, [this, known = user->ContactList.Followers] { OnFollowersReceived(known); }),
                  Platform::Bind(this, failed));
}

void CreateNewFollowerNotificationsTask::OnFollowersReceived(const Engine::ContactList::Contacts& known) {
    std::vector<Engine::ContactPointer> found;
    for (const auto& [id, contact] : user->ContactList.Followers) {
        // With 1 and 2 known and 1, 2 and 5 received, only 5 gets a notification.
        if (known.Contains(id)) continue;
        found.push_back(contact);
        // Goes to the profile of the user taken at construction, not through Notifications(). The
        // cast throws if that profile is no VornProfile.
        dynamic_cast<VornProfile&>(*user->Profile)
            .NotificationData.AddNotification(std::make_shared<Notification>("New Follower!", contact->Name + " followed you!",
                                                                             NotificationType::NewFollower, std::to_string(id)));
    }
    NotifyResult("Found: " + std::to_string(found.size()) + " new followers", found);
}

}  // namespace Game
