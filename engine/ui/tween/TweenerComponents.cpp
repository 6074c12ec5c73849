/*
 * Advances two kinds of tween by the time of each frame and hands the value on, to a picture's
 * colour or to a function of the caller. The first switches itself off when its time is up; the
 * second goes by the completion of the tween inside it.
 */
#include "engine/ui/tween/TweenerComponents.h"

#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/Image.h"

namespace Engine {

REGISTER_COMPONENT(ImageColorTweener)
REGISTER_COMPONENT(SimpleUITweener)

void ImageColorTweener::ActivateTweener() {
    time = 0;
    tweenerActive = true;
}

void ImageColorTweener::OnFrame() {
    if (!tweenerActive) return;
    time += Platform::Time::Delta();
    // Without a picture the time still runs, so one that is set later joins in the middle.
    if (!image) return;
    // Settled before the division, so a duration of 0 goes straight to the target colour.
    tweenerActive = time < duration;
    image->color = tweenerActive
                       ? Platform::Maths::Lerp(startingColor, targetColor, Easing::Ease(time / duration, easeDirection, easingType))
                       : targetColor;
}

void SimpleUITweener::Tween(Platform::Vector2 from, Platform::Vector2 to, float duration, const Platform::Curve& curve, Updater uiUpdater,
                            Platform::Callback<void()> onComplete) {
    updateAction = std::move(uiUpdater);
    if (onComplete) OnComplete += std::move(onComplete);
    vectorTween = std::make_shared<ManualVectorTween>(duration, curve, Platform::Vector3(from, 0), Platform::Vector3(to, 0));
    vectorTween->OnComplete += Platform::Bind(this, [this] { isTweenComplete = true; });
}

void SimpleUITweener::OnFrame() {
    if (!vectorTween || isTweenComplete) return;
    const Platform::Vector2 value(vectorTween->Update(Platform::Time::Delta()));
    if (updateAction) updateAction(value);
    // Raised only after the updater has had the value of this frame.
    if (isTweenComplete) OnComplete.Raise();
}

}  // namespace Engine
