/*
 * Places trophies around a round shelf and lets one finger turn it. ProcessInput follows the
 * finger from its start on the shelf and sets dragVelocity; GameUpdate turns the shelf by it and
 * lets it fade. The argument object is shared with whoever activates the controller, so its trophy
 * list may be filled until the placing task runs.
 */
#include "game/home/trophies/DisplayRowController.h"

#include <glm/gtc/constants.hpp>

#include "game/data/definitions/GameDefines.h"
#include "game/home/TouchedObject.h"
#include "platform/scene/Loop.h"

using Engine::GameTouchState;

namespace Game {

std::shared_ptr<Engine::TaskChain> DisplayRowController::GetActivationTasks(Engine::Data activationData) {
    args = activationData.Shared<DisplayRowArgs>();
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    // Placed in a task and not at once, because the list may still be empty while the chain is
    // being built.
    chain->AddFunctionCallTask([this] { SetUpTrophyBase(); });
    return chain;
}

// In a circle, each with its front outward.
void DisplayRowController::SetUpTrophyBase() {
    // Four entries lie 90 degrees apart. Empty ones count too, and keep their gap.
    const float step = glm::two_pi<float>() / static_cast<float>(args->TrophyObjects.size());
    float angle = 0;
    for (const auto& trophy : args->TrophyObjects) {
        if (trophy) {
            Platform::Object& object = trophy->Owner();
            object.SetParent(args->DisplayParent.Get(), Platform::KeepPose::Local);
            object.Transform.SetLocalPosition({POSITION_RADIUS * std::cos(angle), 0, POSITION_RADIUS * std::sin(angle)});
            // At angle 0 the trophy stands on the x axis, turned by 90 degrees; at angle 90 it
            // stands on the z axis, turned by 0.
            object.Transform.SetEuler({0, 90 - glm::degrees(angle), 0});
        }
        angle += step;
    }
}

void DisplayRowController::AllowUserInput(bool allow) {
    allowUserInput = allow;
    if (allow) return;
    canDrag = false;
    dragVelocity = 0;  // whoever was taken from it comes back to the same place
}

void DisplayRowController::ProcessInput(Engine::InputState& input) {
    AbstractController::ProcessInput(input);
    if (!allowUserInput) return;
    for (const Engine::GameTouch* touch : input.GameTouches)
        if (!canDrag)
            BeginDrag(*touch);
        else if (touch->FingerID == swipeFingerID)
            Drag(*touch);
}

void DisplayRowController::BeginDrag(const Engine::GameTouch& touch) {
    if (touch.TouchState != GameTouchState::Began) return;
    const Platform::Camera& camera = *args->TrophyCamera->CameraComponent;
    // Only a touch that hits this very shelf starts a drag; on a miss canDrag stays false and the
    // next touch is tried.
    canDrag = TouchedObject(camera, touch.TouchPosition, GameDefines::TrophyDisplayShelfLayer()) == args->DisplayParent.Get();
    swipeFingerID = touch.FingerID;
    previousTouchPosition = touch.TouchPosition;
}

void DisplayRowController::Drag(const Engine::GameTouch& touch) {
    canDrag = touch.IsDown();
    // The old position is replaced at each step, so the threshold applies to the way since the
    // last one, not to the whole swipe.
    const float way = touch.TouchPosition.x - std::exchange(previousTouchPosition, touch.TouchPosition).x;
    // Only the direction of the way counts, not its length: 25 pixels to the right in a step of
    // 0.02 seconds give -3.6 degrees, and so do 60.
    if (touch.TouchState == GameTouchState::Moved && std::abs(way) > DRAG_THRESHOLD)
        dragVelocity = std::copysign(DRAG_SPEED * Platform::Time::Delta(), -way);
}

void DisplayRowController::GameUpdate(float dt) {
    AbstractController::GameUpdate(dt);
    if (dragVelocity == 0) return;
    args->DisplayParent->Transform.Turn(args->DisplayParent->Transform.Up(), dragVelocity);
    // With dt at 0.02 the factor is 0.18, so 3.6 degrees become about 2.95 for the next update.
    dragVelocity = Platform::Maths::Lerp(dragVelocity, 0, dt * DRAG_SPEED * DAMPENING);
}

}  // namespace Game
