#pragma once

namespace Game {

class NotificationData;

// Whether something new waits behind a button.
namespace NotificationHelper {

bool NotificationsExistForSpireButton(const NotificationData& data);  // a story to play or to read, a quiz, a film
bool NotificationExistsForMyStory(const NotificationData& data);      // a new follower

}  // namespace NotificationHelper
}  // namespace Game
