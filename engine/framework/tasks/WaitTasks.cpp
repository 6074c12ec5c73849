#include "engine/framework/tasks/WaitTasks.h"

#include "platform/scene/RegisterComponent.h"

namespace Engine {

REGISTER_COMPONENT(WaitForTime)
REGISTER_COMPONENT(WaitTillEndOfFrame)

void WaitForTime::WaitForSeconds(std::function<void()> complete, float seconds) {
    onComplete = std::move(complete);
    StartRoutine([this, seconds] { return Wait(seconds); });
}

Platform::Routine WaitForTime::Wait(float seconds) {
    co_await Platform::Seconds(seconds);
    onComplete();
}

void WaitTillEndOfFrame::WaitTillEndOfTurn(std::function<void()> complete) {
    onComplete = std::move(complete);
    StartRoutine([this] { return Wait(); });
}

Platform::Routine WaitTillEndOfFrame::Wait() {
    co_await Platform::EndOfFrame();
    onComplete();
}

void WaitForSecondsTask::RunTask() {
    AddUtilityComponent<WaitForTime>().WaitForSeconds([this] { NotifyResult(); }, seconds);
}

void WaitTillEndOfFrameTask::RunTask() {
    AddUtilityComponent<WaitTillEndOfFrame>().WaitTillEndOfTurn([this] { NotifyResult(); });
}

}  // namespace Engine
