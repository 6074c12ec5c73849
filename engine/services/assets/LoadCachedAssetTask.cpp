/*
 * Turns a downloaded file into a loaded asset: the path goes to a web loader task, whose result is
 * converted by asset type before the asset is reported.
 */
#include "engine/services/assets/LoadCachedAssetTask.h"

#include "engine/services/web/WWWLoaderTask.h"
#include "platform/render/Texture.h"
#include "platform/scene/SceneFile.h"

namespace Engine {

void LoadCachedAssetTask::RunTask() {
    const auto load = std::make_shared<WWWLoaderTask>(asset->FileWritePath);
    load->Execute(Platform::Bind<&LoadCachedAssetTask::Complete>(this),
                  Platform::Bind(this, [this, load = load.get()](const Data& fault) { NotifyFault(load->FaultTrace, fault); }));
}

void LoadCachedAssetTask::Complete(const std::shared_ptr<Platform::UrlLoader>& loader) {
    if (asset->Type == AssetType::Texture) asset->SetLoadedObj(loader->As<Platform::Texture>());
    // A bundle is kept in Bundle as well as in the loaded object. A type other than these two is
    // reported with no object set.
    if (asset->Type == AssetType::AssetBundle) asset->SetLoadedObj(asset->Bundle = loader->As<Platform::Template>());
    NotifyResult(asset->FileReadPath, asset);
}

}  // namespace Engine
