/*
 * Plays one timed move of an object between two poses. GetInitialisationTasks must have stored the
 * provider before PlayTransition, which builds the animation that GameUpdate then advances. At the
 * end the listeners are told before the controller destroys itself.
 */
#include "engine/framework/world/TransitionController.h"

#include "engine/ui/tween/Animations.h"

namespace Engine {

std::shared_ptr<TaskChain> TransitionController::GetInitialisationTasks(Data initData) {
    transitionDataProvider = initData.Shared<ITransitionDataProvider>();
    // Data of another type fails at once; empty data passes here, and PlayTransition throws later.
    if (initData && !transitionDataProvider) throw std::bad_cast();
    return AbstractController::GetInitialisationTasks(initData);
}

std::shared_ptr<ParallelAnimationSequence> MakeTransition(const ITransitionDataProvider& move) {
    Platform::Object* target = move.Target();
    auto transition = std::make_shared<ParallelAnimationSequence>();
    // Both parts share duration and easing, so the way and the turn end together.
    transition->Add(
        {std::make_shared<MoveAnimation>(target, move.Duration(), move.StartPosition(), move.EndPosition(), Ease::SineInOut),
         std::make_shared<RotateQuarternionAnimation>(target, move.Duration(), move.StartRotation(), move.EndRotation(), Ease::SineInOut)});
    return transition;
}

void TransitionController::PlayTransition() {
    if (!transitionDataProvider || !transitionDataProvider->Target()) throw std::logic_error(Name() + " has nothing to move.");
    const ITransitionDataProvider& move = *transitionDataProvider;
    move.Target()->Transform.SetPosition(move.StartPosition());
    move.Target()->Transform.SetRotation(move.StartRotation());
    transitionAnimation = MakeTransition(move);
    transitionAnimation->Play(Platform::Bind(this, [this] {
        OnTransitionCompleted.Raise();
        Destroy();
    }));
}

void TransitionController::GameUpdate(float dt) {
    AbstractController::GameUpdate(dt);
    // The local pointer keeps the animation alive through its own update, in which its completion
    // may destroy the controller.
    if (const auto animation = transitionAnimation) animation->GameUpdate(dt);
}

}  // namespace Engine
