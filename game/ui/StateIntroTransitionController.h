#pragma once

#include "engine/framework/game/AbstractController.h"
#include "platform/scene/ComponentType.h"

namespace Engine {
class ParallelAnimationSequence;
class TransitionController;
}  // namespace Engine
namespace Platform {
class Camera;
class OpacityGroup;
}  // namespace Platform

namespace Game {

// What a scene says of the way in: a picture over the whole screen fades, while the camera flies to its first place.
class IStateIntroTransition : public Platform::Component {
public:
    Platform::Ref<Platform::OpacityGroup> introCanvasGroup;
    float introTransitionDelay = 0, introTransitionDuration = 0;  // seconds
    Platform::Ref<Platform::Camera> mainCamera;
    Platform::Ref<Platform::Object> cameraStartTransform, cameraEndTransform;
    float cameraStartOffsetFractionThrough = 0;  // the part of the delay after which the camera starts
    float cameraTransitionDuration = 0;          // seconds

    COMPONENT(IStateIntroTransition, Platform::Component, introCanvasGroup, introTransitionDelay, introTransitionDuration, mainCamera,
              cameraStartTransform, cameraEndTransform, cameraStartOffsetFractionThrough, cameraTransitionDuration)
};

// Plays it once, and ends itself when both are over. Initialised with an IStateIntroTransition.
class StateIntroTransitionController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    Platform::Event<> OnTransitionCompleted;  // the camera has arrived; the picture may still fade

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void GameUpdate(float dt) override;

private:
    void StartIntroTransition();
    void EndWhenOver();

    Platform::Ref<IStateIntroTransition> introTransitionData;
    Platform::Ref<Engine::TransitionController> introTransitionController;
    std::shared_ptr<Engine::ParallelAnimationSequence> transitionInAnimation;  // none when the picture has faded
    bool cameraArrived = false;
};

}  // namespace Game
