/*
 * Registers how model, animator and clip files become resources, and hooks the animators and clip
 * players into the loop. Animators in Step mode advance in StepAnimation and the others in Motion
 * by the time of the frame; Pose then writes what both phases left behind. The callbacks hold
 * `this`, so the object must live as long as the loop may call them.
 */
#include "platform/animation/Animations.h"

#include "platform/animation/Animator.h"
#include "platform/animation/ClipPlayer.h"
#include "platform/animation/Model.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Loop.h"

namespace Platform {

Animations::Animations() {
    // A model comes before the files beside it, which have the same path.
    Resources& resources = Resources::Get();
    resources.AddKind({{".glb"},
                       [](const ResourceFile& file) { return std::make_shared<Model>(file); },
                       [](Resource& resource) { static_cast<Model&>(resource).Build(); }});
    resources.AddKind({{".animator"}, [](const ResourceFile& file) { return AnimatorGraph::FromFile(file); }, {}});
    resources.AddKind({{".clips"}, [](const ResourceFile& file) { return ClipSet::FromFile(file); }, {}});

    Loop& loop = Loop::Get();
    loop.At(Phase::StepAnimation, [this] {
        Animators.ForEach([](Animator& animator) {
            // These take one step per call of the phase. Motion leaves them out, or they would
            // advance twice.
            if (animator.mode == Animator::Mode::Step) animator.Step();
        });
    });
    loop.At(Phase::Motion, [this] {
        ClipPlayers.ForEach([](ClipPlayer& player) { player.GoOn(Time::Delta()); });
        Animators.ForEach([](Animator& animator) {
            if (animator.mode != Animator::Mode::Step)
                animator.GoOn(animator.mode == Animator::Mode::Frame ? Time::Delta() : Time::UnscaledDelta());
        });
    });
    loop.At(Phase::Pose, [this] {
        Animators.Compact();
        ClipPlayers.Compact();
        // Animators write after clip players, so where both move the same object the animator has
        // the last word.
        ClipPlayers.ForEach([](ClipPlayer& player) { player.WritePose(); });
        Animators.ForEach([](Animator& animator) { animator.WritePose(); });
    });
}

}  // namespace Platform
