#pragma once

#include "engine/framework/tasks/AbstractTask.h"

namespace Engine {

// Replaces the current scene. Done when the new one has started; a scene that can't be loaded is a fault, and the old one stays.
class LoadSceneTask : public AbstractTask<Data> {
public:
    explicit LoadSceneTask(std::string sceneName) : sceneName(std::move(sceneName)) {}

protected:
    void RunTask() override;

private:
    std::string sceneName;
};

}  // namespace Engine
