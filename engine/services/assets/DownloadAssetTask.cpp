#include "engine/services/assets/DownloadAssetTask.h"

#include "engine/framework/utils/FileUtils.h"
#include "platform/core/Files.h"

namespace Engine {

void DownloadAssetTask::HandleResult(const HttpAnswer& response) {
    if (!response->Okay()) return HandleFault(response);
    FileUtils::CreateDirectories(asset->FileWritePath);
    Platform::Files::Write(asset->FileWritePath, response->Bytes);
    asset->Cached = true;
    NotifyResult(call.Url, asset);
}

}  // namespace Engine
