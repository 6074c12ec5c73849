#pragma once

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class SpriteRenderer;
}

namespace Game {

// Shows where the player has touched the level: a cross that pulses for a moment, or an arrow that bobs. They are its children
// "CrossSprite" and "ArrowSprite".
class InputFeedback : public Platform::Component {
public:
    static constexpr float DURATION = 2, CROSS_ANIMATION_SPEED = 0.4f, ARROW_ANIMATION_SPEED = 0.2f;  // seconds

    void ShowCrossAt(Platform::Vector2 position);
    void HideCross();  // after its present pulse
    void ShowArrowAt(Platform::Vector3 position);
    void HideArrow();

    void OnStart() override;
    void OnFrame() override;

    COMPONENT(InputFeedback, Platform::Component, HideCross, HideArrow)

private:
    void UpdateCross(float dt);
    void UpdateArrow(float dt);

    Platform::Ref<Platform::SpriteRenderer> crossSpriteRenderer, arrowSpriteRenderer;
    Platform::Vector3 originalCrossScale = {1, 1, 1};
    float crossTimer = 0, arrowTimer = 0;
};

}  // namespace Game
