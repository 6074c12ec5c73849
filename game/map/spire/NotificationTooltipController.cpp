#include "game/map/spire/NotificationTooltipController.h"

#include "game/data/profile/VornProfile.h"
#include "game/manager/GameManager.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using Platform::Bind;

REGISTER_COMPONENT(NotificationTooltip)

std::shared_ptr<Engine::TaskChain> NotificationTooltipController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(activationData);
    chain->AddFunctionCallTask([this, activationData] { Setup(activationData.As<Platform::Object>()); });
    return chain;
}

void NotificationTooltipController::Setup(Platform::Object& root) {
    const auto found = root.GetAllBelow<NotificationTooltip>();
    tooltips.assign(found.begin(), found.end());
    for (NotificationTooltip* tooltip : found) Update(*tooltip);
    NotificationData& news = AsGameManager(gameManager).Profile().NotificationData;
    news.OnNotificationAdded += Bind<&NotificationTooltipController::UpdateNotificationStatus>(this);
    news.OnNotificationRemoved += Bind<&NotificationTooltipController::UpdateNotificationStatus>(this);
}

void NotificationTooltipController::UpdateNotificationStatus(const std::shared_ptr<Notification>& notification) {
    UpdateNotificationsOfType(notification->Type);
}

void NotificationTooltipController::UpdateNotificationsOfType(NotificationType type) {
    for (const auto& tooltip : tooltips)
        if (tooltip && tooltip->notificationType == type) Update(*tooltip);
}

void NotificationTooltipController::Update(NotificationTooltip& tooltip) const {
    const auto news = AsGameManager(gameManager).Profile().NotificationData.GetNotificationsOfType(tooltip.notificationType);
    tooltip.Owner().SetActive(
        std::ranges::any_of(news, [&](const auto& notification) { return !tooltip.hideIfAcknowledged || !notification->Acknowledged; }));
}

void NotificationTooltipController::Deactivate() {
    AbstractController::Deactivate();
    NotificationData& news = AsGameManager(gameManager).Profile().NotificationData;
    news.OnNotificationAdded -= Bind<&NotificationTooltipController::UpdateNotificationStatus>(this);
    news.OnNotificationRemoved -= Bind<&NotificationTooltipController::UpdateNotificationStatus>(this);
}

}  // namespace Game
