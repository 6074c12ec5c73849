/*
 * Turns the progress that TimedAnimation hands to Update into a value between two ends, shaped by
 * the easing, and writes it to a transform, a colour, an opacity group or a label. The scale and
 * fade steps also write their start value in Play, before the base class makes its first update.
 * The last two kinds have no clock of their own: one runs a function and completes within Play,
 * the other builds a step and completes when that step does.
 */
#include "engine/ui/tween/Animations.h"

#include <stdexcept>

#include "engine/ui/tween/AnimationSequence.h"
#include "platform/core/Guard.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/screen/Graphic.h"
#include "platform/screen/OpacityGroup.h"
#include "platform/screen/Text.h"

namespace Engine {

void MoveAnimation::Update(float progress) {
    const Platform::Vector3 position = Eased(from, to, progress);
    if (useWorldPosition)
        TargetTransform().SetPosition(position);
    else
        TargetTransform().SetLocalPosition(position);
}

void RotateAnimation::Update(float progress) {
    // From (0, 0, 0) to (0, 0, 90) at a linear 0.5, x and y go back as they were read and z
    // becomes 45.
    Platform::Vector3 angles = TargetTransform().LocalEuler();
    for (int axis = 0; axis < 3; ++axis)
        if (from[axis] != to[axis]) angles[axis] = Eased(from[axis], to[axis], progress);
    TargetTransform().SetLocalEuler(angles);
}

void RotateQuarternionAnimation::Update(float progress) {
    TargetTransform().SetLocalRotation(Eased(from, to, progress));
}

void ScaleAnimation::Play(Callback onComplete) {
    if (TargetObject) TargetTransform().SetLocalScale(from);
    TimedAnimation::Play(std::move(onComplete));
}

void ScaleAnimation::Update(float progress) {
    TargetTransform().SetLocalScale(Eased(from, to, progress));
}

SpriteFadeAnimation::SpriteFadeAnimation(Platform::SpriteRenderer& renderer, float duration, float from, float to, EasingFunction easing)
    : EasedAnimation(&renderer.Owner(), duration, std::move(easing)), TargetSpriteRenderer(&renderer), from(from), to(to) {}

void SpriteFadeAnimation::Play(Callback onComplete) {
    if (TargetSpriteRenderer) TargetSpriteRenderer->color.A = from;
    TimedAnimation::Play(std::move(onComplete));
}

void SpriteFadeAnimation::Update(float progress) {
    TargetSpriteRenderer->color.A = Eased(from, to, progress);
}

void UIFadeAnimation::Play(Callback onComplete) {
    if (TargetObject) SetAlpha(*TargetObject, from);
    TimedAnimation::Play(std::move(onComplete));
}

void UIFadeAnimation::Update(float progress) {
    SetAlpha(*TargetObject, Eased(from, to, progress));
}

void UIFadeAnimation::SetAlpha(Platform::Object& element, float alpha, bool isChild) {
    if (auto* group = element.Get<Platform::OpacityGroup>()) {
        if (!isChild || !group->ignoresParents) group->alpha = alpha;
        // A group answers for all below it, so the walk stops here even when its alpha was left
        // alone.
        return;
    }
    if (auto* graphic = element.Get<Platform::Graphic>()) graphic->RendererColor.A = alpha;
    for (Platform::Object* child : element.Children()) SetAlpha(*child, alpha, true);
}

float Tween::GetAlpha(const Platform::Object& element) {
    if (const auto* group = element.Get<Platform::OpacityGroup>()) return group->alpha;
    const auto* graphic = element.Get<Platform::Graphic>();
    // With neither a group nor a picture the element counts as opaque; its children are not asked.
    return graphic ? graphic->RendererColor.A : 1;
}

// The label is looked up at once, so the target must not be null.
ValueToValueTextAnimation::ValueToValueTextAnimation(Platform::Object* target, float duration, int from, int to, EasingFunction easing)
    : EasedAnimation(target, duration, std::move(easing)), textTargetObject(target->Get<Platform::Text>()), from(from), to(to) {}

void ValueToValueTextAnimation::Update(float progress) {
    textTargetObject->text = std::to_string(Eased(from, to, progress));
}

void FunctionCallAnimation::Play(Callback onComplete) {
    // IsPlaying is set before the call, so an Abort from inside the action leaves it false and
    // nobody is told.
    Begin(std::move(onComplete));
    Platform::Guard("a call of an animation", action);  // whoever waits for the sequence's end must not wait for ever
    if (IsPlaying) Complete();                          // unless it was called again meanwhile, and is done
}

DelegateAnimation::DelegateAnimation(std::function<AnimationPointer()> create) : animationCreationFunction(std::move(create)) {
    if (!animationCreationFunction) throw std::invalid_argument("animationCreationFunction");
}

void DelegateAnimation::Play(Callback onComplete) {
    Begin(std::move(onComplete));
    // Each Play builds a new step, which may complete inside its own Play if its duration is 0.
    // The function must not return null.
    animation = animationCreationFunction();
    animation->Play(Platform::Bind<&DelegateAnimation::Complete>(this));
}

void DelegateAnimation::GameUpdate(float dt) {
    // The copy keeps the step alive during its update, since its completion may play this
    // animation again and replace the member.
    const AnimationPointer step = animation;
    if (IsPlaying && step) step->GameUpdate(dt);
}

}  // namespace Engine
