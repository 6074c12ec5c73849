/*
 * Fetches a picture from the web service and turns it into a texture. RunTask refuses foreign
 * addresses, HandleResult checks the picture's head and starts the decoding, and OnDecoded reports
 * the texture or a fault.
 */
#include "engine/services/web/DownloadTexture2DTask.h"

#include "engine/framework/game/AbstractGameManager.h"
#include "engine/framework/utils/WaitFor.h"
#include "engine/services/web/ImageHelper.h"
#include "platform/resources/Resources.h"

namespace Engine {

std::string DownloadTexture2DTask::ReadBytes(std::istream& stream, std::streamoff offset, std::size_t count) {
    std::string bytes(count, '\0');
    stream.clear();  // it may have been read to its end
    stream.seekg(offset);
    stream.read(bytes.data(), static_cast<std::streamsize>(count));
    // gcount says how much was really read: with 10 bytes asked for and 4 left, the string shrinks
    // to 4.
    bytes.resize(static_cast<std::size_t>(stream.gcount()));
    return bytes;
}

void DownloadTexture2DTask::RunTask() {
    if (!WebCall::LeadsToService(call.Url)) return NotifyFault("Not a path of the service", call.Url);
    WebServiceTask::RunTask();
}

// A large picture takes longer than a frame: it is decoded beside the game.
void DownloadTexture2DTask::HandleResult(const HttpAnswer& response) {
    try {
        // Only called for its exceptions: an unknown format or a size out of range ends here,
        // before any decoding.
        ImageHelper::GetDimensions(response->Bytes);
    } catch (const std::exception& fault) {
        return NotifyFault(fault.what(), {});
    }
    const auto request = Platform::Resources::Get().MakeLater("picture.downloaded", response->Bytes);
    // The routine outlives this call, so `keep` holds the task until OnDecoded has run.
    GameManager().TriggerRoutine([request] { return WaitFor(request); },
                                 [this, request, keep = shared_from_this()] { OnDecoded(request->Result()); });
}

void DownloadTexture2DTask::OnDecoded(const std::shared_ptr<Platform::Resource>& picture) {
    // Null when there is no resource or when it is something other than a texture.
    const auto texture = std::dynamic_pointer_cast<Platform::Texture>(picture);
    if (!texture) return NotifyFault("Problem!", {});
    NotifyResult(call.Url, texture);
}

}  // namespace Engine
