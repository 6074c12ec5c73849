/*
 * Connects the swipe directions ticked in the scene to the notifier's request.
 */
#include "game/unopened/square/StateChangeRequestNotifier.h"

#include "engine/ui/widgets/SwipeDetector.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(StateChangeRequestNotifier)
REGISTER_COMPONENT(StateChangeClickable)
REGISTER_COMPONENT(SwipableStateChangeRequestNotifier)

void SwipableStateChangeRequestNotifier::OnCreated() {
    auto& swipes = *Owner().Get<Engine::SwipeDetector>();
    // One handler serves all four directions, so each ticked one raises the same command; with
    // none ticked, no swipe does anything.
    const auto request = Platform::Bind<&StateChangeRequestNotifier::Request>(this);
    if (up) swipes.SwipeUp += request;
    if (down) swipes.SwipeDown += request;
    if (left) swipes.SwipeLeft += request;
    if (right) swipes.SwipeRight += request;
}

}  // namespace Game
