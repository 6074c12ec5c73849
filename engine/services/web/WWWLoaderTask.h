#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "engine/services/assets/Asset.h"
#include "platform/net/UrlLoader.h"

namespace Engine {

// Reads over several frames what the player kept, such as a picture or a recording: loader->As<Texture>(). It takes the path of a file of
// this device, or a complete address.
class WWWLoaderTask : public AbstractTask<std::shared_ptr<Platform::UrlLoader>> {
public:
    explicit WWWLoaderTask(const std::string& path)
        : url(path.find("://") == std::string::npos ? Asset::AbsoluteFilepathPrefix + path : path) {}

protected:
    void RunTask() override;
    virtual void HandleLoaderLoaded(std::shared_ptr<Platform::UrlLoader> loader) { NotifyResult(url, std::move(loader)); }
    virtual void HandleLoaderError(std::string error) { NotifyFault(error + " - " + url, error); }

    std::string url;
};

}  // namespace Engine
