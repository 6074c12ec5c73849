/*
 * Checks that a reminder reaches the device with the right delay, and that choosing a user cancels
 * the pending ones. A recording device stands in for the real one, and the tests read its lists.
 */
#include "engine/services/devices/LocalNotificationService.h"
#include "platform/core/Preferences.h"
#include "platform/devices/Notifications.h"
#include "platform/scene/Object.h"
#include "support/TinyWorld.h"

using namespace Engine;

namespace {

// A device that keeps a list of what it was asked for.
struct Phone : Platform::Notifications {
    std::vector<int> Cancelled;
    std::vector<Platform::Notification> Scheduled;
    void Schedule(const Platform::Notification& notification) override { Scheduled.push_back(notification); }
    void Cancel(int id) override { Cancelled.push_back(id); }
};

using Reminders = TinyWorld;

}  // namespace

TEST_F(Reminders, AreForThoseWhoStayAway) {
    Runtime();
    // Nobody hands the phone to the service, yet the requests arrive in it, so it must exist
    // before the first one.
    Phone phone;
    auto& service = Platform::Object::Make("Game").Add<LocalNotificationService>();
    const auto inTwoDays = Platform::DateTime::Now() + LocalNotificationScheduler::REMINDER_INTERVAL_HOURS * Platform::DateTime::HOUR;
    service.Schedule(7, LocalNotificationScheduler::TITLE, "The spire grows dark", inTwoDays);
    ASSERT_EQ(phone.Scheduled.size(), 1u);
    EXPECT_EQ(phone.Scheduled[0].DelaySeconds, 2 * Platform::DateTime::DAY);

    LocalNotificationScheduler scheduler(service);
    scheduler.NotifyUserSelected();
    EXPECT_TRUE(phone.Cancelled.empty());
    // The stored count decides what is cancelled: without it nothing, with 3 the ids 0, 1 and 2.
    // The 7 scheduled above is not among them.
    Platform::Preferences::Single::Get().Set("notificationCount", 3);
    scheduler.NotifyUserSelected();
    EXPECT_EQ(phone.Cancelled, (std::vector{0, 1, 2}));
}
