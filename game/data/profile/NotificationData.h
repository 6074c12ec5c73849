/*
 * Holds the player's notifications as one persisted list of shared entries, with an event for
 * additions and another for removals. Lookups go by content ID, mostly together with the type.
 * Each entry carries two marks of its own, one for the panel and one for the content itself, and
 * both begin unset.
 */
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/services/commerce/Product.h"
#include "engine/services/persistence/BasePersistable.h"
#include "platform/core/Event.h"

namespace Game {

enum class NotificationType {
    Unknown = 0,
    BibleStory = 1,
    Vuv = 2,
    Video = 3,
    NewFollower = 4,
    Quiz = 5,
    Register = 6,
    Donation = 7,
    Sticker = 8,
    PrayerPhrase = 9,
    Prompt = 10
};
// Boost.Describe knows only the enumerators that are listed here, so a new type has to be added in
// both places.
BOOST_DESCRIBE_ENUM(NotificationType, Unknown, BibleStory, Vuv, Video, NewFollower, Quiz, Register, Donation, Sticker, PrayerPhrase, Prompt)

// Something new for the player. Screens mark what it is about until it has been seen there.
class Notification : public Engine::BasePersistable {
public:
    Notification() = default;
    Notification(std::string name, std::string description, NotificationType type, std::string contentID)
        : ContentID(std::move(contentID)), Type(type), NotificationName(std::move(name)), NotificationDescription(std::move(description)) {}
    explicit Notification(const Engine::Product& product);

    bool AcknowledgedInPanel = false, Acknowledged = false;
    std::string ContentID;
    NotificationType Type = NotificationType::Unknown;
    std::string NotificationName, NotificationDescription;

    // Sets both marks, so what was acknowledged outright counts as seen in the panel too.
    // AcknowledgeInPanel leaves Acknowledged as it was.
    void Acknowledge() { AcknowledgedInPanel = Acknowledged = true; }
    void AcknowledgeInPanel() { AcknowledgedInPanel = true; }

    PERSISTED(Notification, BasePersistable, AcknowledgedInPanel, Acknowledged, ContentID, Type, NotificationName, NotificationDescription)
};

class NotificationData : public Engine::BasePersistable {
public:
    using Pointer = std::shared_ptr<Notification>;

    std::vector<Pointer> Notifications;  // oldest first
    // Neither event is in the persisted list below: listeners are not stored and must subscribe
    // again in each run.
    Platform::Event<Pointer> OnNotificationAdded, OnNotificationRemoved;

    void AddNotification(Pointer notification);
    void RemoveNotification(const Pointer& notification);
    // The oldest that fits; none when there is none.
    Pointer RemoveNotification(NotificationType type, const std::string& contentID);
    Pointer AcknowledgeNotification(NotificationType type, const std::string& contentID);
    Pointer Get(NotificationType type, const std::string& contentID) const;
    Pointer Get(const std::string& contentID) const;

    std::vector<Pointer> GetNotificationsOfType(NotificationType type) const;  // newest first
    void RemoveNotificationsOfType(NotificationType type);

    PERSISTED(NotificationData, BasePersistable, Notifications)
};

}  // namespace Game
