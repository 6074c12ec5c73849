#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "engine/services/web/ContactTasks.h"
#include "game/data/profile/NotificationData.h"
#include "game/data/profile/VornProfile.h"

namespace Game {

using NotificationTask = Engine::AbstractTask<NotificationData::Pointer>;

class AddNotificationTask : public NotificationTask {
public:
    explicit AddNotificationTask(Notification notification) : notification(std::make_shared<Notification>(std::move(notification))) {}

protected:
    void RunTask() override;

private:
    NotificationData::Pointer notification;
};

class RemoveNotificationTask : public NotificationTask {
public:
    RemoveNotificationTask(NotificationType type, std::string contentID) : type(type), contentID(std::move(contentID)) {}

protected:
    void RunTask() override;

private:
    NotificationType type;
    std::string contentID;
};

class AcknowledgeNotificationTask : public NotificationTask {
public:
    AcknowledgeNotificationTask(NotificationType type, std::string contentID) : type(type), contentID(std::move(contentID)) {}

protected:
    void RunTask() override;

private:
    NotificationType type;
    std::string contentID;
};

// Tells of firebugs that other players have given.
class CreateNewDonationNotificationsTask : public Engine::AbstractTask<Engine::Data> {
public:
    // The firebugs that such a notification tells of, and the ids of their transactions.
    static std::pair<int, std::vector<int>> ConvertNotificationToDonations(const Notification& notification);

protected:
    void RunTask() override;
};

// Tells of players who have begun to follow this one. The result comes with the service's list.
class CreateNewFollowerNotificationsTask : public Engine::AbstractTask<std::vector<Engine::ContactPointer>> {
public:
    CreateNewFollowerNotificationsTask();

protected:
    void RunTask() override;

private:
    void OnFollowersReceived(const Engine::ContactList::Contacts& known);

    std::shared_ptr<Engine::User> user;
};

}  // namespace Game
