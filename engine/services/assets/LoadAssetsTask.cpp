#include "engine/services/assets/LoadAssetsTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/services/assets/AssetDatabase.h"

namespace Engine {

// What is still not here could not be downloaded.
static std::string WhatFailed(const AssetID& asset) {
    const bool isHere = AbstractGameManager::Current().AssetDatabase->IsAssetAvailableLocally(asset);
    return isHere ? "Error loading asset" : "Error downloading asset";
}

void LoadAssetTask::RunTask() {
    const auto loaded = [this](const AssetPointer& asset) { NotifyResult("All assets loaded successfully", asset); };
    const auto failed = [this](const Data& data) { NotifyFault(WhatFailed(assetToLoad) + " [" + assetToLoad.StringID + "]", data); };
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
        const auto failed = [this, id](const Data& data) { NotifyFault(WhatFailed(id) + "s: " + id.ToString(), data); };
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
