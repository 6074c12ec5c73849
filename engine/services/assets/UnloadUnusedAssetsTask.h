#pragma once

#include "engine/framework/tasks/AbstractTask.h"

namespace Engine {

// Lets go of every resource that nobody holds; done on a later frame.
class UnloadUnusedAssetsTask : public AbstractTask<Data> {
protected:
    void RunTask() override;
};

}  // namespace Engine
