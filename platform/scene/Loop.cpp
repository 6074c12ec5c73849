/*
 * Drives the game: Frame runs the modules' phases, the component hooks, the routines and the
 * removals in a fixed order. The time of each frame is added to owed, and OneStep pays it off in
 * portions of STEP. What is left over carries into the next frame and gives StepFraction. While a
 * step runs, inStep switches the clocks to the step's own time.
 */
#include "platform/scene/Loop.h"

#include <algorithm>
#include <string>

#include "platform/core/Guard.h"
#include "platform/scene/Component.h"
#include "platform/scene/Scenes.h"
#include "platform/scene/StepPoses.h"

namespace Platform {

void Loop::At(Phase phase, std::function<void()> part) {
    parts[static_cast<int>(phase)].push_back(std::move(part));
}

void Loop::RunPhase(Phase phase) {
    static constexpr const char* NAMES[] = {"arrivals", "before the steps", "step animation", "physics", "notices",
                                            "pointer",  "motion",           "pose",           "layout",  "drawing"};
    for (const auto& part : parts[static_cast<int>(phase)]) Guard(NAMES[static_cast<int>(phase)], part);
}

void Loop::Frame(double realSeconds) {
    Scenes& scenes = Scenes::Get();
    Routines& routines = Routines::Get();
    ++frameCount;
    realTime += realSeconds;

    RunPhase(Phase::Arrivals);
    scenes.SwapWhenReady();

    scale = nextScale;
    // A frame of 0.3 real seconds at scale 0.5 counts as 0.1 unscaled and 0.05 scaled, while
    // realTime grows by the full 0.3.
    unscaledFrameTime = static_cast<float>(std::min(realSeconds, MAX_FRAME_TIME));
    frameTime = unscaledFrameTime * scale;
    gameTime += frameTime;
    // With 0.05 owed, two steps run and 0.01 stays, a StepFraction of 0.5. The small tolerance
    // below absorbs rounding, and nextScale is read anew each time, so a step that stops time also
    // ends the stepping.
    owed += frameTime;
    RunPhase(Phase::BeforeSteps);
    while ((owed >= STEP - 1e-6 || stepRequired) && nextScale > 0) OneStep();

    scenes.RunStarts();
    scenes.RunFrames();
    RunPhase(Phase::Pointer);
    routines.ResumeDue();
    RunPhase(Phase::Motion);
    RunPhase(Phase::Pose);
    // Again, for components that appeared since the first call: OnStart must precede their first
    // OnLate.
    scenes.RunStarts();
    scenes.RunLates();
    scenes.Remove();
    RunPhase(Phase::Layout);
    RunPhase(Phase::Draw);
    routines.ResumeEndOfFrame();
    // Takes what drawing and the end-of-frame routines destroyed.
    scenes.Remove();
}

void Loop::Step(int count) {
    while (count-- > 0) {
        gameTime += STEP;
        owed += STEP;
        OneStep();
    }
}

void Loop::OneStep() {
    stepRequired = false;
    // A required step may run early and make owed negative; StepFraction clamps that to 0.
    owed -= STEP;
    stepTime = gameTime - owed;
    inStep = true;
    ++stepCount;
    StepPoses::Get().BeginStep();
    Scenes::Get().RunStarts();
    Scenes::Get().RunSteps();
    RunPhase(Phase::StepAnimation);
    RunPhase(Phase::StepPhysics);
    RunPhase(Phase::StepNotices);
    inStep = false;
}

void Loop::SetTimeScale(float value) {
    nextScale = std::max(value, 0.0f);
    if (nextScale > 0) return;
    // Without this, time already owed would still be stepped once time runs again.
    owed = 0;
    frameTime = 0;
}

float Loop::StepFraction() const {
    return static_cast<float>(std::clamp(owed / STEP, 0.0, 1.0));
}

void Loop::Pause(bool paused) {
    // Pauses nest: two beginnings need two ends. An end without a beginning is ignored.
    if (paused ? pauses++ > 0 : pauses == 0 || --pauses > 0) return;
    const auto tellModules = [&] {
        for (const auto& part : pauseParts) part(paused);
    };
    if (paused) tellModules();
    Scenes::Get().NotifyAll([paused](Component& component) { component.OnPaused(paused); });
    if (!paused) tellModules();
}
void Loop::Focus(bool focused) {
    Scenes::Get().NotifyAll([focused](Component& component) { component.OnFocus(focused); });
}
void Loop::Quit() {
    Scenes::Get().NotifyAll([](Component& component) { component.OnQuit(); });
}

}  // namespace Platform
