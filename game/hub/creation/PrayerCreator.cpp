#include "game/hub/creation/PrayerCreator.h"

#include <algorithm>
#include <iterator>

#include "engine/framework/world/SceneHelpers.h"
#include "game/data/definitions/GameDefinitions.h"
#include "game/data/profile/PrayerDef.h"
#include "game/manager/GameConfig.h"
#include "game/manager/GameManager.h"
#include "platform/scene/SceneFile.h"

using Platform::JsonNode;
using Platform::Object;

namespace Game {

std::shared_ptr<Engine::TaskChain> PrayerCreator::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractController::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({CANVAS_RENDERER, LAYER, TEXT_LAYER}));
    return chain;
}

std::shared_ptr<Engine::TaskChain> PrayerCreator::GetActivationTasks(Engine::Data activationData) {
    const float width = activationData.As<PrayerCreatorArgs>().PrayerWidth;
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this, width] { BuildCanvas(width); });
    return chain;
}

// Each stands in a place of its own, so that no camera sees the layers of another.
void PrayerCreator::BuildCanvas(float width) {
    static int place = 0;
    DestroyCanvas();
    rendererObj = &GetLoadedObject<Platform::Template>(CANVAS_RENDERER)->Root().Clone();
    place = (place + 1) % 100;
    rendererObj->Transform.SetPosition(rendererObj->Transform.Position() + Platform::Vector3(0, 100.0f * static_cast<float>(place), 0));
    background = rendererObj->Find("BaseCanvas");
    CanvasCamera = rendererObj->Find("Camera")->Get<Platform::Camera>();
    const float height = width / GameConfig::VaZuridIVEValues.CreationsAspectRatio;
    CanvasCamera->Owner().Get<Engine::TextureRenderCamera>()->SetTexture(
        std::make_shared<Platform::RenderTexture>(static_cast<int>(width), static_cast<int>(height), false));
}

void PrayerCreator::DestroyCanvas() {
    DestroyLayers();
    if (rendererObj) rendererObj->Destroy();
}

void PrayerCreator::Deactivate() {
    DestroyCanvas();
    AbstractController::Deactivate();
}

void PrayerCreator::Destroy() {
    if (IsGone()) return;
    DestroyCanvas();
    AbstractController::Destroy();
}

// --- Layers ---

Object& PrayerCreator::MakeLayerObject(const char* path) {
    Object& object = GetLoadedObject<Platform::Template>(path)->Root().Clone();
    const Platform::Transform& behind = background->Transform;
    object.Transform.SetPosition(behind.Position() - behind.Forward() * (LAYER_DISTANCE * static_cast<float>(Layers.size() + 1)));
    object.Transform.SetRotation(behind.Rotation());
    object.SetParent(rendererObj.Get(), Platform::KeepPose::World);
    object.Transform.SetLocalScale(behind.LocalScale());
    return object;
}

void PrayerCreator::DestroyLayer(const std::shared_ptr<Layer>& layer) {
    if (std::erase(Layers, layer) && layer->LayerObject) layer->LayerObject->Destroy();
}

void PrayerCreator::DestroyLayers() {
    for (const auto& layer : std::vector(Layers)) DestroyLayer(layer);
}

void PrayerCreator::SerialiseLayers(JsonNode& array) const {
    for (const auto& layer : Layers) {
        JsonNode data = JsonNode::Object();
        layer->ToJson(data);
        array.Add(JsonNode::Object({{LAYER_TYPE, layer->LayerType()}, {LAYER_DATA, data}}));
    }
}

void PrayerCreator::DeserialiseLayers(const JsonNode& array) {
    const auto& items = array.Items();
    for (std::size_t i = 0; i < std::min(items.size(), PrayerDef::MAX_LAYERS); ++i) {
        std::shared_ptr<Layer> layer;
        if (items[i][LAYER_TYPE].Text() == "StickerLayer")
            layer = CreateLayer<StickerLayer>(ToolTypes::Stickers);
        else
            layer = CreateLayer<TextLayer>(ToolTypes::Text);
        layer->FromJson(items[i][LAYER_DATA]);
    }
}

std::vector<Engine::AssetID> PrayerCreator::GetRequiredAssets() const {
    const StickerCatalogue& stickers = AsGameManager(gameManager).GameDefinitions->StickerCatalogue;
    std::vector<Engine::AssetID> needed;
    for (const auto& layer : Layers) {
        if (auto* sticker = dynamic_cast<StickerLayer*>(layer.get()); sticker && stickers.Contains(sticker->StickerID)) {
            sticker->StickerAssetID = std::make_shared<Engine::SpriteAssetID>(*stickers.Get(sticker->StickerID));
            needed.push_back(*sticker->StickerAssetID);
        }
        std::ranges::copy(layer->GetRequiredAssets(), std::back_inserter(needed));
    }
    return needed;
}

void PrayerCreator::LoadLayers(const Engine::AssetMap& assets) {
    for (const auto& layer : Layers) layer->Recreate(assets);
}

}  // namespace Game
