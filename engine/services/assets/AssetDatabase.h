#pragma once

#include <filesystem>
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/framework/game/AbstractGameComponent.h"
#include "engine/services/assets/LocalAssetManifest.h"

namespace Engine {

// Knows every asset by its identity, and loads them one after another. It can also keep a folder of downloads, once somebody asks the
// server what there is.
class AssetDatabase : public AbstractGameComponent {
public:
    using Loaded = Platform::Callback<void(AssetPointer)>;
    using Failed = Platform::Callback<void(Data)>;

    static AssetPointer CreateAsset(const AssetID& id, AssetType type);  // only the record, which nobody knows yet
    // Never none: an unknown identity is taken for a shipped resource.
    AssetPointer GetAsset(const AssetID& assetID);
    AssetPointer CreateShippedAsset(const AssetID& id, AssetType type);
    // Of a file in the folder of downloads. In the address "{AssetServer}" stands for the server. An id that leads out of the folder is an
    // error.
    AssetPointer CreateCachedAsset(const AssetID& id, AssetType type, const std::string& url);
    // Of a file that the game ships, by its path with ending: a packed archive, or what is read while it plays.
    AssetPointer CreateStreamingAsset(const AssetID& id, AssetType type);
    // Downloads it unless this version is there.
    AssetPointer CreateDownloadAsset(const AssetID& id, AssetType type, const std::string& url, const std::string& version,
                                     Loaded loaded = {}, Failed failed = {});

    // Before all downloads that nobody waits for.
    void DownloadAsset(const AssetID& assetID, Loaded loaded = {}, Failed failed = {});
    bool DownloadingAssets() const { return currentDownloadTask != nullptr; }
    // Asks the server for its list, and downloads what is new there. Without an answer what was downloaded before stays.
    TaskPointer GetDownloadableAssetsTask();

    // Joins a load that is queued already. What is loaded is answered within the call. What is not here yet is downloaded first.
    void LoadAsset(const AssetID& assetID, bool useASync = true, Loaded loaded = {}, Failed failed = {});

    bool IsAssetLoaded(const AssetID& assetID) { return GetAsset(assetID)->LoadedObj() != nullptr; }
    bool IsAssetAvailableLocally(const AssetID& assetID) { return GetAsset(assetID)->Cached; }
    std::shared_ptr<Platform::Resource> GetLoadedObject(const AssetID& assetID) { return GetAsset(assetID)->LoadedObj(); }
    std::vector<std::shared_ptr<Platform::Resource>> GetLoadedObjects(const AssetID& assetID) { return GetAsset(assetID)->LoadedObjs; }
    bool LoadingTask() const { return currentLoadTask != nullptr; }

    // Lets go of a packed archive and of all that came out of it.
    void UnloadBundle(const AssetID& assetID);
    void UnloadAllBundles();
    // Lets go of every loaded object; a later load loads again.
    void ClearLoadedObjects();
    // The same for what no controller has asked for that is still there.
    void ClearUnusedObjects();

    std::shared_ptr<TaskChain> GetInitialisationTasks() override;

    COMPONENT(AssetDatabase, AbstractGameComponent)

protected:
    // Of a game with downloads.
    virtual std::filesystem::path ManifestFilepath() const { return {}; }
    virtual std::string AssetServerURL() const { return {}; }
    virtual std::string AssetListURL() const { return {}; }

private:
    using LoadTask = std::shared_ptr<AbstractTask<AssetPointer>>;
    void LoadNextAsset();

    void DownloadNextAsset();
    void AddDownload(const AssetID& id, Loaded loaded, Failed failed);
    void InitialiseManifest();
    void HandleAssetListDownloaded(const std::string& text);
    void HandleAssetListDownloadFailed();
    void DeserialiseAsset(const Platform::JsonNode& entry);
    void RemoveOldCachedAssets();
    void DeleteCachedAsset(const Platform::JsonNode& entry);

    AssetMap assets;
    std::unique_ptr<LocalAssetManifest> localAssetManifest;
    std::vector<AssetID> assetsToDownload, urgentAssetsToDownload;
    std::unordered_map<AssetID, LoadTask, AssetIDHash> downloadAssetTasks;
    LoadTask currentDownloadTask;
    std::vector<AssetPointer> assetsToLoad;
    std::unordered_map<AssetID, LoadTask, AssetIDHash> loadAssetTasks;
    LoadTask currentLoadTask;
};

}  // namespace Engine
