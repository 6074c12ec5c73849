#pragma once

#include "platform/core/Curve.h"
#include "platform/core/Ref.h"
#include "platform/render/Texture.h"
#include "platform/scene/RectTransform.h"

namespace Engine {

// One small light on its way over the screen.
class AnimatedFirebug {
public:
    static constexpr float FIREBUG_SPRITE_TO_SCREEN_HEIGHT_RATIO = 0.07f;
    // When it is about halfway, as a part of its time: earlier upwards than sideways, so the path bends.
    static constexpr float X_MIDPOINT = 0.5f, Y_MIDPOINT = 0.35f;
    static constexpr float MIDPOINT_VARIANCE = 0.1f;

    AnimatedFirebug(Platform::RectTransform& rootTransform, std::shared_ptr<Platform::Sprite> firebugSprite);
    ~AnimatedFirebug();

    void Setup(Platform::Vector3 start, Platform::Vector3 end, float duration, float scale);
    void GameUpdate(float dt);
    bool IsComplete() const { return progress >= duration; }
    void Hide();

private:
    static Platform::Curve BuildRandomCurve(float duration, float start, float end, float midpoint);
    void Place();

    Platform::Ref<Platform::Object> firebug;
    float progress = 0, duration = 0;  // seconds
    Platform::Curve xCurve, yCurve;
};

}  // namespace Engine
