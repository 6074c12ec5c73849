#pragma once

#include <memory>

#include "engine/framework/utils/Data.h"
#include "platform/core/Event.h"

namespace Engine {

// A step that may take longer than one call. It ends by reporting a result, a fault or an abort. Always held by shared_ptr: whoever runs
// it keeps it alive until it has reported.
class ITask : public Platform::Referable, public std::enable_shared_from_this<ITask> {
public:
    using Done = Platform::Callback<void()>;
    using Failed = Platform::Callback<void(Data)>;

    // Outcomes reach only the task's event listeners.
    virtual void Execute() = 0;
    virtual void Execute(Done resultCallback, Failed faultCallback = {}, Failed abortCallback = {}) = 0;
    // Stops caring about the outcome and reports an abort.
    virtual void Abort() = 0;
};

using TaskPointer = std::shared_ptr<ITask>;

}  // namespace Engine
