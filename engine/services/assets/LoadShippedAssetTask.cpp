/*
 * Fetches a resource that is packed with the game, at once or through a routine; both ways end in
 * Complete, which reports the asset or a fault.
 */
#include "engine/services/assets/LoadShippedAssetTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/utils/WaitFor.h"
#include "platform/resources/Resources.h"

namespace Engine {

void LoadShippedAssetTask::RunTask() {
    Platform::Resources& resources = Platform::Resources::Get();
    const std::string& path = asset->ShippedFilepath;
    // A sprite is addressed as path, colon and sprite name, and is loaded at once even when
    // useASync is set.
    if (asset->Type == AssetType::Sprite) return Complete(resources.LoadAny(path + ":" + asset->AssetID.SpriteName));
    if (!useASync) return Complete(resources.LoadAny(path));
    const auto request = resources.LoadLater(path);
    // The captured shared pointer keeps this task alive until the routine has ended and Complete
    // has run.
    GameManager().TriggerRoutine([request] { return WaitFor(request); },
                                 [this, request, keep = shared_from_this()] { Complete(request->Result()); });
}

void LoadShippedAssetTask::Complete(std::shared_ptr<Platform::Resource> object) {
    if (!object) return NotifyFault("Failed to load shipped asset: " + asset->AssetID.ToString(), asset);
    asset->SetLoadedObj(std::move(object));
    NotifyResult("Shipped Asset Loaded: " + asset->AssetID.ToString(), asset);
}

}  // namespace Engine
