/*
 * Describes a move by its target, two poses and a duration, and declares the controller that plays
 * it. A provider reaches the controller as its initialisation data. The two providers differ in
 * when they read the poses: TransitionDataProvider copies them on construction,
 * SerializedTransitionDataProvider asks the objects at each call. MakeTransition calls each pose
 * getter once, so later changes to the objects do not shift a move already built.
 */
#pragma once

#include "engine/framework/game/AbstractController.h"
#include "engine/ui/tween/AnimationSequence.h"

namespace Engine {

// What moves, from where to where, in how many seconds. Poses are in the world.
class ITransitionDataProvider : public Args {
public:
    // A null target makes PlayTransition throw.
    virtual Platform::Object* Target() const = 0;
    virtual Platform::Vector3 StartPosition() const = 0;
    virtual Platform::Quaternion StartRotation() const = 0;
    virtual Platform::Vector3 EndPosition() const = 0;
    virtual Platform::Quaternion EndRotation() const = 0;
    virtual float Duration() const = 0;
};

// With the poses that were true when it was made.
class TransitionDataProvider : public ITransitionDataProvider {
public:
    // A copy of place and turn, no longer tied to the object it was taken from.
    struct Pose {
        Platform::Vector3 Position;
        Platform::Quaternion Rotation;
        static Pose Of(const Platform::Object& object) { return {object.Transform.Position(), object.Transform.Rotation()}; }
    };

    TransitionDataProvider(Platform::Object& target, Pose start, Pose end, float duration = 1)
        : target(&target), start(start), end(end), duration(duration) {}
    // Starts from where the target is now; if it moves before the play, PlayTransition puts it
    // back there.
    TransitionDataProvider(Platform::Object& target, Pose end, float duration = 1)
        : TransitionDataProvider(target, Pose::Of(target), end, duration) {}
    // The destination is read once here and not kept, so its later movements do not count.
    TransitionDataProvider(Platform::Object& target, const Platform::Object& destination, float duration = 1)
        : TransitionDataProvider(target, Pose::Of(destination), duration) {}

    Platform::Object* Target() const override { return target.Get(); }
    Platform::Vector3 StartPosition() const override { return start.Position; }
    Platform::Quaternion StartRotation() const override { return start.Rotation; }
    Platform::Vector3 EndPosition() const override { return end.Position; }
    Platform::Quaternion EndRotation() const override { return end.Rotation; }
    float Duration() const override { return duration; }

private:
    Platform::Ref<Platform::Object> target;
    Pose start, end;
    float duration;
};

// Set in a scene file; reads the poses live.
class SerializedTransitionDataProvider : public ITransitionDataProvider {
public:
    // Both must be set before the poses are asked for, since the getters dereference them.
    Platform::Ref<Platform::Object> objectToTransition, destination;
    float duration = 1;

    Platform::Object* Target() const override { return objectToTransition.Get(); }
    // The target's present place, so the answer changes while the move runs.
    Platform::Vector3 StartPosition() const override { return objectToTransition->Transform.Position(); }
    Platform::Quaternion StartRotation() const override { return objectToTransition->Transform.Rotation(); }
    Platform::Vector3 EndPosition() const override { return destination->Transform.Position(); }
    Platform::Quaternion EndRotation() const override { return destination->Transform.Rotation(); }
    float Duration() const override { return duration; }

    BOOST_DESCRIBE_CLASS(SerializedTransitionDataProvider, (), (objectToTransition, destination, duration), (), ())
};

// Such a move, easing in and out.
std::shared_ptr<ParallelAnimationSequence> MakeTransition(const ITransitionDataProvider& move);

// Puts its target at the start, plays one such move, tells of its end and destroys itself. Initialised with an ITransitionDataProvider.
class TransitionController : public AbstractController {
public:
    using AbstractController::AbstractController;

    Platform::Event<> OnTransitionCompleted;

    void PlayTransition();

    std::shared_ptr<TaskChain> GetInitialisationTasks(Data initData = {}) override;
    void GameUpdate(float dt) override;

private:
    // Empty until GetInitialisationTasks has run with data.
    std::shared_ptr<ITransitionDataProvider> transitionDataProvider;
    // Empty until PlayTransition; up to then GameUpdate does only the base class's work.
    std::shared_ptr<ParallelAnimationSequence> transitionAnimation;
};

}  // namespace Engine
