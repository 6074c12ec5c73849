#pragma once

#include "engine/framework/game/Screen.h"
#include "game/unopened/NotificationMergers.h"
#include "platform/screen/Button.h"
#include "platform/screen/Image.h"
#include "platform/screen/LayoutGroup.h"
#include "platform/screen/Text.h"

namespace Game {

namespace NotificationUtility {

// The tint of a row. A name that is no type's has the colour of the unknown ones.
Engine::AssetID GetNotificationBackgroundColour(NotificationType type);
Engine::AssetID GetNotificationBackgroundColour(const std::string& type);

}  // namespace NotificationUtility

struct NotificationPanelArgs : Engine::Args {
    bool UseCamera = false;  // the camera of the canvas stays on
};

class NotificationRowElements : public Platform::Component {
public:
    Platform::Ref<Platform::Button> button;
    Platform::Ref<Platform::Image> ImageBkg, Image;
    Platform::Ref<Platform::Text> NotificationNameText, NotificationDescriptionText;
    COMPONENT(NotificationRowElements, Platform::Component, button, ImageBkg, Image, NotificationNameText, NotificationDescriptionText)
};

class NotificationPanelElements : public Platform::Component {
public:
    Platform::Ref<Platform::RectTransform> notificationsPanel;
    Platform::Ref<Platform::VerticalGroup> layoutGroup;            // of the rows
    Platform::Ref<Platform::RectTransform> notificationIcon;       // a dot on the tab
    Platform::Ref<Platform::RectTransform> notificationContainer;  // the drawer
    Platform::Ref<Platform::Image> background;                     // dims the screen behind
    Platform::Ref<Platform::Button> expandNotificationsButton;     // the tab
    Platform::Ref<Platform::Button> tapOutsideToCloseButton;
    Platform::Ref<Platform::RectTransform> expandNotificationsIcon;  // the tab's arrow
    Platform::Ref<NotificationRowElements> notificationPrefab;
    COMPONENT(NotificationPanelElements, Platform::Component, notificationsPanel, layoutGroup, notificationIcon, notificationContainer,
              background, expandNotificationsButton, tapOutsideToCloseButton, expandNotificationsIcon, notificationPrefab)
};

// A drawer at the right edge with what is new for the player: a row a kind, which leads there. A dot on its tab says that there is
// something that hasn't been seen in it.
class NotificationPanelController : public Engine::Screen<NotificationPanelElements, NotificationPanelArgs> {
public:
    static constexpr int NOTIFICATION_PANEL_CANVAS_SORT_ORDER = 4;  // over what else lies on the city
    static constexpr float NOTIFICATION_PANEL_EXPAND_TIME = 0.2f;   // seconds
    static constexpr float BACKGROUND_FADE_DURATION = 0.25f;        // seconds
    static constexpr int MAX_TOTAL_NOTIFICATIONS = 6;

    NotificationPanelController(Engine::AbstractGameManager& gameManager, AbstractController* parent);

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    void Deactivate() override;

private:
    using Pointer = std::shared_ptr<Notification>;

    void SetupUI() override;
    void ActivateUI() override;

    std::string FollowerName(const Notification& notification) const;
    void GetNotifications();
    Pointer MergeNotifications(NotificationType type) const;
    void FillNotificationsContent();
    void BuildNotification(const Pointer& notification);
    void RefreshSliderNotificationIcon();
    void HandleNotificationsListChanged(const Pointer& notification);
    void RefreshNotification(NotificationType type);

    void HandleNotificationClicked(const Notification& notification);
    void DisplayRewardsForDonations();
    void HandleExpandNotificationsClicked();

    struct Row {
        Pointer Merged;
        Platform::Ref<NotificationRowElements> Element;  // none: there is no room for it
    };
    std::map<NotificationType, Row> rows;
    std::map<NotificationType, std::unique_ptr<Utils::AbstractNotificationMerger>> notificationMergers;
    float notifcationPanelWidth = 0;
    bool notificationsOut = false;
};

}  // namespace Game
