#pragma once

#include "engine/services/assets/Asset.h"
#include "engine/services/web/WebServiceTask.h"

namespace Engine {

// Brings a file into the data folder.
class DownloadAssetTask : public WebServiceTask<AssetPointer> {
public:
    explicit DownloadAssetTask(AssetPointer asset) : WebServiceTask(asset->Url, HttpVerb::Get, false), asset(std::move(asset)) {}

protected:
    void HandleResult(const HttpAnswer& response) override;

private:
    AssetPointer asset;
};

}  // namespace Engine
