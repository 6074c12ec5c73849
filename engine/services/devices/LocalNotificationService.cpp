/*
 * Passes reminders on to the device and withdraws them by number once a user is selected.
 */
#include "engine/services/devices/LocalNotificationService.h"

#include "platform/core/Preferences.h"
#include "platform/devices/Notifications.h"
#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(LocalNotificationService)

void LocalNotificationService::Schedule(int id, const std::string& title, const std::string& body, const Platform::DateTime& dateTime) {
    // The device is given the time that is left, reckoned at this call, not the date itself.
    Platform::Notifications::Get().Schedule({id, static_cast<double>(dateTime - Platform::DateTime::Now()), title, body});
}

void LocalNotificationService::CancelAll(int maxId) {
    for (int id = 0; id < maxId; ++id) Platform::Notifications::Get().Cancel(id);
}

void LocalNotificationScheduler::NotifyUserSelected() {
    // Ids must count up from 0: a stored count of 3 cancels 0, 1 and 2, and a reminder with a
    // higher id stays.
    service->CancelAll(Platform::Preferences::Single::Get().Get("notificationCount"));
}

}  // namespace Engine
