#pragma once

#include "engine/framework/tasks/LoadSceneTask.h"

namespace Engine {

<<<<<<<< HEAD:engine/framework/tasks/LoadSceneTask.h
// Replaces the current scene. Done when the new one has started; a scene that can't be loaded is a fault, and the old one stays.
class LoadSceneTask : public AbstractTask<Data> {
public:
    explicit LoadSceneTask(std::string sceneName) : sceneName(std::move(sceneName)) {}

protected:
    void RunTask() override;

private:
    std::string sceneName;
};
========
using Engine::LoadSceneTask;  // for rooms that look for it here
>>>>>>>> wardrobe:game/level/runtime/LoadSceneTask.h

}  // namespace Engine
