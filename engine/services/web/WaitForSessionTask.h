#pragma once

#include "engine/framework/tasks/AbstractTask.h"

namespace Engine {

// Waits until the web service knows who plays; without a connection, and when it is known already, not at all. Give it a time limit.
class WaitForSessionTask : public AbstractTask<Data> {
protected:
    void RunTask() override;
};

}  // namespace Engine
