#include "services/assets/AssetDatabase.h"

#include "scene/RegisterComponent.h"
#include "services/assets/LoadShippedAssetTask.h"

namespace Engine {

REGISTER_COMPONENT(AssetDatabase)

AssetPointer AssetDatabase::GetAsset(const AssetID& assetID) {
    const auto known = assets.find(assetID);
    return known != assets.end() ? known->second : CreateShippedAsset(assetID, AssetType::Unknown);
}

AssetPointer AssetDatabase::CreateShippedAsset(const AssetID& id, AssetType type) {
    if (type == AssetType::Unknown && id.IsSprite()) type = AssetType::Sprite;
    auto& asset = assets[id];
    if (!asset) {
        asset = std::make_shared<Asset>();
        asset->AssetID = id;
        asset->Type = type;
        asset->ShippedFilepath = id.StringID;
    }
    return asset;
}

void AssetDatabase::LoadAsset(const AssetID& assetID, bool useASync, Loaded loaded, Failed failed) {
    LoadTask task;
    if (const auto queued = loadAssetTasks.find(assetID); queued != loadAssetTasks.end()) {
        task = queued->second;
    } else {
        const AssetPointer asset = GetAsset(assetID);
        if (asset->LoadedObj()) return loaded(asset);
        task = std::make_shared<LoadShippedAssetTask>(asset, useASync);
        // First of all listeners: the next load starts before the caller hears of this one.
        const auto complete = [this, asset] {
            std::erase(assetsToLoad, asset);
            loadAssetTasks.erase(asset->AssetID);
            LoadNextAsset();
        };
        task->OnFault += Platform::Bind(this, complete);
        task->OnResult += Platform::Bind(this, complete);
        loadAssetTasks.emplace(assetID, task);
        assetsToLoad.push_back(asset);
    }
    if (loaded) task->OnResult += std::move(loaded);
    if (failed) task->OnFault += std::move(failed);
    if (!currentLoadTask) LoadNextAsset();
}

void AssetDatabase::LoadNextAsset() {
    currentLoadTask = assetsToLoad.empty() ? nullptr : loadAssetTasks.at(assetsToLoad.front()->AssetID);
    if (const LoadTask task = currentLoadTask) task->Execute();
}

void AssetDatabase::ClearLoadedObjects() {
    for (const auto& [id, asset] : assets) asset->LoadedObjs.clear();
}

}  // namespace Engine
