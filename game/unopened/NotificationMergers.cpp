#include "game/unopened/NotificationMergers.h"

namespace Game::Utils {

static std::shared_ptr<Notification> LikeFirst(const NotificationList& notifications, std::string name, std::string description) {
    const Notification& first = *notifications.front();
    return std::make_shared<Notification>(std::move(name), std::move(description), first.Type, first.ContentID);
}

std::shared_ptr<Notification> SingularNotificationMerger::Merge(const NotificationList& notifications) const {
    const Notification& first = *notifications.front();
    return LikeFirst(notifications, first.NotificationName, first.NotificationDescription);
}

std::shared_ptr<Notification> DefaultNotificationMerger::Merge(const NotificationList& notifications) const {
    const std::string& name = notifications.size() == 1 ? Title : PluralTitle;
    return LikeFirst(notifications, name, "You have " + std::to_string(notifications.size()) + " new " + name);
}

std::shared_ptr<Notification> NamedNotificationMerger::Merge(const NotificationList& notifications) const {
    const std::size_t others = notifications.size() - 1;
    const std::string &title = others == 0 ? Title : PluralTitle, name = GetNotificationName(*notifications.front());
    if (name.empty()) return LikeFirst(notifications, title, title);
    const std::string more = others == 0 ? "" : others == 1 ? " and 1 other" : " and " + std::to_string(others) + " others";
    return LikeFirst(notifications, title, name + "!" + more + ".");
}

}  // namespace Game::Utils
