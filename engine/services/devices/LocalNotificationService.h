#pragma once

#include <string>

#include "engine/framework/game/AbstractGameComponent.h"
#include "platform/core/DateTime.h"

namespace Engine {

// Reminders that the device shows while the game is closed.
class LocalNotificationService : public AbstractGameComponent {
public:
    void Schedule(int id, const std::string& title, const std::string& body, const Platform::DateTime& dateTime);
    void CancelAll(int maxId);  // those from 0 to maxId - 1

    COMPONENT(LocalNotificationService, AbstractGameComponent)
};

// Whoever plays again needs no reminder.
class LocalNotificationScheduler {
public:
    static constexpr const char* TITLE = "Vigilors of Olvane";
    static constexpr int REMINDER_COUNT = 3;
    static constexpr int REMINDER_INTERVAL_HOURS = 48;

    explicit LocalNotificationScheduler(LocalNotificationService& service) : service(&service) {}
    void NotifyUserSelected();

private:
    Platform::Ref<LocalNotificationService> service;
};

}  // namespace Engine
