#pragma once

#include <concepts>
#include <string>
#include <vector>

#include "engine/framework/tasks/ITask.h"
#include "platform/scene/ComponentType.h"

namespace Engine {

class AbstractGameManager;

// What all tasks share, whatever their result.
class TaskBase : public ITask {
public:
    TaskBase() = default;
    ~TaskBase() override;

    std::string TaskName;  // for diagnostics; the class's full name unless set
    bool IsRunning = false;
    bool Aborted = false;  // the run's next result or fault is swallowed

    std::string FaultTrace;  // "Outer task > inner task: message", after a fault

    Platform::Event<Data> OnFault;
    Platform::Event<Data> OnAbort;

    static AbstractGameManager& GameManager();

    // A component on the shared utilities object, destroyed when the task delivers an outcome.
    template <class T>
    T& AddUtilityComponent() {
        return static_cast<T&>(AddUtilityComponent(Platform::ComponentType::Of<T>()));
    }

    virtual std::string FormatLogMessage(const std::string& message = {}) const;

protected:
    Platform::Component& AddUtilityComponent(const Platform::ComponentType& type);
    void Begin();
    void DestroyUtilityComponents();

    Failed faultCallback, abortCallback;
    std::shared_ptr<ITask> self;  // keeps a running task alive

private:
    std::vector<Platform::Ref<Platform::Component>> utilityComponents;
    double timeStarted = 0;
};

// The base of every task; T is the type of its result. A derived task implements RunTask, and reports inside it or later with
// NotifyResult, NotifyFault or NotifyAbort. A report may destroy whoever owns the task: touch nothing after it.
template <class T>
class AbstractTask : public TaskBase {
public:
    using Result = Platform::Callback<void(T)>;

    Platform::Event<T> OnResult;

    void Execute() override {
        Begin();
        const std::shared_ptr<ITask> keep = self;
        Attempt([this] { RunTask(); });
    }

    void Execute(Done result, Failed fault = {}, Failed abort = {}) override { Start(Result(std::move(result)), fault, abort); }

    // With a callback that takes the result.
    // clang-format off
    template <class Function>
        requires(std::constructible_from<Result, Function> && !std::constructible_from<Done, Function>)
    void Execute(Function result, Failed fault = {}, Failed abort = {}) {
        Start(Result(std::move(result)), fault, abort);
    }
    // clang-format on

    void Abort() override {
        if (IsRunning) Aborted = true;
        NotifyAbort("Task aborted", FullTypeName(typeid(*this)));
    }

protected:
    virtual void RunTask() = 0;
    // An exception that leaves the work is the task's fault, and goes on to the caller.
    void Attempt(auto work) {
        try {
            work();
        } catch (const std::exception& fault) {
            if (IsRunning) NotifyFault(std::string("Task execution failed: ") + fault.what(), std::string(fault.what()));
            throw;
        }
    }

    // Listeners get only the data, and hear before the stored callback. The message of a fault goes into FaultTrace.
    void NotifyResult([[maybe_unused]] const std::string& message = {}, T data = {}) { Notify(OnResult, resultCallback, std::move(data)); }
    void NotifyFault(const std::string& message, Data data) {
        FaultTrace = TaskName + (message.empty() ? "" : ": " + message);
        Notify(OnFault, faultCallback, std::move(data));
    }
    void NotifyAbort([[maybe_unused]] const std::string& message, Data data) {
        const std::shared_ptr<ITask> keep = std::move(self);
        IsRunning = false;
        Tell(OnAbort, abortCallback, data);
    }

private:
    void Start(Result result, Failed fault, Failed abort) {
        resultCallback = std::move(result);
        faultCallback = std::move(fault);
        abortCallback = std::move(abort);
        Execute();
    }

    template <class Listeners, class Stored, class Value>
    void Notify(Listeners& listeners, const Stored& stored, const Value& data) {
        const std::shared_ptr<ITask> keep = std::move(self);
        IsRunning = false;
        if (!std::exchange(Aborted, false)) Tell(listeners, stored, data);
    }

    // This run is over before anybody hears of it: they may run the task again. Whoever waits for it hears even if a listener throws.
    template <class Listeners, class Stored, class Value>
    void Tell(Listeners& listeners, const Stored& stored, const Value& data) {
        const Stored callback = stored;
        resultCallback = {};
        faultCallback = {};
        DestroyUtilityComponents();
        listeners.RaiseGuarded(data);
        callback(data);
    }

    Result resultCallback;
};

}  // namespace Engine
