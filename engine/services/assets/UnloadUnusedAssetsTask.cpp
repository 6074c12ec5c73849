#include "engine/services/assets/UnloadUnusedAssetsTask.h"

#include <malloc.h>

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/assets/AssetDatabase.h"
#include "platform/resources/Resources.h"

namespace Engine {
namespace {

// The controllers that have just ended are freed at the next frame's beginning.
Platform::Routine Release() {
    co_await Platform::NextFrame();
    if (const auto& database = AbstractGameManager::Current().AssetDatabase) database->ClearUnusedObjects();
    Platform::Resources::Get().ReleaseUnused();
    const auto released = [] { return !Platform::Resources::Get().Releasing(); };
    co_await Platform::Until(released);
    malloc_trim(0);  // what the last state needed goes back to the system
}

}  // namespace

void UnloadUnusedAssetsTask::RunTask() {
    GameManager().TriggerRoutine([] { return Release(); }, [this, keep = shared_from_this()] { NotifyResult("Unused assets removed"); });
}

}  // namespace Engine
