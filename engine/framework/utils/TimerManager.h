#pragma once

#include <memory>
#include <vector>

#include "platform/core/Event.h"

namespace Engine {

// A countdown in the time that its manager is given.
class Timer {
public:
    Timer(float duration, Platform::Callback<void()> callback) : Duration(duration), callback(std::move(callback)) {}

    float Duration;  // seconds
    float Elapsed = 0;
    bool Active = false;
    bool Paused = false;
    Platform::Event<> OnComplete;  // after the callback

    void Start() {
        Elapsed = 0;
        Active = true;
    }
    void Play() {
        Active = true;
        Paused = false;
    }
    void Pause() { Paused = Paused || Active; }
    void Update(float dt) { Elapsed += Active && !Paused ? dt : 0; }
    bool IsComplete() const { return Duration <= Elapsed; }

private:
    friend class TimerManager;
    Platform::Callback<void()> callback;
};

// Advances timers; each completes once and is dropped. Callers keep the pointer to pause, restart or cancel theirs.
class TimerManager {
public:
    std::shared_ptr<Timer> RequestTimer(float duration, Platform::Callback<void()> callback);
    void CancelTimer(const std::shared_ptr<Timer>& timer) { std::erase(timers, timer); }
    void Update(float dt);

private:
    std::vector<std::shared_ptr<Timer>> timers;
};

}  // namespace Engine
