#pragma once

#include <memory>

#include "engine/ui/tween/Ease.h"
#include "platform/core/Event.h"
#include "platform/core/Maths.h"
#include "platform/scene/Object.h"

namespace Engine {

// Base of every tween. Nothing advances by itself: whoever holds an animation calls GameUpdate. Always held by shared_ptr, since its
// callbacks may end its owner.
class TweenedAnimation : public Platform::Referable, public std::enable_shared_from_this<TweenedAnimation> {
public:
    using Callback = Platform::Callback<void()>;

    explicit TweenedAnimation(bool destroyOnComplete = true) : DestroyOnComplete(destroyOnComplete) {}

    bool DestroyOnComplete;  // for the owner
    bool IsPlaying = false;
    bool IsLooping = false;
    Platform::Event<> OnComplete;  // at every completion, after the callback

    virtual void GameUpdate(float dt) = 0;
    virtual void Play(Callback onComplete = {}) = 0;
    virtual void Loop();             // plays over and over; only what takes time
    virtual void Abort();            // stops where it is, tells nobody
    virtual void End() { Abort(); }  // timed ones jump to their end and complete

protected:
    void Begin(Callback onComplete);
    void Complete();

private:
    Callback callback;
};

using AnimationPointer = std::shared_ptr<TweenedAnimation>;

// Lasts `duration` seconds.
class TimedAnimation : public TweenedAnimation {
public:
    TimedAnimation(Platform::Object* targetObject, float duration) : TargetObject(targetObject), duration(duration) {}

    Platform::Ref<Platform::Object> TargetObject;
    Platform::Transform& TargetTransform() const { return TargetObject->Transform; }
    Platform::RectTransform* TargetRectTransform() const { return TargetObject->Rect(); }  // of a screen element, else none

    float Progress() const { return duration == 0 ? 1 : std::clamp(currentTime / duration, 0.0f, 1.0f); }
    bool IsCompleted() const { return Progress() >= 1; }

    void Play(Callback onComplete = {}) override;
    void GameUpdate(float dt) override;
    void End() override;

protected:
    virtual void Update(float progress) = 0;  // applies the value of this moment

private:
    // What it animates may be gone before it ends; the time goes on, and whoever waits is told.
    void Apply(float progress);

    float duration;
    float currentTime = 0;
};

class EasedAnimation : public TimedAnimation {
public:
    EasedAnimation(Platform::Object* targetObject, float duration, EasingFunction easingFunction = {})
        : TimedAnimation(targetObject, duration), easingFunction(easingFunction ? std::move(easingFunction) : Ease::Linear) {}

protected:
    template <class T>
    T Eased(const T& from, const T& to, float progress) const {
        return InterpolateEased(from, to, easingFunction(progress));
    }
    template <class T>
    static T InterpolateEased(const T& from, const T& to, float ease) {
        return from + (to - from) * ease;
    }
    static int InterpolateEased(int from, int to, float ease);  // halves go to the even neighbour
    static Platform::Quaternion InterpolateEased(const Platform::Quaternion& from, const Platform::Quaternion& to, float ease) {
        return Platform::Maths::NormalisedLerp(from, to, ease);
    }

private:
    EasingFunction easingFunction;
};

}  // namespace Engine
