#include "engine/services/assets/LoadCachedAssetTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/utils/WaitFor.h"
#include "platform/render/Texture.h"

namespace Engine {

void LoadCachedAssetTask::RunTask() {
    const auto loader = std::make_shared<Platform::UrlLoader>(asset->FileReadPath);
    GameManager().TriggerRoutine([loader] { return WaitFor(loader); }, [this, loader, keep = shared_from_this()] { Complete(*loader); });
}

void LoadCachedAssetTask::Complete(const Platform::UrlLoader& loader) {
    if (!loader.Error().empty()) return NotifyFault(loader.Error() + " - " + asset->FileReadPath, loader.Error());
    if (asset->Type == AssetType::Texture) asset->SetLoadedObj(loader.As<Platform::Texture>());
    NotifyResult(asset->FileReadPath, asset);
}

}  // namespace Engine
