/*
 * Puts an arrow beside an element found through the screen's arguments and lets it swing to and
 * fro. Activation waits for the layout to settle and then makes one call, which reads the target's
 * world rectangle, turns and places the arrow, and starts an endless loop of two moves.
 */
#include "game/unopened/PointyArrowCanvasController.h"

#include "engine/framework/tasks/WaitTasks.h"
#include "platform/render/Graphics.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using Platform::Vector3;

REGISTER_COMPONENT(PointyArrowElements)

// Two frames later what it points at has been laid out.
std::shared_ptr<Engine::TaskChain> PointyArrowCanvasController::GetActivationTasks(Engine::Data activationData) {
    auto chain = Screen::GetActivationTasks(std::move(activationData));
    chain->Add(std::make_shared<Engine::WaitTillEndOfFrameTask>());
    chain->Add(std::make_shared<Engine::WaitTillEndOfFrameTask>());
    chain->AddFunctionCallTask([this] { StartAnimation(); });
    return chain;
}

void PointyArrowCanvasController::StartAnimation() {
    Platform::Object& arrow = elements->Arrow->Owner();
    const auto* target = args->ComponentGrabber->GetComponentRectTransform();
    // Without a target the arrow is hidden and no animation is made.
    arrow.SetActive(target);
    if (!target) return;
    arrow.Transform.SetLocalEuler({0, 0, args->Angle});
    // At angle 0 this points straight up, at 90 to the left. With a screen 1000 high and a
    // fraction of 0.1, the arrow starts 100 from the target's centre.
    const Vector3 away = arrow.Transform.LocalRotation() * Vector3(0, Platform::Graphics::Get().ScreenSize().y, 0);
    arrow.Transform.SetPosition(Vector3(target->WorldRect().Centre(), 0) + away * args->FractionalDistanceFromComponent);
    const Vector3 start = arrow.Transform.LocalPosition(), end = start + away * FRACTIONAL_MOVE_DISTANCE;
    auto& bounce = CreateAndRegisterAnimationSequence(false);
    bounce.Move(&arrow, MOVE_DURATION, start, end, Engine::Ease::SineInOut)
        .Move(&arrow, MOVE_DURATION, end, start, Engine::Ease::SineInOut);
    bounce.Loop();
}

}  // namespace Game
