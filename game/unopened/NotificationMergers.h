#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "game/data/profile/NotificationData.h"
#include "platform/core/FormatText.h"

// Several notifications of one type become one that counts them.
namespace Game::Utils {

using NotificationList = std::vector<std::shared_ptr<Notification>>;

class AbstractNotificationMerger {
public:
    virtual ~AbstractNotificationMerger() = default;
    virtual std::shared_ptr<Notification> Merge(const NotificationList& notifications) const = 0;  // at least one
};

// Shows the first one alone.
class SingularNotificationMerger : public AbstractNotificationMerger {
public:
    std::shared_ptr<Notification> Merge(const NotificationList& notifications) const override;
};

// A text of the panel, in the player's language.
std::string NotificationText(const std::string& name, std::initializer_list<Platform::FormatValue> values = {});

// "You have 3 new Quizzes"
class DefaultNotificationMerger : public AbstractNotificationMerger {
public:
    DefaultNotificationMerger(std::string title, std::string pluralTitle) : Title(std::move(title)), PluralTitle(std::move(pluralTitle)) {}
    std::string Title, PluralTitle;
    std::shared_ptr<Notification> Merge(const NotificationList& notifications) const override;
};

// "Ana! and 2 others."
class NamedNotificationMerger : public AbstractNotificationMerger {
public:
    using NameOf = std::function<std::string(const Notification&)>;  // empty: there is no name
    NamedNotificationMerger(std::string title, std::string pluralTitle, NameOf getNotificationName)
        : Title(std::move(title)), PluralTitle(std::move(pluralTitle)), GetNotificationName(std::move(getNotificationName)) {}
    std::string Title, PluralTitle;
    NameOf GetNotificationName;
    std::shared_ptr<Notification> Merge(const NotificationList& notifications) const override;
};

}  // namespace Game::Utils
