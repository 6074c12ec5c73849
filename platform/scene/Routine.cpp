/*
 * Runs coroutines piece by piece: Start runs the first piece at once, and ResumeDue and
 * ResumeEndOfFrame run later ones when their wait is over. Stopping only sets a flag; ResumeAll
 * drops stopped and finished entries at its end. Handles are weak, so they don't keep a routine
 * alive.
 */
#include "platform/scene/Routine.h"

#include <algorithm>

#include "platform/core/Guard.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"

namespace Platform {

struct RunningRoutine {
    Ref<Component> Owner;
    std::function<Routine()> Make;  // kept as long as the routine: a lambda's captures live in it
    std::optional<Routine> Started;
    long AskedIn = 0;  // the frame in which it began to wait
    double Due = 0;
    bool Stopped = false;
    bool Finished = false;
};

bool RoutineHandle::Done() const {
    const auto running = routine.lock();
    return !running || running->Finished || running->Stopped;
}

void RoutineHandle::Stop() {
    if (const auto running = routine.lock()) running->Stopped = true;
}

RoutineHandle Routines::Start(Component& owner, std::function<Routine()> make) {
    auto routine = std::make_shared<RunningRoutine>();
    routine->Owner = &owner;
    routine->Make = std::move(make);
    list.push_back(routine);
    RoutineHandle handle;
    handle.routine = routine;
    // Should Make throw, Started stays empty and the routine counts as finished.
    Guard(owner.Owner().Path(), [&] { routine->Started = routine->Make(); });
    if (routine->Started)
        Resume(*routine);
    else
        routine->Finished = true;
    return handle;
}

void Routines::StopOf(const Component& owner) {
    for (const auto& routine : list)
        if (routine->Owner == &owner) routine->Stopped = true;
}

void Routines::Resume(RunningRoutine& routine) {
    auto handle = routine.Started->handle;
    handle.resume();
    auto& promise = handle.promise();
    // A coroutine that threw is also done, so it ends below.
    if (promise.Fault)
        Guard(routine.Owner.Get() ? routine.Owner->Owner().Path() : "a routine", [&] { std::rethrow_exception(promise.Fault); });
    routine.Finished = handle.done();
    // Counted from the end of this piece, when the new wait is known.
    routine.AskedIn = Loop::Get().FrameCount();
    routine.Due = Time::Now() + promise.Waiting.Seconds;
}

void Routines::ResumeDue() {
    ResumeAll(false);
}
void Routines::ResumeEndOfFrame() {
    ResumeAll(true);
}

void Routines::ResumeAll(bool endOfFrame) {
    using For = Routine::Wait::For;
    const long frame = Loop::Get().FrameCount();
    // Resumed code may start routines and so grow `list`; walking a separate list keeps the
    // iterators valid and the entries alive.
    List due;
    for (const auto& routine : list) {
        if (routine->Stopped || routine->Finished) continue;
        const Routine::Wait& wait = routine->Started->handle.promise().Waiting;
        if (endOfFrame != (wait.What == For::EndOfFrame)) continue;
        // A wait asked for in frame 7 is looked at from frame 8 on, even Seconds(0).
        if (!endOfFrame && routine->AskedIn >= frame) continue;
        // The tolerance absorbs rounding in the sum of times.
        if (wait.What == For::Time && routine->Due > Time::Now() + 1e-9) continue;
        due.push_back(routine);
    }
    for (const auto& routine : due) {
        const Routine::Wait& wait = routine->Started->handle.promise().Waiting;
        // One resumed earlier in this loop may have stopped it.
        if (routine->Stopped) continue;
        if (wait.What == For::Condition) {
            bool done = false;
            Guard("a routine's condition", [&] { done = wait.Done(); });
            if (!done || routine->Stopped) continue;
        }
        Resume(*routine);
    }
    std::erase_if(list, [](const auto& routine) { return routine->Stopped || routine->Finished; });
}

}  // namespace Platform
