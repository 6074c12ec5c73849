#pragma once

#include "game/unopened/square/CommunityHubStates.h"
#include "platform/scene/ComponentType.h"

namespace Engine {
class SwipeDetector;
}

namespace Game {

// A way on from one place of the square. Its object is there only while the camera rests at that place.
class StateChangeRequestNotifier : public Platform::Component {
public:
    CommunityHubStates activatorForState = CommunityHubStates::None;
    CommunityFiniteStateMachineCommands command = CommunityFiniteStateMachineCommands::Back;

    Platform::Event<CommunityFiniteStateMachineCommands> OnStateChangeRequest;

    void Request() { OnStateChangeRequest.Raise(command); }

    COMPONENT(StateChangeRequestNotifier, Platform::Component, activatorForState, command, Request)
};

// Goes on when its object is tapped. It needs a collider, or a button that calls Request.
class StateChangeClickable : public StateChangeRequestNotifier {
public:
    void OnClicked() override { Request(); }
    COMPONENT(StateChangeClickable, StateChangeRequestNotifier)
};

// Goes on when a finger is drawn over its element in one of these directions. It needs a SwipeDetector beside it.
class SwipableStateChangeRequestNotifier : public StateChangeRequestNotifier {
public:
    bool up = false, down = false, left = false, right = false;

    void OnCreated() override;

    COMPONENT(SwipableStateChangeRequestNotifier, StateChangeRequestNotifier, up, down, left, right)
};

}  // namespace Game
