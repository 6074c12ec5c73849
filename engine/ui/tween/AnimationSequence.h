#pragma once

#include <vector>

#include "engine/ui/tween/TweenedAnimation.h"

namespace Platform {
class SpriteRenderer;
}

namespace Engine {

// Steps that play one after another, strung together by the functions below:
//
//     sequence->Fade(panel, 0.2f, 0, 1).Wait(1).Call([this] { ShowNext(); }).Play();
//
// Durations are in seconds; positions, scales and angles are local. Without an easing a step is linear.
class AnimationSequence : public TweenedAnimation {
public:
    using Object = Platform::Object;
    using Vector3 = Platform::Vector3;

    explicit AnimationSequence(bool destroyOnComplete = true) : TweenedAnimation(destroyOnComplete) {}

    std::vector<AnimationPointer> Animations;
    int AnimationsCompleted = 0;  // in this play; also the index of the step that plays

    AnimationSequence& Add(const std::vector<AnimationPointer>& animations);
    AnimationSequence& Insert(int index, AnimationPointer animation);
    AnimationSequence& Parallel(const std::vector<AnimationPointer>& animations);  // these play together, as one step

    AnimationSequence& Move(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing = {});
    AnimationSequence& MoveTo(Object* target, float duration, Vector3 to, EasingFunction easing = {});  // from where it is when it starts
    AnimationSequence& MoveRelative(Object* target, float duration, Vector3 way, EasingFunction easing = {});

    AnimationSequence& Scale(Object* target, float duration, float from, float to, EasingFunction easing = {});
    AnimationSequence& Scale(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing = {});
    // The other two axes keep the scale that they have now.
    AnimationSequence& ScaleX(Object* target, float duration, float from, float to, EasingFunction easing = {});
    AnimationSequence& ScaleY(Object* target, float duration, float from, float to, EasingFunction easing = {});
    AnimationSequence& ScaleZ(Object* target, float duration, float from, float to, EasingFunction easing = {});

    AnimationSequence& Rotate(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing = {});
    AnimationSequence& RotateX(Object* target, float duration, float from, float to, EasingFunction easing = {});
    AnimationSequence& RotateY(Object* target, float duration, float from, float to, EasingFunction easing = {});
    AnimationSequence& RotateZ(Object* target, float duration, float from, float to, EasingFunction easing = {});

    AnimationSequence& Fade(Object* element, float duration, float from, float to, EasingFunction easing = {});
    AnimationSequence& FadeTo(Object* element, float duration, float to, EasingFunction easing = {});
    AnimationSequence& FadeTo(Platform::SpriteRenderer& renderer, float duration, float to, EasingFunction easing = {});

    AnimationSequence& Wait(float duration);
    AnimationSequence& Call(std::function<void()> action);
    AnimationSequence& Activate(Object* target, bool value);

    void Play(Callback onComplete = {}) override;
    void GameUpdate(float dt) override;

protected:
    virtual void PlayAnimations();
    virtual void OnStepCompleted();
    void PlayStep(const AnimationPointer& step);

    int plays = 0;  // a step that started the sequence again ends in an earlier play, and no longer counts

private:
    bool starting = false;  // inside PlayAnimations
    bool goOn = false;      // the next step's turn has come
};

// All steps play at once; it is done when the last of them is.
class ParallelAnimationSequence : public AnimationSequence {
public:
    using AnimationSequence::AnimationSequence;
    void GameUpdate(float dt) override;

protected:
    void PlayAnimations() override;
    void OnStepCompleted() override;
};

// Single steps, for Add and Parallel.
namespace Tween {

using Platform::Object;
using Platform::Vector3;

AnimationPointer Move(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing = {}, bool useWorldPosition = false);
AnimationPointer Scale(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing = {});
AnimationPointer Scale(Object* target, float duration, float from, float to, EasingFunction easing = {});
AnimationPointer ScaleAxis(Object* target, int axis, float duration, float from, float to, EasingFunction easing = {});
AnimationPointer Rotate(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing = {});
AnimationPointer RotateAxis(Object* target, int axis, float duration, float from, float to, EasingFunction easing = {});
AnimationPointer Fade(Object* element, float duration, float from, float to, EasingFunction easing = {});
AnimationPointer Fade(Platform::SpriteRenderer& renderer, float duration, float from, float to, EasingFunction easing = {});
float GetAlpha(const Object& element);  // of its opacity group, else of its own picture

}  // namespace Tween
}  // namespace Engine
