/*
 * Answers whether a profile holds notifications of certain types that are not yet acknowledged;
 * the two public functions differ only in the types they pass to IsAnyNew.
 */
#include "game/unopened/NotificationHelper.h"

#include <algorithm>

#include "game/data/profile/NotificationData.h"

namespace Game {

static bool IsAnyNew(const NotificationData& data, std::initializer_list<NotificationType> types) {
    // The search stops at the first match, and an empty list gives false. AcknowledgedInPanel
    // plays no part here.
    return std::ranges::any_of(data.Notifications,
                               [&](const auto& one) { return !one->Acknowledged && std::ranges::find(types, one->Type) != types.end(); });
}

bool NotificationHelper::NotificationsExistForSpireButton(const NotificationData& data) {
    return IsAnyNew(data, {NotificationType::Vuv, NotificationType::BibleStory, NotificationType::Quiz, NotificationType::Video});
}
bool NotificationHelper::NotificationExistsForMyStory(const NotificationData& data) {
    return IsAnyNew(data, {NotificationType::NewFollower});
}

}  // namespace Game
