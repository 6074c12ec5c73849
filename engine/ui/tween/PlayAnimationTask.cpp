#include "engine/ui/tween/PlayAnimationTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/tasks/WaitTasks.h"

namespace Engine {

// It keeps itself until the animation is over: one that nobody waits for any more goes on to its end, too.
void PlayAnimationTask::RunTask() {
    playing = shared_from_this();
    GameManager().GameUpdate += Platform::Bind<&PlayAnimationTask::Advance>(this);
    animation->Play(Platform::Bind<&PlayAnimationTask::OnAnimationCompleted>(this));
}

void PlayAnimationTask::Advance(float dt) {
    animation->GameUpdate(dt);
}

void PlayAnimationTask::OnAnimationCompleted() {
    const TaskPointer keep = std::move(playing);
    GameManager().GameUpdate -= Platform::Bind<&PlayAnimationTask::Advance>(this);
    if (!waitForEndOfFrameOnComplete) return NotifyResult();
    std::make_shared<WaitTillEndOfFrameTask>()->Execute(Platform::Bind(this, [this] { NotifyResult(); }));
}

}  // namespace Engine
