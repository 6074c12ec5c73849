#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "engine/services/assets/Asset.h"

namespace Engine {

// Loads one asset.
class LoadAssetTask : public AbstractTask<AssetPointer> {
public:
    explicit LoadAssetTask(AssetID assetToLoad, bool useASync = true) : assetToLoad(std::move(assetToLoad)), useASync(useASync) {}

protected:
    void RunTask() override;

private:
    AssetID assetToLoad;
    bool useASync;
};

// Loads a list; done when all are there. An identity listed twice comes once.
class LoadAssetsTask : public AbstractTask<AssetMap> {
public:
    explicit LoadAssetsTask(std::vector<AssetID> assetsToLoad, bool useAsync = false);

protected:
    void RunTask() override;

private:
    void OnLoaded(AssetPointer asset);

    std::vector<AssetID> assetsToLoad;
    std::vector<AssetPointer> assetsLoaded;
    bool useAsync;
};

}  // namespace Engine
