#pragma once

#include "engine/framework/tasks/AbstractTask.h"

namespace Engine {

// What the player has done and the web service hasn't heard of goes out before something is asked of it. Waits for the answers, unless
// there is no connection. Give it a time limit.
class SendWaitingCallsTask : public AbstractTask<Data> {
protected:
    void RunTask() override;
};

}  // namespace Engine
