#pragma once

#include "engine/framework/tasks/AbstractTask.h"
#include "engine/services/assets/Asset.h"

namespace Engine {

// Reads a resource that is shipped with the game; the asset database makes it.
class LoadShippedAssetTask : public AbstractTask<AssetPointer> {
public:
    LoadShippedAssetTask(AssetPointer asset, bool useASync) : asset(std::move(asset)), useASync(useASync) {}

protected:
    void RunTask() override;

private:
    void Complete(std::shared_ptr<Platform::Resource> object);

    AssetPointer asset;
    bool useASync;
};

}  // namespace Engine
