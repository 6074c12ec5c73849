#pragma once

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "platform/core/Ref.h"
#include "platform/core/Single.h"

namespace Platform {

class Component;

// A function that goes on over several frames:
//
//     Routine Blink(int times) {
//         while (times-- > 0) {
//             light->SetEnabled(!light->Enabled());
//             co_await Seconds(0.5f);
//         }
//     }
//     StartRoutine([this] { return Blink(3); });
//
// Pass arguments by value: references would outlive what they point at.
class Routine {
public:
    struct Wait {
        enum class For { NextFrame, EndOfFrame, Time, Condition } What = For::NextFrame;
        double Seconds = 0;
        std::function<bool()> Done;
    };

    struct promise_type {
        Wait Waiting;
        std::exception_ptr Fault;

        Routine get_return_object() { return Routine(std::coroutine_handle<promise_type>::from_promise(*this)); }
        std::suspend_always initial_suspend() noexcept { return {}; }
        std::suspend_always final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { Fault = std::current_exception(); }

        std::suspend_always await_transform(Wait wait) {
            Waiting = std::move(wait);
            return {};
        }
    };

    Routine(Routine&& other) noexcept : handle(std::exchange(other.handle, nullptr)) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(handle, other.handle);
        return *this;
    }
    ~Routine() {
        if (handle) handle.destroy();
    }

private:
    friend class Routines;
    explicit Routine(std::coroutine_handle<promise_type> handle) : handle(handle) {}
    std::coroutine_handle<promise_type> handle;
};

// What a routine can wait for.
inline Routine::Wait NextFrame() {
    return {Routine::Wait::For::NextFrame};
}
// After drawing. Asked for at a frame's end, it is the end of the next one.
inline Routine::Wait EndOfFrame() {
    return {Routine::Wait::For::EndOfFrame};
}
// Scaled seconds; never resumes in the same frame.
inline Routine::Wait Seconds(double seconds) {
    return {Routine::Wait::For::Time, seconds};
}
// Looks once a frame, from the next frame on. The condition needs a name: GCC 12 destroys the captures of a lambda that is written inside
// a co_await twice.
//
//     const auto loaded = [request] { return request->Done(); };
//     co_await Until(loaded);
template <class Condition>
Routine::Wait Until(const Condition& done) {
    return {Routine::Wait::For::Condition, 0, done};
}
template <class Condition>
Routine::Wait Until(const Condition&& done) = delete;

struct RunningRoutine;
// Lets the starter ask for a routine's end, or stop it.
class RoutineHandle {
public:
    bool Done() const;
    void Stop();

private:
    friend class Routines;
    std::weak_ptr<RunningRoutine> routine;
};

// Runs all routines. A routine that is stopped while it runs finishes its current part.
class Routines : public Single<Routines> {
public:
    RoutineHandle Start(Component& owner, std::function<Routine()> make);
    void StopOf(const Component& owner);

    void ResumeDue();         // phase "routines"
    void ResumeEndOfFrame();  // phase "end of the frame"

private:
    using List = std::vector<std::shared_ptr<RunningRoutine>>;
    void Resume(RunningRoutine& routine);
    void ResumeAll(bool endOfFrame);

    List list;
};

}  // namespace Platform
