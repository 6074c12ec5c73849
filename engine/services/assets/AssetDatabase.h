#pragma once

#include <memory>
#include <unordered_map>
#include <vector>

#include "framework/game/AbstractGameComponent.h"
#include "services/assets/Asset.h"

namespace Engine {

// Knows every asset by its identity, and loads them one after another.
class AssetDatabase : public AbstractGameComponent {
public:
    using Loaded = Platform::Callback<void(AssetPointer)>;
    using Failed = Platform::Callback<void(Data)>;

    // Never none: an unknown identity is taken for a shipped resource.
    AssetPointer GetAsset(const AssetID& assetID);
    AssetPointer CreateShippedAsset(const AssetID& id, AssetType type);

    // Joins a load that is queued already. What is loaded is answered within the call.
    void LoadAsset(const AssetID& assetID, bool useASync = true, Loaded loaded = {}, Failed failed = {});

    bool IsAssetLoaded(const AssetID& assetID) { return GetAsset(assetID)->LoadedObj() != nullptr; }
    bool IsAssetAvailableLocally(const AssetID& assetID) { return GetAsset(assetID)->Cached; }
    std::shared_ptr<Platform::Resource> GetLoadedObject(const AssetID& assetID) { return GetAsset(assetID)->LoadedObj(); }
    std::vector<std::shared_ptr<Platform::Resource>> GetLoadedObjects(const AssetID& assetID) { return GetAsset(assetID)->LoadedObjs; }
    bool LoadingTask() const { return currentLoadTask != nullptr; }

    // Lets go of every loaded object; a later load loads again.
    void ClearLoadedObjects();

    COMPONENT(AssetDatabase, AbstractGameComponent)

private:
    using LoadTask = std::shared_ptr<AbstractTask<AssetPointer>>;
    void LoadNextAsset();

    AssetMap assets;
    std::vector<AssetPointer> assetsToLoad;
    std::unordered_map<AssetID, LoadTask, AssetIDHash> loadAssetTasks;
    LoadTask currentLoadTask;
};

}  // namespace Engine
