#pragma once

#include "engine/framework/game/AbstractController.h"
#include "game/data/profile/NotificationData.h"

namespace Game {

// A sign, for example over a house: it is shown while there is news of its kind.
class NotificationTooltip : public Platform::Component {
public:
    NotificationType notificationType = NotificationType::Unknown;
    bool hideIfAcknowledged = false;  // only while some of it hasn't been seen yet
    COMPONENT(NotificationTooltip, Platform::Component, notificationType, hideIfAcknowledged)
};

// Shows and hides the signs of a scene or a screen as the player's notifications come and go.
class NotificationTooltipController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    // The object below which the signs stand, hidden or not.
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

private:
    void Setup(Platform::Object& root);
    void UpdateNotificationStatus(const std::shared_ptr<Notification>& notification);
    void UpdateNotificationsOfType(NotificationType type);
    void Update(NotificationTooltip& tooltip) const;

    std::vector<Platform::Ref<NotificationTooltip>> tooltips;
};

}  // namespace Game
