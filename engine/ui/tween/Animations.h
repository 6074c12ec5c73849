#pragma once

#include <functional>

#include "engine/ui/tween/TweenedAnimation.h"

namespace Platform {
class SpriteRenderer;
class Text;
}  // namespace Platform

// The single steps that sequences are made of.
namespace Engine {

class MoveAnimation : public EasedAnimation {
public:
    MoveAnimation(Platform::Object* targetObject, float duration, Platform::Vector3 from, Platform::Vector3 to, EasingFunction easing = {},
                  bool useWorldPosition = false)
        : EasedAnimation(targetObject, duration, std::move(easing)), from(from), to(to), useWorldPosition(useWorldPosition) {}

protected:
    void Update(float progress) override;

private:
    Platform::Vector3 from, to;
    bool useWorldPosition;
};

// Drives only the axes on which `from` and `to` differ; the others keep what they have at each moment.
class RotateAnimation : public EasedAnimation {
public:
    RotateAnimation(Platform::Object* targetObject, float duration, Platform::Vector3 from, Platform::Vector3 to,
                    EasingFunction easing = {})
        : EasedAnimation(targetObject, duration, std::move(easing)), from(from), to(to) {}

protected:
    void Update(float progress) override;

private:
    Platform::Vector3 from, to;  // degrees
};

class RotateQuarternionAnimation : public EasedAnimation {
public:
    RotateQuarternionAnimation(Platform::Object* targetObject, float duration, Platform::Quaternion from, Platform::Quaternion to,
                               EasingFunction easing = {})
        : EasedAnimation(targetObject, duration, std::move(easing)), from(from), to(to) {}

protected:
    void Update(float progress) override;

private:
    Platform::Quaternion from, to;
};

class ScaleAnimation : public EasedAnimation {
public:
    ScaleAnimation(Platform::Object* targetObject, float duration, Platform::Vector3 from, Platform::Vector3 to, EasingFunction easing = {})
        : EasedAnimation(targetObject, duration, std::move(easing)), from(from), to(to) {}
    void Play(Callback onComplete = {}) override;

protected:
    void Update(float progress) override;

private:
    Platform::Vector3 from, to;
};

class SpriteFadeAnimation : public EasedAnimation {
public:
    SpriteFadeAnimation(Platform::SpriteRenderer& renderer, float duration, float from, float to, EasingFunction easing = {});

    Platform::Ref<Platform::SpriteRenderer> TargetSpriteRenderer;

    void Play(Callback onComplete = {}) override;

protected:
    void Update(float progress) override;

private:
    float from, to;
};

// Fades a screen element: its opacity group if it has one, else its own picture and those below.
class UIFadeAnimation : public EasedAnimation {
public:
    UIFadeAnimation(Platform::Object* targetObject, float duration, float from, float to, EasingFunction easing = {})
        : EasedAnimation(targetObject, duration, std::move(easing)), from(from), to(to) {}
    void Play(Callback onComplete = {}) override;

    // A child whose opacity group ignores its parents' keeps its alpha, with all below it.
    static void SetAlpha(Platform::Object& element, float alpha, bool isChild = false);

protected:
    void Update(float progress) override;

private:
    float from, to;
};

// Counts in a label.
class ValueToValueTextAnimation : public EasedAnimation {
public:
    ValueToValueTextAnimation(Platform::Object* targetObject, float duration, int from, int to, EasingFunction easing = {});

protected:
    void Update(float progress) override;

private:
    Platform::Ref<Platform::Text> textTargetObject;
    int from, to;
};

class WaitAnimation : public TimedAnimation {
public:
    explicit WaitAnimation(float duration) : TimedAnimation(nullptr, duration) {}

protected:
    void Update(float) override {}
};

// Calls a function and is done.
class FunctionCallAnimation : public TweenedAnimation {
public:
    explicit FunctionCallAnimation(std::function<void()> action) : action(std::move(action)) {}
    void Play(Callback onComplete = {}) override;
    void GameUpdate(float) override {}

private:
    std::function<void()> action;
};

// Makes its real step when it starts, so that this can begin from the values of that moment.
class DelegateAnimation : public TweenedAnimation {
public:
    explicit DelegateAnimation(std::function<AnimationPointer()> animationCreationFunction);
    void Play(Callback onComplete = {}) override;
    void GameUpdate(float dt) override;

private:
    std::function<AnimationPointer()> animationCreationFunction;
    AnimationPointer animation;
};

}  // namespace Engine
