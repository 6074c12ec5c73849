#pragma once

#include <functional>
#include <vector>

#include "platform/core/Event.h"
#include "platform/core/Single.h"

namespace Platform {

// Where modules take part in a frame, in this order. Between them the loop runs hooks, routines and removals; see Loop.cpp.
enum class Phase {
    Arrivals,       // window events, completions, scene swap
    BeforeSteps,    // once a frame, even when no step follows
    StepAnimation,  // per step: animators in step mode
    StepPhysics,    // per step: 3D, then 2D
    StepNotices,    // per step: triggers and contacts
    Pointer,        // pointer events to controls, then to world colliders
    Motion,         // agents, clip players, animators in frame mode
    Pose,           // every animator writes its pose
    Layout,
    Draw,
    Count
};

// The game's heart: runs frames and fixed steps, and keeps the clocks. The window's loop calls Frame, and so do tests, with any
// time that they like.
class Loop : public Single<Loop> {
public:
    static constexpr float STEP = 0.02f;           // seconds of a fixed step
    static constexpr double MAX_FRAME_TIME = 0.1;  // real seconds that count at most
    static constexpr int TARGET_RATE = 60;         // frames a second

    // Modules add their part when they are made; within a phase it is first come, first served.
    void At(Phase phase, std::function<void()> part);
    // Modules that stand while the application is paused: told before everyone else when it begins, after them when it ends.
    void AtPause(std::function<void(bool paused)> part) { pauseParts.push_back(std::move(part)); }

    // One frame; `realSeconds` have passed since the last one.
    void Frame(double realSeconds);
    // Fixed steps alone.
    void Step(int count = 1);

    // The next frame runs at least one step, unless time stands still. Scenes ask for it after a swap.
    void RequireStep() { stepRequired = true; }

    // 1 = real time. A new value counts from the next frame; 0 counts at once.
    void SetTimeScale(float scale);
    float TimeScale() const { return nextScale; }

    bool InStep() const { return inStep; }
    // How far drawing lies between the last two steps, 0 to 1.
    float StepFraction() const;

    // --- Clocks, see Time ---
    float FrameTime() const { return inStep ? STEP : frameTime; }
    float UnscaledFrameTime() const { return unscaledFrameTime; }
    double GameTime() const { return inStep ? stepTime : gameTime; }
    double RealTime() const { return realTime; }
    // Real seconds that also run within a frame, for budgets of work. Driven by hand it moves with the frames only.
    double PreciseTime() const { return PreciseClock ? PreciseClock() : realTime; }
    std::function<double()> PreciseClock;  // set by the window's loop
    long FrameCount() const { return frameCount; }
    long StepCount() const { return stepCount; }

    // The application is minimised, or a film covers it: no frames until all who paused it have ended that. Only the first and the last
    // are told.
    void Pause(bool paused);
    void Focus(bool focused);
    void Quit();

private:
    void RunPhase(Phase phase);
    void OneStep();

    std::vector<std::function<void()>> parts[static_cast<int>(Phase::Count)];
    std::vector<std::function<void(bool)>> pauseParts;
    float scale = 1, nextScale = 1;
    float frameTime = 0, unscaledFrameTime = 0;
    double gameTime = 0, stepTime = 0, realTime = 0, owed = 0;
    long frameCount = 0, stepCount = 0;
    bool inStep = false, stepRequired = false;
    int pauses = 0;
};

// Short ways to the clocks. In a fixed step, Delta and Now are the step's own.
namespace Time {

inline float Delta() {
    return Loop::Get().FrameTime();
}
inline float UnscaledDelta() {
    return Loop::Get().UnscaledFrameTime();
}
inline double Now() {
    return Loop::Get().GameTime();
}  // scaled seconds since the start
// Seconds since the start that no time scale changes; driven by hand, it moves with the frames only.
inline double Real() {
    return Loop::Get().RealTime();
}

}  // namespace Time

}  // namespace Platform
