#include "engine/services/assets/DownloadAssetTask.h"

#include "platform/core/Files.h"

namespace Engine {

void DownloadAssetTask::HandleResult(const HttpAnswer& response) {
    if (!response->Okay()) return HandleFault(response);
    const std::filesystem::path file = asset->FileWritePath;
    std::filesystem::create_directories(file.parent_path());
    Platform::Files::Write(file, response->Bytes);
    asset->Cached = true;
    NotifyResult(call.Url, asset);
}

}  // namespace Engine
