/*
 * Keeps the player's notifications in the order they were added and tells listeners when one comes
 * or goes. Lookups return shared pointers, so a caller can still use a notification after it has
 * left the list, and null means that none was found. Every removal here goes through the overload
 * that takes a pointer, which is the one that raises the event.
 */
#include "game/data/profile/NotificationData.h"

#include <algorithm>

#include "engine/services/persistence/PersistedRecord.h"

namespace Game {

PERSISTED_RECORD(Notification)
PERSISTED_RECORD(NotificationData)

Notification::Notification(const Engine::Product& product)
    : ContentID(product.ContentID), NotificationName(product.Name), NotificationDescription(product.Description) {
    Engine::EngineUtils::ParseEnum(product.Type, Type);
}

template <class Fits>
static NotificationData::Pointer FindFirst(const std::vector<NotificationData::Pointer>& notifications, Fits fits) {
    // Newer notifications are appended, so when several fit, the oldest is returned.
    const auto found = std::find_if(notifications.begin(), notifications.end(), [&](const auto& one) { return fits(*one); });
    return found == notifications.end() ? nullptr : *found;
}

NotificationData::Pointer NotificationData::Get(NotificationType type, const std::string& contentID) const {
    return FindFirst(Notifications, [&](const Notification& one) { return one.Type == type && one.ContentID == contentID; });
}
NotificationData::Pointer NotificationData::Get(const std::string& contentID) const {
    return FindFirst(Notifications, [&](const Notification& one) { return one.ContentID == contentID; });
}

void NotificationData::AddNotification(Pointer notification) {
    Notifications.push_back(notification);
    OnNotificationAdded.Raise(notification);
}

void NotificationData::RemoveNotification(const Pointer& notification) {
    const Pointer removed = notification;  // the argument may lie in the list
    // The event is raised only if something was erased, so removing the same one twice tells
    // listeners once.
    if (std::erase(Notifications, removed)) OnNotificationRemoved.Raise(removed);
}

NotificationData::Pointer NotificationData::RemoveNotification(NotificationType type, const std::string& contentID) {
    const Pointer found = Get(type, contentID);
    if (found) RemoveNotification(found);
    return found;
}

NotificationData::Pointer NotificationData::AcknowledgeNotification(NotificationType type, const std::string& contentID) {
    const Pointer found = Get(type, contentID);
    // An acknowledged notification stays in the list, and neither event is raised for it.
    if (found) found->Acknowledge();
    return found;
}

std::vector<NotificationData::Pointer> NotificationData::GetNotificationsOfType(NotificationType type) const {
    std::vector<Pointer> found;
    // Walks backwards, so the newest comes first.
    std::copy_if(Notifications.rbegin(), Notifications.rend(), std::back_inserter(found),
                 [type](const auto& one) { return one->Type == type; });
    return found;
}

void NotificationData::RemoveNotificationsOfType(NotificationType type) {
    // A copy is needed, as each removal changes Notifications. It holds the newest first, so
    // walking it backwards removes in the order of adding: for A, B, C the copy is C, B, A, and A
    // goes first.
    std::vector<Pointer> found = GetNotificationsOfType(type);
    std::for_each(found.rbegin(), found.rend(), [this](const Pointer& one) { RemoveNotification(one); });
}

}  // namespace Game
