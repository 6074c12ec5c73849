/*
 * Moves the object with a tween that StartTween makes and OnFrame drives, and raises events for
 * the triggers on the way and for the end.
 */
#include "game/shop/ship/PositionTweenCommand.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(PositionTweenCommand)

void PositionTweenCommand::StartTween() {
    tweener = std::make_shared<Engine::ManualVectorTween>(duration, animationCurve, Owner().Transform.Position(),
                                                          destination->Transform.Position());
    tweener->OnComplete += Platform::Bind(this, [this] {
        tweener = nullptr;
        OnComplete.Raise();
    });
    // OnFrame looks only at the front, so the lowest coefficient must come first.
    std::ranges::stable_sort(triggers, {}, &Engine::CoefficientTriggerMap::Coefficient);
}

void PositionTweenCommand::OnFrame() {
    if (!tweener) return;
    const auto running = tweener;  // its end lets go of it
    Owner().Transform.SetPosition(running->Update(Platform::Time::Delta()));
    if (!tweener || triggers.empty() || tweener->Coefficient < triggers.front().Coefficient) return;
    const std::string due = triggers.front().TriggerName;
    // With triggers at 0.2 and 0.3 and the tween at 0.5, this frame raises only the first.
    triggers.erase(triggers.begin());
    OnCoefficientTriggerChange.Raise(due);
}

}  // namespace Game
