#pragma once

#include "data/profile/NotificationData.h"
#include "data/profile/VornProfile.h"
#include "framework/tasks/AbstractTask.h"

namespace Engine {
class User;
}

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
protected:
    void RunTask() override;
};

}  // namespace Game
