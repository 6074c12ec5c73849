/*
 * Moves the camera as one step of a state machine or of the tutorial. Begin makes a tween from the
 * camera's transform to the destination and hooks Update to the game's late update, which advances
 * the tween frame by frame. When the tween ends, the hook is taken off first and then Complete
 * reports the end.
 */
#pragma once

#include "engine/framework/fsm/FiniteStateMachine.h"
#include "game/unopened/square/CommunityHubStates.h"
#include "platform/scene/Object.h"

namespace Engine {
class AbstractGameManager;
class ParallelAnimationSequence;
}  // namespace Engine

namespace Game {

// The camera glides from wherever it is to a place of the square.
class CommunityHubStateCameraTransition : public QUEX::FSM::Transition<CommunityHubStates> {
public:
    static constexpr float DEFAULT_TRANSITION_DURATION = 2;  // seconds

    CommunityHubStateCameraTransition(Engine::AbstractGameManager& gameManager, CommunityHubStates from, CommunityHubStates to,
                                      Platform::Object& cameraTransform, Platform::Object& destination,
                                      float duration = DEFAULT_TRANSITION_DURATION)
        : Transition(from, to),
          gameManager(gameManager),
          cameraTransform(&cameraTransform),
          destination(&destination),
          duration(duration) {}

    void Begin() override;

private:
    void Update(float dt);

    Engine::AbstractGameManager& gameManager;
    Platform::Ref<Platform::Object> cameraTransform, destination;
    float duration;
    // Made in Begin. Shared, so that Update's own copy keeps it alive while its end callback runs.
    std::shared_ptr<Engine::ParallelAnimationSequence> tween;
};

}  // namespace Game
