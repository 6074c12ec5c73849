#include "engine/services/assets/LoadAssetsTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/assets/AssetDatabase.h"

namespace Engine {

void LoadAssetTask::RunTask() {
    const auto loaded = [this](const AssetPointer& asset) { NotifyResult("All assets loaded successfully", asset); };
    const auto failed = [this](const Data& data) { NotifyFault("Error loading asset [" + assetToLoad.StringID + "]", data); };
    GameManager().AssetDatabase->LoadAsset(assetToLoad, useASync, Platform::Bind(this, loaded), Platform::Bind(this, failed));
}

LoadAssetsTask::LoadAssetsTask(std::vector<AssetID> given, bool useAsync) : assetsToLoad(std::move(given)), useAsync(useAsync) {
    for (const AssetID& id : assetsToLoad)
        if (id.StringID.empty()) throw std::invalid_argument("The list of assets to load holds an empty one.");
}

void LoadAssetsTask::RunTask() {
    if (assetsToLoad.empty()) return NotifyResult("0 Assets were given to the task to be loaded. Task execution complete instantly");
    for (const AssetID& id : std::vector(assetsToLoad)) {
        // The message names the asset: a fault must lead to what is missing.
        const auto failed = [this, name = id.ToString()](const Data& data) { NotifyFault("Error loading assets: " + name, data); };
        GameManager().AssetDatabase->LoadAsset(id, useAsync, Platform::Bind<&LoadAssetsTask::OnLoaded>(this), Platform::Bind(this, failed));
    }
}

void LoadAssetsTask::OnLoaded(AssetPointer asset) {
    assetsLoaded.push_back(std::move(asset));
    if (assetsLoaded.size() != assetsToLoad.size()) return;
    AssetMap loaded;
    for (const AssetPointer& one : assetsLoaded) loaded.emplace(one->AssetID, one);
    NotifyResult("All assets loaded successfully", loaded);
}

}  // namespace Engine
