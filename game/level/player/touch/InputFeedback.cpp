/*
 * Drives two child sprites, a cross that pulses until its countdown ends and an arrow that bobs
 * until it is hidden. OnStart has to run first, as it finds the sprites and keeps the cross's
 * scale. After that the Show methods place a sprite, switch it on and set its timer, and OnFrame
 * moves on whichever is active.
 */
#include "game/level/player/touch/InputFeedback.h"

#include "platform/render/SpriteRenderer.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(InputFeedback)

void InputFeedback::OnStart() {
    crossSpriteRenderer = Owner().Child("CrossSprite")->Get<SpriteRenderer>();
    arrowSpriteRenderer = Owner().Child("ArrowSprite")->Get<SpriteRenderer>();
    originalCrossScale = crossSpriteRenderer->Owner().Transform.LocalScale();
    crossSpriteRenderer->Owner().SetActive(false);
    HideArrow();
}

void InputFeedback::OnFrame() {
    if (crossSpriteRenderer->Owner().Active()) UpdateCross(Time::Delta());
    if (arrowSpriteRenderer->Owner().Active()) UpdateArrow(Time::Delta());
}

void InputFeedback::ShowCrossAt(Vector2 position) {
    constexpr float BEFORE_THE_LEVEL = -2.1f;
    Object& cross = crossSpriteRenderer->Owner();
    cross.Transform.SetPosition({position.x, position.y, BEFORE_THE_LEVEL});
    cross.Transform.SetLocalScale(originalCrossScale);
    cross.SetActive(true);
    crossTimer = DURATION;
}

void InputFeedback::HideCross() {
    // Only the remainder of a pulse length is left: 1.5 s becomes 0.3 s. The switching off itself
    // is left to UpdateCross.
    if (crossTimer > CROSS_ANIMATION_SPEED) crossTimer = std::fmod(crossTimer, CROSS_ANIMATION_SPEED);
}

void InputFeedback::UpdateCross(float dt) {
    crossTimer -= dt;
    // Runs between 0.5 and 1: with 0.2 s left it is 0.2 / 0.4 / 2 + 0.5 = 0.75. The last step can
    // take the timer below zero, hence the max.
    const float pulse = Maths::PingPong(std::max(crossTimer, 0.0f), CROSS_ANIMATION_SPEED) / CROSS_ANIMATION_SPEED / 2 + 0.5f;
    crossSpriteRenderer->color = {1, 1, 1, pulse};
    // Reckoned from the kept scale, not from the present one, else the cross would grow with each
    // frame.
    crossSpriteRenderer->Owner().Transform.SetLocalScale(originalCrossScale + Vector3(pulse, pulse, 1));
    if (crossTimer <= 0) crossSpriteRenderer->Owner().SetActive(false);
}

void InputFeedback::ShowArrowAt(Vector3 position) {
    arrowSpriteRenderer->Owner().Transform.SetPosition(position);
    arrowSpriteRenderer->Owner().SetActive(true);
    // At time 0 the height is 0, so the given position is the lowest point of the bobbing.
    arrowTimer = 0;
}

void InputFeedback::HideArrow() {
    arrowSpriteRenderer->Owner().SetActive(false);
}

// The way is measured from where the arrow was put, so that it stays there however many frames are drawn.
void InputFeedback::UpdateArrow(float dt) {
    const auto height = [](float time) { return Maths::PingPong(time, ARROW_ANIMATION_SPEED); };
    const float rise = height(arrowTimer + dt) - height(arrowTimer);
    arrowTimer += dt;
    Platform::Transform& arrow = arrowSpriteRenderer->Owner().Transform;
    arrow.SetPosition(arrow.Position() + Vector3(0, rise, 0));
}

}  // namespace Game
