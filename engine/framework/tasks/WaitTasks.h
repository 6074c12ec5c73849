#pragma once

#include <functional>

#include "engine/framework/tasks/AbstractTask.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/Routine.h"

namespace Engine {

// Runs a task's wait on the shared utilities object, since only components can run routines.
class WaitForTime : public Platform::Component {
public:
    void WaitForSeconds(std::function<void()> onComplete, float seconds);
    COMPONENT(WaitForTime, Platform::Component)

private:
    Platform::Routine Wait(float seconds);
    std::function<void()> onComplete;
};

class WaitTillEndOfFrame : public Platform::Component {
public:
    void WaitTillEndOfTurn(std::function<void()> onComplete);
    COMPONENT(WaitTillEndOfFrame, Platform::Component)

private:
    Platform::Routine Wait();
    std::function<void()> onComplete;
};

// Game time: the time scale slows it or speeds it up.
class WaitForSecondsTask : public AbstractTask<Data> {
public:
    explicit WaitForSecondsTask(float seconds) : seconds(seconds) {}

protected:
    void RunTask() override;

private:
    float seconds;
};

class WaitTillEndOfFrameTask : public AbstractTask<Data> {
protected:
    void RunTask() override;
};

}  // namespace Engine
