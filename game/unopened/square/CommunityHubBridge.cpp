/*
 * Switches the scene's objects so that only the ways on and the reading matter of one place are
 * active. SquareState passes None when a flight begins and the place itself once the camera has
 * arrived.
 */
#include "game/unopened/square/CommunityHubBridge.h"

#include "game/unopened/square/StateChangeRequestNotifier.h"
#include "platform/render/Camera.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/OpacityGroup.h"

namespace Game {

REGISTER_COMPONENT(CommunityHubBridge)

void CommunityHubBridge::ShowWhatIsAt(CommunityHubStates place) {
    using enum CommunityHubStates;
    for (const auto& notifier : stateChangeNotifiers) notifier->Owner().SetActive(notifier->activatorForState == place);
    // A place without an entry, such as Hub or Book, leaves all six containers inactive; each call
    // sets every one of them, so nothing stays over from the place before.
    for (const auto& [container, where] : {std::pair(&communityFeedContainer, CommunityBoardPublicArea),
                                           {&publicPostContainer, Easel},
                                           {&privatePostContainer, BookLeft},
                                           {&findUserContainer, CommunityBoardFriendArea},
                                           {&newsContainer, Billboard},
                                           {&profileContainer, BookRight}})
        (*container)->SetActive(where == place);
}

}  // namespace Game
