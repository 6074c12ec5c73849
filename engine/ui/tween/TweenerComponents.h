/*
 * Offers two components that change values over time from their OnFrame. One blends a picture's
 * colour with an easing chosen by type and direction, and can be started again. The other follows
 * a curve through a ManualVectorTween and gives each value to the function passed to Tween, which
 * must be called before anything moves.
 */
#pragma once

#include "engine/framework/world/ManualVectorTween.h"
#include "engine/ui/tween/Easing.h"
#include "platform/scene/ComponentType.h"

namespace Platform {
class Image;
}

namespace Engine {

// Changes a picture's colour over time.
class ImageColorTweener : public Platform::Component {
public:
    Platform::Color startingColor = {0, 1, 0, 1}, targetColor = {0, 1, 0, 1};
    float duration = 0;  // seconds
    // Cleared by OnFrame once the time reaches the duration; setting it by hand does not reset the
    // time.
    bool tweenerActive = false;
    Platform::Ref<Platform::Image> image;
    EasingType easingType = EasingType::Linear;
    EaseDirection easeDirection = EaseDirection::In;

    void ActivateTweener();
    void DeactivateTweener() { tweenerActive = false; }
    void OnFrame() override;

    COMPONENT(ImageColorTweener, Platform::Component, startingColor, targetColor, duration, tweenerActive, image, easingType, easeDirection,
              ActivateTweener, DeactivateTweener)

private:
    float time = 0;
};

// Moves a pair of values along a curve, once: each move takes a new component.
class SimpleUITweener : public Platform::Component {
public:
    using Updater = std::function<void(Platform::Vector2)>;

    Platform::Event<> OnComplete;

    void Tween(Platform::Vector2 from, Platform::Vector2 to, float duration, const Platform::Curve& curve, Updater uiUpdater,
               Platform::Callback<void()> onComplete = {});
    float Coefficient() const { return vectorTween ? vectorTween->Coefficient : 0; }  // what the curve has reached
    void OnFrame() override;

    COMPONENT(SimpleUITweener, Platform::Component)

private:
    std::shared_ptr<ManualVectorTween> vectorTween;
    Updater updateAction;
    // Set when vectorTween completes and not cleared, so OnFrame rests from then on.
    bool isTweenComplete = false;
};

}  // namespace Engine
