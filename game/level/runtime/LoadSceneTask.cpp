#include "level/runtime/LoadSceneTask.h"

#include "framework/game/AbstractGameManager.h"
#include "scene/Scenes.h"

namespace Game {

using Load = std::shared_ptr<Platform::SceneLoad>;

static Platform::Routine WaitFor(Load load) {
    const auto done = [load] { return load->Done(); };
    co_await Platform::Until(done);
}

void LoadSceneTask::RunTask() {
    const Load load = Platform::Scenes::Get().Load(sceneName);
    const auto report = [this, load, keep = shared_from_this()] {
        load->Failed() ? NotifyFault(load->Fault(), load->Fault()) : NotifyResult("Scene loaded");
    };
    GameManager().TriggerRoutine([load] { return WaitFor(load); }, report);
}

}  // namespace Game
