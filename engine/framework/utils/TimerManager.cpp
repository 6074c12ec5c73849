/*
 * Starts timers, advances them together and, in a second pass, completes those that have run out.
 */
#include "engine/framework/utils/TimerManager.h"

namespace Engine {

std::shared_ptr<Timer> TimerManager::RequestTimer(float duration, Platform::Callback<void()> callback) {
    timers.push_back(std::make_shared<Timer>(duration, std::move(callback)));
    // Elapsed time only grows while a timer is active, so one that was never started would not
    // advance.
    timers.back()->Start();
    return timers.back();
}

void TimerManager::Update(float dt) {
    // Fixed before the first callback: those may request and cancel timers.
    std::vector<std::shared_ptr<Timer>> expired;
    for (const auto& timer : timers) {
        timer->Update(dt);
        if (timer->IsComplete()) expired.push_back(timer);
    }
    for (const auto& timer : expired) {
        Platform::Guard("a timer", [&] {
            timer->callback();
            timer->OnComplete.Raise();
        });
        // Erasing by pointer does nothing if the callback has already cancelled this timer.
        CancelTimer(timer);
    }
}

}  // namespace Engine
