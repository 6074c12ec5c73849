#include "services/assets/UnloadUnusedAssetsTask.h"

#include "framework/game/AbstractGameManager.h"
#include "resources/Resources.h"

namespace Engine {
namespace {

Platform::Routine WaitForRelease() {
    const auto released = [] { return !Platform::Resources::Get().Releasing(); };
    co_await Platform::Until(released);
}

}  // namespace

void UnloadUnusedAssetsTask::RunTask() {
    Platform::Resources::Get().ReleaseUnused();
    GameManager().TriggerRoutine([] { return WaitForRelease(); }, [this, keep = shared_from_this()] { NotifyResult(); });
}

}  // namespace Engine
