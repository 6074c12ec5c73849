#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "engine/ui/tween/TweenedAnimation.h"

namespace Engine {

// Plays an animation and drives it itself, so it also works where no screen would: while a state is loading.
class PlayAnimationTask : public AbstractTask<Data> {
public:
    explicit PlayAnimationTask(AnimationPointer animation, bool waitForEndOfFrameOnComplete = false)
        : animation(std::move(animation)), waitForEndOfFrameOnComplete(waitForEndOfFrameOnComplete) {}

protected:
    void RunTask() override;

private:
    void Advance(float dt);
    void OnAnimationCompleted();

    AnimationPointer animation;
    TaskPointer playing;  // itself, meanwhile
    bool waitForEndOfFrameOnComplete;
};

}  // namespace Engine
