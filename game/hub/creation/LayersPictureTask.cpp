#include "game/hub/creation/LayersPictureTask.h"

#include <algorithm>
#include <iterator>

#include "engine/framework/utils/NodeUtils.h"
#include "engine/services/assets/LoadAssetsTask.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/hub/creation/PrayerCreator.h"
#include "game/manager/GameManager.h"

using Platform::Bind;

namespace Game {

void LayersPictureTask::RunTask() {
    if (!owner) return NotifyFault("Nobody wants the picture", {});
    canvas = &owner->CreateController<PrayerCreator>();
    canvas->GetInitialiseAndActivateTasks({}, std::make_shared<PrayerCreatorArgs>(width))
        ->Execute(Bind<&LayersPictureTask::Build>(this), Bind<&LayersPictureTask::Fail>(this));
}

void LayersPictureTask::Abort() {
    CleanUp();
    AbstractTask::Abort();
}

void LayersPictureTask::Build() {
    if (!IsRunning || !canvas) return;
    canvas->DeserialiseLayers(layers);
    std::make_shared<Engine::LoadAssetsTask>(WhatLayersNeed())
        ->Execute(Bind<&LayersPictureTask::TakePicture>(this), Bind<&LayersPictureTask::Fail>(this));
}

// A sticker that this game doesn't have is left out. Nothing but stickers and letters is loaded for somebody else.
std::vector<Engine::AssetID> LayersPictureTask::WhatLayersNeed() const {
    const auto& stickers = Game::GameManager::Current().GameDefinitions->StickerCatalogue.Stickers;
    std::vector<Engine::AssetID> needed;
    for (const auto& layer : std::vector(canvas->Layers)) {
        if (auto* sticker = dynamic_cast<StickerLayer*>(layer.get())) {
            const Engine::SpriteAssetID* known = stickers.Find(sticker->StickerID);
            if (!known) {
                canvas->DestroyLayer(layer);
                continue;
            }
            sticker->StickerAssetID = std::make_shared<Engine::SpriteAssetID>(*known);
            needed.push_back(*known);
        }
        std::ranges::copy(layer->GetRequiredAssets(), std::back_inserter(needed));
    }
    return needed;
}

void LayersPictureTask::TakePicture(const Engine::AssetMap& assets) {
    if (!IsRunning || !canvas) return;
    canvas->LoadLayers(assets);
    canvas->CanvasCamera->Draw();
    const auto picture = Engine::NodeUtils::ToTexture2D(*canvas->CanvasRT());
    CleanUp();
    NotifyResult("", picture);
}

void LayersPictureTask::Fail() {
    if (!IsRunning) return;
    CleanUp();
    NotifyFault("The layers can't be put together", {});
}

void LayersPictureTask::CleanUp() {
    if (canvas) canvas->Destroy();
}

}  // namespace Game
