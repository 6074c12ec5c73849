#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "platform/net/UrlLoader.h"

namespace Engine {

// Reads a file of this device over several frames, such as a picture or a recording that the player kept: loader->As<Texture>().
class WWWLoaderTask : public AbstractTask<std::shared_ptr<Platform::UrlLoader>> {
public:
    explicit WWWLoaderTask(const std::string& path) : url("file://" + path) {}

protected:
    void RunTask() override;

private:
    void Complete(const std::shared_ptr<Platform::UrlLoader>& loader);

    std::string url;
};

}  // namespace Engine
