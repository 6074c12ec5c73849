#pragma once

#include <functional>

#include "engine/framework/tasks/WaitTasks.h"

namespace Engine {

// A function call as a task. T: what the function gives.
template <class T>
class AbstractFunctionCallTask : public AbstractTask<T> {
public:
    AbstractFunctionCallTask(int delay, const std::string& taskName) : Delay(delay) {
        if (delay < 0) throw std::invalid_argument("Delay cannot be below 0 milliseconds");
        this->TaskName = taskName;
    }

    int Delay;  // milliseconds before the call

    std::string FormatLogMessage(const std::string& message = {}) const override {
        return AbstractTask<T>::FormatLogMessage(this->TaskName.empty() ? message : "[" + this->TaskName + "] - " + message);
    }

protected:
    void RunTask() override {
        if (Delay == 0) return ExecuteTask();
        this->template AddUtilityComponent<WaitForTime>().WaitForSeconds([this] { this->Attempt([this] { ExecuteTask(); }); },
                                                                         static_cast<float>(Delay) / 1000);
    }
    virtual void ExecuteTask() = 0;
};

// Calls a plain function and is done, or one that calls the action it is given when it is done, at once or later.
class FunctionCallTask : public AbstractFunctionCallTask<Data> {
public:
    using Completion = std::function<void()>;

    explicit FunctionCallTask(std::function<void()> targetFunction, int delay = 0, const std::string& taskName = {});
    explicit FunctionCallTask(std::function<void(Completion)> targetFunction, int delay = 0, const std::string& taskName = {});

    std::function<void(Completion)> TargetFunction;

protected:
    void ExecuteTask() override;
};

// The same for a function that gives something: that is the task's result.
template <class T>
class FunctionCallTaskOf : public AbstractFunctionCallTask<T> {
public:
    using Completion = std::function<void(T)>;

    explicit FunctionCallTaskOf(std::function<T()> target, int delay = 0, const std::string& taskName = {})
        : FunctionCallTaskOf([target = std::move(target)](const Completion& complete) { complete(target()); }, delay, taskName) {}
    explicit FunctionCallTaskOf(std::function<void(Completion)> target, int delay = 0, const std::string& taskName = {})
        : AbstractFunctionCallTask<T>(delay, taskName), TargetFunction(std::move(target)) {}

    std::function<void(Completion)> TargetFunction;

protected:
    void ExecuteTask() override {
        TargetFunction([task = this->weak_from_this(), this](T value) {
            if (task.lock()) this->NotifyResult(this->TaskName, std::move(value));
        });
    }
};

}  // namespace Engine
