#include "engine/ui/tween/PlayAnimationTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/tasks/WaitTasks.h"

namespace Engine {

void PlayAnimationTask::RunTask() {
    GameManager().GameUpdate += Platform::Bind<&PlayAnimationTask::Advance>(this);
    animation->Play(Platform::Bind<&PlayAnimationTask::OnAnimationCompleted>(this));
}

void PlayAnimationTask::Advance(float dt) {
    animation->GameUpdate(dt);
}

void PlayAnimationTask::OnAnimationCompleted() {
    GameManager().GameUpdate -= Platform::Bind<&PlayAnimationTask::Advance>(this);
    if (!waitForEndOfFrameOnComplete) return NotifyResult();
    std::make_shared<WaitTillEndOfFrameTask>()->Execute(Platform::Bind(this, [this] { NotifyResult(); }));
}

}  // namespace Engine
