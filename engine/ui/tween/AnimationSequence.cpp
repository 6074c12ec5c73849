/*
 * Builds animations out of steps and plays them one after another or, in a group, together. The
 * builder methods add steps and return the sequence, so calls can be chained; Play starts them and
 * GameUpdate hands the time on. Each completion raises AnimationsCompleted, which is the index of
 * the next step in a plain sequence and a mere count in a parallel one. Steps may complete inside
 * their own Play, and callbacks may restart the sequence: plays, starting and goOn keep that in
 * order.
 */
#include "engine/ui/tween/AnimationSequence.h"

#include "engine/ui/tween/Animations.h"
#include "platform/render/SpriteRenderer.h"

namespace Engine {
namespace {

// Made when its turn comes, from what the target is then. A target that is gone by then only costs the time.
AnimationPointer Later(Platform::Object* target, float duration, std::function<AnimationPointer(Platform::Object&)> make) {
    // Held as a Ref and not as the raw pointer, so that the lambda can tell whether the object is
    // still there when the step plays.
    const Platform::Ref<Platform::Object> object = target;
    return std::make_shared<DelegateAnimation>(
        [=]() -> AnimationPointer { return object ? make(*object) : std::make_shared<WaitAnimation>(duration); });
}

}  // namespace

namespace Tween {

AnimationPointer Move(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing, bool useWorldPosition) {
    return std::make_shared<MoveAnimation>(target, duration, from, to, std::move(easing), useWorldPosition);
}
AnimationPointer Scale(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing) {
    return std::make_shared<ScaleAnimation>(target, duration, from, to, std::move(easing));
}
AnimationPointer Scale(Object* target, float duration, float from, float to, EasingFunction easing) {
    return Scale(target, duration, Vector3(from), Vector3(to), std::move(easing));
}
AnimationPointer ScaleAxis(Object* target, int axis, float duration, float from, float to, EasingFunction easing) {
    // Read while the step is built, so target must exist now and the other axes keep this moment's
    // scale. With (1, 2, 1), axis 0, from 0 to 3, it goes from (0, 2, 1) to (3, 2, 1).
    Vector3 start = target->Transform.LocalScale(), end = start;
    start[axis] = from;
    end[axis] = to;
    return Scale(target, duration, start, end, std::move(easing));
}
AnimationPointer Rotate(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing) {
    return std::make_shared<RotateAnimation>(target, duration, from, to, std::move(easing));
}
AnimationPointer RotateAxis(Object* target, int axis, float duration, float from, float to, EasingFunction easing) {
    // Unlike in ScaleAxis, the other axes are zero and not the target's own: axis 2 from 0 to 90
    // ends at (0, 0, 90).
    Vector3 start(0), end(0);
    start[axis] = from;
    end[axis] = to;
    return Rotate(target, duration, start, end, std::move(easing));
}
AnimationPointer Fade(Object* element, float duration, float from, float to, EasingFunction easing) {
    return std::make_shared<UIFadeAnimation>(element, duration, from, to, std::move(easing));
}
AnimationPointer Fade(Platform::SpriteRenderer& renderer, float duration, float from, float to, EasingFunction easing) {
    return std::make_shared<SpriteFadeAnimation>(renderer, duration, from, to, std::move(easing));
}

}  // namespace Tween

// --- Builder ---

AnimationSequence& AnimationSequence::Add(const std::vector<AnimationPointer>& animations) {
    Animations.insert(Animations.end(), animations.begin(), animations.end());
    return *this;
}
AnimationSequence& AnimationSequence::Insert(int index, AnimationPointer animation) {
    // index must lie between 0 and the number of steps; 1 puts it after the first.
    // AnimationsCompleted isn't adjusted, so insert before playing.
    Animations.insert(Animations.begin() + index, std::move(animation));
    return *this;
}
AnimationSequence& AnimationSequence::Parallel(const std::vector<AnimationPointer>& animations) {
    // An empty group adds no step. Otherwise the group is one step, and the next waits for its
    // slowest member: 2 for durations of 1, 2 and 0.5.
    if (animations.empty()) return *this;
    auto group = std::make_shared<ParallelAnimationSequence>();
    group->Add(animations);
    return Add({group});
}

AnimationSequence& AnimationSequence::Move(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing) {
    return Add({Tween::Move(target, duration, from, to, std::move(easing))});
}
AnimationSequence& AnimationSequence::MoveTo(Object* target, float duration, Vector3 to, EasingFunction easing) {
    return Add({Later(target, duration,
                      [=](Object& object) { return Tween::Move(&object, duration, object.Transform.LocalPosition(), to, easing); })});
}
AnimationSequence& AnimationSequence::MoveRelative(Object* target, float duration, Vector3 way, EasingFunction easing) {
    return Add({Later(target, duration, [=](Object& object) {
        // Read at its turn, so ways add up: from x 10, two steps of 5 lead to 15 and then 20.
        const Vector3 from = object.Transform.LocalPosition();
        return Tween::Move(&object, duration, from, from + way, easing);
    })});
}

AnimationSequence& AnimationSequence::Scale(Object* target, float duration, float from, float to, EasingFunction easing) {
    return Add({Tween::Scale(target, duration, from, to, std::move(easing))});
}
AnimationSequence& AnimationSequence::Scale(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing) {
    return Add({Tween::Scale(target, duration, from, to, std::move(easing))});
}
AnimationSequence& AnimationSequence::ScaleX(Object* target, float duration, float from, float to, EasingFunction easing) {
    return Add({Tween::ScaleAxis(target, 0, duration, from, to, std::move(easing))});
}
AnimationSequence& AnimationSequence::ScaleY(Object* target, float duration, float from, float to, EasingFunction easing) {
    return Add({Tween::ScaleAxis(target, 1, duration, from, to, std::move(easing))});
}
AnimationSequence& AnimationSequence::ScaleZ(Object* target, float duration, float from, float to, EasingFunction easing) {
    return Add({Tween::ScaleAxis(target, 2, duration, from, to, std::move(easing))});
}

AnimationSequence& AnimationSequence::Rotate(Object* target, float duration, Vector3 from, Vector3 to, EasingFunction easing) {
    return Add({Tween::Rotate(target, duration, from, to, std::move(easing))});
}
AnimationSequence& AnimationSequence::RotateX(Object* target, float duration, float from, float to, EasingFunction easing) {
    return Add({Tween::RotateAxis(target, 0, duration, from, to, std::move(easing))});
}
AnimationSequence& AnimationSequence::RotateY(Object* target, float duration, float from, float to, EasingFunction easing) {
    return Add({Tween::RotateAxis(target, 1, duration, from, to, std::move(easing))});
}
AnimationSequence& AnimationSequence::RotateZ(Object* target, float duration, float from, float to, EasingFunction easing) {
    return Add({Tween::RotateAxis(target, 2, duration, from, to, std::move(easing))});
}

AnimationSequence& AnimationSequence::Fade(Object* element, float duration, float from, float to, EasingFunction easing) {
    return Add({Tween::Fade(element, duration, from, to, std::move(easing))});
}
AnimationSequence& AnimationSequence::FadeTo(Object* element, float duration, float to, EasingFunction easing) {
    return Add(
        {Later(element, duration, [=](Object& object) { return Tween::Fade(&object, duration, Tween::GetAlpha(object), to, easing); })});
}
AnimationSequence& AnimationSequence::FadeTo(Platform::SpriteRenderer& renderer, float duration, float to, EasingFunction easing) {
    return Add({Later(&renderer.Owner(), duration, [=](Object& object) {
        auto& target = *object.Get<Platform::SpriteRenderer>();
        return Tween::Fade(target, duration, target.color.A, to, easing);
    })});
}

AnimationSequence& AnimationSequence::Wait(float duration) {
    return Add({std::make_shared<WaitAnimation>(duration)});
}
AnimationSequence& AnimationSequence::Call(std::function<void()> action) {
    return Add({std::make_shared<FunctionCallAnimation>(std::move(action))});
}
AnimationSequence& AnimationSequence::Activate(Object* target, bool value) {
    const Platform::Ref<Object> object = target;
    return Call([=] {
        if (object) object->SetActive(value);
    });
}

// --- Playing ---

void AnimationSequence::Play(Callback onComplete) {
    Begin(std::move(onComplete));
    AnimationsCompleted = 0;
    // Has to change before PlayAnimations, since PlayStep notes it. A step started in run 1 that
    // completes after a second Play compares 1 with 2 and is ignored, so it can't advance the new
    // run.
    ++plays;
    PlayAnimations();
}

void AnimationSequence::PlayStep(const AnimationPointer& step) {
    step->Play(Platform::Bind(this, [this, play = plays] {
        if (play == plays) OnStepCompleted();
    }));
}

// Steps that complete inside their own Play follow each other in this loop.
void AnimationSequence::PlayAnimations() {
    goOn = true;
    // The loop below is already running and will see goOn. Returning here keeps a long row of
    // instant steps from nesting ever deeper.
    if (starting) return;
    // A callback may drop the last pointer to this sequence; keep holds it until the method ends.
    const AnimationPointer keep = weak_from_this().lock();
    starting = true;
    // goOn is cleared before each step and set again if the step completes in its Play or the
    // sequence is replayed. With an instant step and then a slow one, the first pass moves the
    // index to 1; the second leaves goOn false, which ends the loop.
    while (IsPlaying && std::exchange(goOn, false) && AnimationsCompleted < static_cast<int>(Animations.size())) {
        const AnimationPointer step = Animations[AnimationsCompleted];
        PlayStep(step);
    }
    // Cleared before Complete, so that a Play made from there runs its own loop and doesn't return
    // early.
    starting = false;
    if (IsPlaying && AnimationsCompleted >= static_cast<int>(Animations.size())) Complete();
}

void AnimationSequence::OnStepCompleted() {
    ++AnimationsCompleted;
    PlayAnimations();
}

void AnimationSequence::GameUpdate(float dt) {
    if (!IsPlaying) return;
    const AnimationPointer keep = weak_from_this().lock();
    // While playing, the index is below the size, as PlayAnimations completes at the end. A step
    // that is started because this one completes gets no part of this dt.
    const AnimationPointer step = Animations.at(AnimationsCompleted);
    step->GameUpdate(dt);
}

void ParallelAnimationSequence::PlayAnimations() {
    if (Animations.empty()) return Complete();
    const AnimationPointer keep = weak_from_this().lock();
    // Goes through a copy, as a completing step may change Animations. If one restarts the group,
    // plays no longer matches and the old run starts no more steps.
    for (const int play = plays; const AnimationPointer& step : std::vector(Animations))
        if (play == plays) PlayStep(step);
}

void ParallelAnimationSequence::OnStepCompleted() {
    // Members may finish in any order; with three of them, the third completion makes 3 equal to
    // 3.
    if (++AnimationsCompleted == static_cast<int>(Animations.size())) Complete();
}

void ParallelAnimationSequence::GameUpdate(float dt) {
    if (!IsPlaying) return;
    const AnimationPointer keep = weak_from_this().lock();
    for (const AnimationPointer& step : std::vector(Animations)) step->GameUpdate(dt);
}

}  // namespace Engine
