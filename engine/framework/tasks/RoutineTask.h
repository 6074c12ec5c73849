#pragma once

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/tasks/AbstractTask.h"
#include "engine/framework/utils/ActionExtensions.h"

namespace Engine {

// Done when its routine has ended. What the routine needs stands in its arguments; the task keeps the function that makes it.
template <class T = Data>
class RoutineTask : public AbstractTask<T> {
public:
    explicit RoutineTask(std::function<Platform::Routine()> routine, std::function<void()> onComplete = {})
        : routine(std::move(routine)), onComplete(std::move(onComplete)) {}

protected:
    void RunTask() override {
        this->GameManager().TriggerRoutine(routine, [this, keep = this->shared_from_this()] {
            ActionExtensions::SafeInvoke(onComplete);
            this->NotifyResult();
        });
    }

private:
    std::function<Platform::Routine()> routine;
    std::function<void()> onComplete;
};

}  // namespace Engine
