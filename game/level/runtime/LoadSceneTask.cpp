/*
 * Starts to load a scene and, when the wait is over, reports the task's result or its fault.
 */
#include "level/runtime/LoadSceneTask.h"

#include "framework/game/AbstractGameManager.h"
#include "framework/utils/WaitFor.h"
#include "scene/Scenes.h"

namespace Game {

using Load = std::shared_ptr<Platform::SceneLoad>;

void LoadSceneTask::RunTask() {
    const Load load = Platform::Scenes::Get().Load(sceneName);
    // Holds the task and the load by shared pointers, so both still exist when it runs.
    const auto report = [this, load, keep = shared_from_this()] {
        load->Failed() ? NotifyFault(load->Fault(), load->Fault()) : NotifyResult("Scene loaded");
    };
    GameManager().TriggerRoutine([load] { return Engine::WaitFor(load); }, report);
}

}  // namespace Game
