#include "data/tasks/NotificationTasks.h"

#include "shell/GameManager.h"

namespace Game {

static NotificationData& Notifications() { return GameManager::Current().Profile().NotificationData; }

void AddNotificationTask::RunTask() {
    Notifications().AddNotification(notification);
    NotifyResult("Notification added", notification);
}

void RemoveNotificationTask::RunTask() { NotifyResult("Notification removed", Notifications().RemoveNotification(type, contentID)); }
void AcknowledgeNotificationTask::RunTask() { NotifyResult("Notification acknowledged", Notifications().AcknowledgeNotification(type, contentID)); }

void CreateNewDonationNotificationsTask::RunTask() {
    const auto donations = GameManager::Current().Profile().WalletTransactions.GetUnclaimedDonations();
    int total = 0;
    std::string ids;
    for (const WalletTransaction& donation : donations) {
        total += donation.Amount;
        ids += "," + std::to_string(donation.ID);
    }
    if (!donations.empty())
        Notifications().AddNotification(std::make_shared<Notification>("New Donations!", "Somone sent you some firebugs!", NotificationType::Donation,
                                                                       std::to_string(total) + ids));
    NotifyResult(std::to_string(donations.size()) + " donations to claim");
}

}  // namespace Game
