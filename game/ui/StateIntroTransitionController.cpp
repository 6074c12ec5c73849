#include "game/ui/StateIntroTransitionController.h"

#include "engine/framework/world/TransitionController.h"
#include "platform/render/Camera.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/OpacityGroup.h"

using Platform::Bind;

namespace Game {

REGISTER_COMPONENT(IStateIntroTransition)

std::shared_ptr<Engine::TaskChain> StateIntroTransitionController::GetInitialisationTasks(Engine::Data initData) {
    using Engine::TransitionDataProvider;
    introTransitionData = &initData.As<IStateIntroTransition>();
    const IStateIntroTransition& intro = *introTransitionData;
    const auto flight = std::make_shared<TransitionDataProvider>(
        intro.mainCamera->Owner(), TransitionDataProvider::Pose::Of(*intro.cameraStartTransform),
        TransitionDataProvider::Pose::Of(*intro.cameraEndTransform), intro.cameraTransitionDuration);
    auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
    introTransitionController = &CreateController<Engine::TransitionController>();
    introTransitionController->OnTransitionCompleted += Bind(this, [this] {
        OnTransitionCompleted.Raise();
        cameraArrived = true;
        EndWhenOver();
    });
    chain->Add(introTransitionController->GetInitialisationTasks(flight));
    return chain;
}

std::shared_ptr<Engine::TaskChain> StateIntroTransitionController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->Add(introTransitionController->GetActivationTasks());
    chain->AddFunctionCallTask([this] { StartIntroTransition(); });
    return chain;
}

void StateIntroTransitionController::StartIntroTransition() {
    IStateIntroTransition& intro = *introTransitionData;
    intro.introCanvasGroup->alpha = 1;
    intro.introCanvasGroup->blocksPointer = intro.introCanvasGroup->interactable = true;
    Platform::Object& overlay = intro.introCanvasGroup->Owner();

    const auto fade = std::make_shared<Engine::AnimationSequence>();
    fade->Wait(intro.introTransitionDelay).Fade(&overlay, intro.introTransitionDuration, 1, 0);
    const auto flight = std::make_shared<Engine::AnimationSequence>();
    flight->Wait(intro.introTransitionDelay * intro.cameraStartOffsetFractionThrough).Call([this] {
        introTransitionController->PlayTransition();
    });
    transitionInAnimation = std::make_shared<Engine::ParallelAnimationSequence>();
    transitionInAnimation->Add({fade, flight});
    const auto over = [this, group = intro.introCanvasGroup] {
        transitionInAnimation = nullptr;
        if (group) group->Owner().SetActive(false);
        EndWhenOver();
    };
    transitionInAnimation->Play(Bind(this, over));
}

void StateIntroTransitionController::EndWhenOver() {
    if (!transitionInAnimation && cameraArrived) Destroy();
}

void StateIntroTransitionController::GameUpdate(float dt) {
    AbstractController::GameUpdate(dt);
    if (const auto animation = transitionInAnimation) animation->GameUpdate(dt);
}

}  // namespace Game
