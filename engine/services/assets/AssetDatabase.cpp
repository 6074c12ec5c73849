#include "engine/services/assets/AssetDatabase.h"

#include <algorithm>

#include "engine/framework/utils/EngineUtils.h"
#include "engine/services/assets/DownloadAssetTask.h"
#include "engine/services/assets/LoadCachedAssetTask.h"
#include "engine/services/assets/LoadShippedAssetTask.h"
#include "platform/core/Files.h"
#include "platform/core/Guard.h"
#include "platform/resources/Resources.h"
#include "platform/scene/RegisterComponent.h"

using Platform::JsonNode;

namespace Engine {

REGISTER_COMPONENT(AssetDatabase)

AssetPointer AssetDatabase::CreateAsset(const AssetID& id, AssetType type) {
    auto asset = std::make_shared<Asset>();
    asset->AssetID = id;
    asset->Type = type;
    return asset;
}

AssetPointer AssetDatabase::GetAsset(const AssetID& assetID) {
    const auto known = assets.find(assetID);
    return known != assets.end() ? known->second : CreateShippedAsset(assetID, AssetType::Unknown);
}

AssetPointer AssetDatabase::CreateShippedAsset(const AssetID& id, AssetType type) {
    if (type == AssetType::Unknown && id.IsSprite()) type = AssetType::Sprite;
    auto& asset = assets[id];
    if (!asset) {
        asset = CreateAsset(id, type);
        asset->ShippedFilepath = id.StringID;
    }
    return asset;
}

void AssetDatabase::LoadAsset(const AssetID& assetID, bool useASync, Loaded loaded, Failed failed) {
    if (!IsAssetAvailableLocally(assetID)) {
        const auto load = [=, this] { LoadAsset(assetID, useASync, loaded, failed); };
        return DownloadAsset(assetID, Platform::Bind(this, load), failed);
    }
    LoadTask task;
    if (const auto queued = loadAssetTasks.find(assetID); queued != loadAssetTasks.end()) {
        task = queued->second;
    } else {
        const AssetPointer asset = GetAsset(assetID);
        if (asset->LoadedObj()) return loaded(asset);
        task = asset->ShippedResource && asset->Type != AssetType::AssetBundle
                   ? LoadTask(std::make_shared<LoadShippedAssetTask>(asset, useASync))
                   : std::make_shared<LoadCachedAssetTask>(asset);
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

void AssetDatabase::UnloadBundle(const AssetID& assetID) {
    const AssetPointer asset = GetAsset(assetID);
    if (std::exchange(asset->Bundle, nullptr)) asset->LoadedObjs.clear();
}

void AssetDatabase::UnloadAllBundles() {
    for (const auto& [id, asset] : assets)
        if (std::exchange(asset->Bundle, nullptr)) asset->LoadedObjs.clear();
}

void AssetDatabase::ClearLoadedObjects() {
    for (const auto& [id, asset] : assets) asset->LoadedObjs.clear();
}

void AssetDatabase::ClearUnusedObjects() {
    for (const auto& [id, asset] : assets)
        if (asset.use_count() == 1) asset->LoadedObjs.clear();
}

// --- Downloads ---

std::shared_ptr<TaskChain> AssetDatabase::GetInitialisationTasks() {
    auto chain = AbstractGameComponent::GetInitialisationTasks();
    if (!ManifestFilepath().empty()) chain->AddFunctionCallTask([this] { InitialiseManifest(); });
    return chain;
}

void AssetDatabase::InitialiseManifest() {
    localAssetManifest = std::make_unique<LocalAssetManifest>(ManifestFilepath());
    localAssetManifest->LoadManifest();
}

AssetPointer AssetDatabase::CreateCachedAsset(const AssetID& id, AssetType type, const std::string& url) {
    if (const auto known = assets.find(id); known != assets.end()) return known->second;
    const std::string ending = std::filesystem::path(url).extension();
    const auto file = Platform::Files::Inside(Platform::Files::Get().DataFolder / "Downloads", id.StringID + ending);
    const AssetPointer asset = CreateAsset(id, type);
    asset->ShippedResource = false;
    asset->Url = url;
    constexpr std::string_view SERVER = "{AssetServer}";
    for (std::size_t at; (at = asset->Url.find(SERVER)) != std::string::npos;) asset->Url.replace(at, SERVER.size(), AssetServerURL());
    asset->FileWritePath = file;
    asset->FileReadPath = Asset::AbsoluteFilepathPrefix + asset->FileWritePath;
    return assets[id] = asset;
}

AssetPointer AssetDatabase::CreateStreamingAsset(const AssetID& id, AssetType type) {
    if (const auto known = assets.find(id); known != assets.end()) return known->second;
    const AssetPointer asset = CreateAsset(id, type);
    asset->ShippedResource = false;
    asset->FileWritePath = Platform::Resources::Get().FindFile(id.StringID);
    asset->FileReadPath = Asset::AbsoluteFilepathPrefix + asset->FileWritePath;
    return assets[id] = asset;
}

AssetPointer AssetDatabase::CreateDownloadAsset(const AssetID& id, AssetType type, const std::string& url, const std::string& version,
                                                Loaded loaded, Failed failed) {
    if (const auto known = assets.find(id); known != assets.end()) return known->second;
    const AssetPointer asset = CreateCachedAsset(id, type, url);
    asset->Version = version;
    if (localAssetManifest->GetVersion(id.StringID) == version) {
        loaded(asset);
        return asset;
    }
    asset->Cached = false;
    AddDownload(id, std::move(loaded), std::move(failed));
    assetsToDownload.push_back(id);
    if (!currentDownloadTask) DownloadAsset(id);
    return asset;
}

void AssetDatabase::AddDownload(const AssetID& id, Loaded loaded, Failed failed) {
    LoadTask& task = downloadAssetTasks[id];
    if (!task) task = std::make_shared<DownloadAssetTask>(GetAsset(id));
    if (loaded) task->OnResult += std::move(loaded);
    if (failed) task->OnFault += std::move(failed);
}

void AssetDatabase::DownloadAsset(const AssetID& assetID, Loaded loaded, Failed failed) {
    AddDownload(assetID, std::move(loaded), std::move(failed));
    std::vector<AssetID>& urgent = urgentAssetsToDownload;
    if (std::find(urgent.begin(), urgent.end(), assetID) == urgent.end()) urgent.push_back(assetID);
    if (!currentDownloadTask) DownloadNextAsset();
}

void AssetDatabase::DownloadNextAsset() {
    const std::vector<AssetID>& queue = urgentAssetsToDownload.empty() ? assetsToDownload : urgentAssetsToDownload;
    currentDownloadTask = queue.empty() ? nullptr : downloadAssetTasks.at(queue.front());
    if (!currentDownloadTask) return;
    const auto ended = [this, id = queue.front()] {
        std::erase(urgentAssetsToDownload, id);
        std::erase(assetsToDownload, id);
        downloadAssetTasks.erase(id);
        DownloadNextAsset();
    };
    const auto arrived = [this, ended](const AssetPointer& asset) {
        ended();
        localAssetManifest->SaveAsset(*asset);
    };
    const LoadTask task = currentDownloadTask;
    task->Execute(Platform::Bind(this, arrived), Platform::Bind(this, ended));
}

// --- The server's list ---

TaskPointer AssetDatabase::GetDownloadableAssetsTask() {
    const auto task = std::make_shared<TextWebServiceTask>(AssetListURL());
    task->OnResult += Platform::Bind<&AssetDatabase::HandleAssetListDownloaded>(this);
    task->OnFault += Platform::Bind<&AssetDatabase::HandleAssetListDownloadFailed>(this);
    return task;
}

void AssetDatabase::HandleAssetListDownloadFailed() {
    for (const JsonNode& entry : localAssetManifest->Assets()) DeserialiseAsset(entry);
}

void AssetDatabase::HandleAssetListDownloaded(const std::string& text) {
    const JsonNode list = JsonNode::Parse(text);
    for (const JsonNode& entry : list["Assets"].Items()) DeserialiseAsset(entry);
    RemoveOldCachedAssets();
    if (!currentDownloadTask) DownloadNextAsset();
}

// What the server names may be anything: one bad entry costs only itself.
void AssetDatabase::DeserialiseAsset(const JsonNode& entry) {
    Platform::Guard("the list of downloads", [&] {
        AssetType type = AssetType::Unknown;
        EngineUtils::ParseEnum(entry["Type"].Text(), type);
        CreateDownloadAsset(entry["StringID"].Text(), type, entry["URL"].Text(), entry["Version"].Text());
    });
}

void AssetDatabase::RemoveOldCachedAssets() {
    for (const JsonNode& entry : localAssetManifest->Assets())
        if (!assets.contains(entry["StringID"].Text())) DeleteCachedAsset(entry);
}

void AssetDatabase::DeleteCachedAsset(const JsonNode& entry) {
    const AssetID id = entry["StringID"].Text();
    Platform::Guard("an old download", [&] {
        const AssetPointer old = CreateCachedAsset(id, AssetType::Unknown, entry["URL"].Text());
        std::filesystem::remove(old->FileWritePath);
        localAssetManifest->DeleteAsset(*old);
    });
    assets.erase(id);
}

}  // namespace Engine
