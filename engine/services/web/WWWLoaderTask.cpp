/*
 * Hands the address to a loader component and ends with whichever event it raises; both handlers
 * are bound before Load, so that an early one is heard.
 */
#include "engine/services/web/WWWLoaderTask.h"

#include "engine/services/web/WWWLoader.h"

namespace Engine {

void WWWLoaderTask::RunTask() {
    WWWLoader& loader = AddUtilityComponent<WWWLoader>();
    loader.Loaded += Platform::Bind<&WWWLoaderTask::HandleLoaderLoaded>(this);
    loader.Error += Platform::Bind<&WWWLoaderTask::HandleLoaderError>(this);
    loader.Load(url);
}

}  // namespace Engine
