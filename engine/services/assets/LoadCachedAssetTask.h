#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "engine/services/assets/Asset.h"

namespace Platform {
class UrlLoader;
}

namespace Engine {

// Reads a downloaded copy; the asset database makes it. Pictures and packed archives become objects, other kinds are only known to be
// there.
class LoadCachedAssetTask : public AbstractTask<AssetPointer> {
public:
    explicit LoadCachedAssetTask(AssetPointer asset) : asset(std::move(asset)) {}

protected:
    void RunTask() override;

private:
    void Complete(const std::shared_ptr<Platform::UrlLoader>& loader);

    AssetPointer asset;
};

}  // namespace Engine
