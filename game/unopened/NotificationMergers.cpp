/*
 * Turns a list of notifications of one type into a single one to show. The mergers differ in how
 * they word the name and description, and all build the result through LikeFirst, which reads the
 * front of the list, so the list must not be empty.
 */
#include "game/unopened/NotificationMergers.h"

#include "engine/services/localisation/Localisation.h"

namespace Game::Utils {

static std::shared_ptr<Notification> LikeFirst(const NotificationList& notifications, std::string name, std::string description) {
    // Type and ContentID come from the first notification, so whatever uses the merged one is led
    // to that first item.
    const Notification& first = *notifications.front();
    return std::make_shared<Notification>(std::move(name), std::move(description), first.Type, first.ContentID);
}

std::string NotificationText(const std::string& name, std::initializer_list<Platform::FormatValue> values) {
    return Platform::FormatText(Engine::Localisation::Get().GetTranslation("interface.Notification_" + name), values);
}

std::shared_ptr<Notification> SingularNotificationMerger::Merge(const NotificationList& notifications) const {
    const Notification& first = *notifications.front();
    return LikeFirst(notifications, first.NotificationName, first.NotificationDescription);
}

std::shared_ptr<Notification> DefaultNotificationMerger::Merge(const NotificationList& notifications) const {
    const std::string& name = notifications.size() == 1 ? Title : PluralTitle;
    // One quiz takes Title and three take PluralTitle; the number and the chosen title both go
    // into the "Count" text.
    return LikeFirst(notifications, name, NotificationText("Count", {notifications.size(), name}));
}

std::shared_ptr<Notification> NamedNotificationMerger::Merge(const NotificationList& notifications) const {
    const std::size_t others = notifications.size() - 1;
    const std::string &title = others == 0 ? Title : PluralTitle, name = GetNotificationName(*notifications.front());
    // Without a name there is no sentence to fill, so the title serves as the description too.
    if (name.empty()) return LikeFirst(notifications, title, title);
    return LikeFirst(notifications, title,
                     NotificationText(others == 0   ? "Name"
                                      : others == 1 ? "NameAndOne"
                                                    : "NameAndMore",
                                      {name, others}));
}

}  // namespace Game::Utils
