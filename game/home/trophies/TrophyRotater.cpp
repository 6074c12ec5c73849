/*
 * Turns its owner under one finger and lets the movement fade out. ProcessInput finds the finger
 * and keeps its direction in inputRotation; OnFrame turns by that and shrinks it. Other fingers
 * are ignored while one drags.
 */
#include "game/home/trophies/TrophyRotater.h"

#include "game/data/definitions/GameDefines.h"
#include "game/home/TouchedObject.h"
#include "platform/physics/Collider.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

REGISTER_COMPONENT(TrophyRotater)

using Engine::GameTouchState;

Platform::Vector3 TrophyRotater::Middle() const {
    return Owner().Transform.ToWorld(Owner().Get<Platform::Collider>()->Centre);
}

void TrophyRotater::ProcessInput(const Engine::InputState& input, const Platform::Camera& camera) {
    if (!AllowRotation) return;
    for (const Engine::GameTouch* touch : input.GameTouches)
        if (!dragEnabled)
            BeginDrag(*touch, camera);
        else if (touch->FingerID == dragFingerID)
            Drag(*touch);
}

void TrophyRotater::BeginDrag(const Engine::GameTouch& touch, const Platform::Camera& camera) {
    if (touch.TouchState != GameTouchState::Began) return;
    // A finger that goes down beside the owner starts no drag, even if it slides onto it later.
    dragEnabled = TouchedObject(camera, touch.TouchPosition, GameDefines::TrophyLayerMask()) == &Owner();
    dragFingerID = touch.FingerID;
    previousTouchPosition = touch.TouchPosition;
}

void TrophyRotater::Drag(const Engine::GameTouch& touch) {
    dragEnabled = touch.IsDown();
    // The exchange stores the new position even when the next line returns, so each way is
    // measured from the step before.
    const Platform::Vector2 way = touch.TouchPosition - std::exchange(previousTouchPosition, touch.TouchPosition);
    if (touch.TouchState != GameTouchState::Moved || way == Platform::Vector2(0, 0)) return;
    const Platform::Vector2 direction = glm::normalize(way);
    // The axis lies across the finger's way: from (100, 100) to (103, 104) the direction is (0.6,
    // 0.8) and this becomes (0.8, 0.6, 0). Its length is 1 however far the finger went.
    inputRotation = {direction.y, direction.x, 0};
}

void TrophyRotater::OnFrame() {
    const float speed = glm::length(inputRotation);
    // Without the test for 0 the next line would divide by it.
    if (!AllowRotation || speed == 0) return;
    Owner().Transform.TurnAround(Middle(), -inputRotation / speed, ROTATION_SPEED * speed * Platform::Time::Delta());
    // At 60 frames a second the share is 180 * 0.15 / 60 = 0.45: a turn of 3 degrees in one frame
    // is followed by 1.65 in the next.
    inputRotation = Platform::Maths::Lerp(inputRotation, {0, 0, 0}, Platform::Time::Delta() * ROTATION_SPEED * ROTATION_DAMPNER);
}

}  // namespace Game
