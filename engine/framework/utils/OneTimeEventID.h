/*
 * Numbers the events that are remembered per player and describes them to Boost.Describe, so that
 * code can turn a value into its name.
 */
#pragma once

#include <boost/describe/enum.hpp>

namespace Engine {

// What happens once for each player.
enum class OneTimeEventID {
    None = 0,
    RomanBannerOnboarding = 1,
    InventoryOnboarding = 2,
    UpgradeRoomOnboarding = 3,
    ItemHintOnboarding = 4,
    SecretAreaOnboarding_1 = 5,
    SecretAreaOnboarding_2 = 6,
    RegistrationOnboarding = 7,
    CommunityHubOnBoarding = 8
};
// Only what is listed here is described, so a new enumerator must be added here too.
BOOST_DESCRIBE_ENUM(OneTimeEventID, None, RomanBannerOnboarding, InventoryOnboarding, UpgradeRoomOnboarding, ItemHintOnboarding,
                    SecretAreaOnboarding_1, SecretAreaOnboarding_2, RegistrationOnboarding, CommunityHubOnBoarding)

}  // namespace Engine
