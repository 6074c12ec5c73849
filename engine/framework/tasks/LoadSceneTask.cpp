#include "engine/framework/tasks/LoadSceneTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/utils/WaitFor.h"
#include "platform/scene/Scenes.h"

namespace Engine {

using Load = std::shared_ptr<Platform::SceneLoad>;

void LoadSceneTask::RunTask() {
    const Load load = Platform::Scenes::Get().Load(sceneName);
    const auto report = [this, load, keep = shared_from_this()] {
        load->Failed() ? NotifyFault(load->Fault(), load->Fault()) : NotifyResult("Scene loaded");
    };
    GameManager().TriggerRoutine([load] { return WaitFor(load); }, report);
}

}  // namespace Engine
