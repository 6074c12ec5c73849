#include "engine/services/web/WWWLoaderTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/utils/WaitFor.h"

namespace Engine {

void WWWLoaderTask::RunTask() {
    const auto loader = std::make_shared<Platform::UrlLoader>(url);
    GameManager().TriggerRoutine([loader] { return WaitFor(loader); }, [this, loader, keep = shared_from_this()] { Complete(loader); });
}

void WWWLoaderTask::Complete(const std::shared_ptr<Platform::UrlLoader>& loader) {
    if (!loader->Error().empty()) return NotifyFault(loader->Error() + " - " + url, loader->Error());
    NotifyResult(url, loader);
}

}  // namespace Engine
