#include "engine/framework/world/TransitionController.h"

#include "engine/ui/tween/Animations.h"

namespace Engine {

std::shared_ptr<TaskChain> TransitionController::GetInitialisationTasks(Data initData) {
    transitionDataProvider = initData.Shared<ITransitionDataProvider>();
    if (initData && !transitionDataProvider) throw std::bad_cast();
    return AbstractController::GetInitialisationTasks(initData);
}

void TransitionController::PlayTransition() {
    const ITransitionDataProvider& move = *transitionDataProvider;
    Platform::Object* target = move.Target();
    target->Transform.SetPosition(move.StartPosition());
    target->Transform.SetRotation(move.StartRotation());
    transitionAnimation = std::make_shared<ParallelAnimationSequence>();
    transitionAnimation->Add(
        {std::make_shared<MoveAnimation>(target, move.Duration(), move.StartPosition(), move.EndPosition(), Ease::SineInOut),
         std::make_shared<RotateQuarternionAnimation>(target, move.Duration(), move.StartRotation(), move.EndRotation(), Ease::SineInOut)});
    transitionAnimation->Play(Platform::Bind(this, [this] {
        OnTransitionCompleted.Raise();
        Destroy();
    }));
}

void TransitionController::GameUpdate(float dt) {
    AbstractController::GameUpdate(dt);
    if (const auto animation = transitionAnimation) animation->GameUpdate(dt);
}

}  // namespace Engine
