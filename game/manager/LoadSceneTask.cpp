#include "game/manager/LoadSceneTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/utils/WaitFor.h"
#include "platform/scene/Scenes.h"

namespace Game {

using Load = std::shared_ptr<Platform::SceneLoad>;

void LoadSceneTask::RunTask() {
    const Load load = Platform::Scenes::Get().Load(sceneName);
    const auto report = [this, load, keep = shared_from_this()] {
        load->Failed() ? NotifyFault(load->Fault(), load->Fault()) : NotifyResult("Scene loaded");
    };
    GameManager().TriggerRoutine([load] { return Engine::WaitFor(load); }, report);
}

}  // namespace Game
