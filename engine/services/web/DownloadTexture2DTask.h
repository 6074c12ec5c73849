#pragma once

#include <istream>

#include "engine/services/web/WebServiceTask.h"
#include "platform/render/Texture.h"

namespace Engine {

// A picture that the web service keeps, by its path there, which may come from other players: no other machine is ever asked.
class DownloadTexture2DTask : public WebServiceTask<std::shared_ptr<Platform::Texture>> {
public:
    using WebServiceTask::WebServiceTask;

    static std::string ReadBytes(std::istream& stream, std::streamoff offset, std::size_t count);  // fewer at the end of the stream

protected:
    void RunTask() override;
    void HandleResult(const HttpAnswer& response) override;

private:
    void OnDecoded(const std::shared_ptr<Platform::Resource>& picture);
};

}  // namespace Engine
