#pragma once

#include <memory>
#include <vector>

#include "engine/framework/game/AbstractController.h"
#include "game/hub/creation/Layers.h"
#include "platform/render/Camera.h"

namespace Game {

struct PrayerCreatorArgs : Engine::Args {
    explicit PrayerCreatorArgs(float prayerWidth) : PrayerWidth(prayerWidth) {}
    float PrayerWidth;  // pixels
};

// Where a post's layers stand before each other, far from everything else, and are filmed into a picture. The editor shows that picture
// while it is made; a feed makes one from the layers that others have sent.
class PrayerCreator : public Engine::AbstractController {
public:
    static constexpr const char* LAYER_TYPE = "layerType";
    static constexpr const char* LAYER_DATA = "layerData";
    static constexpr const char* CANVAS_RENDERER = "Prefabs/UI/HUB/PrayerCanvasRenderer";
    static constexpr const char* LAYER = "Prefabs/UI/HUB/LayerTemplate";
    static constexpr const char* TEXT_LAYER = "Prefabs/UI/HUB/LayerTextTemplate";
    static constexpr float LAYER_DISTANCE = 0.1f;

    using AbstractController::AbstractController;

    std::vector<std::shared_ptr<Layer>> Layers;  // the lowest first
    Platform::Ref<Platform::Camera> CanvasCamera;
    std::shared_ptr<Platform::RenderTexture> CanvasRT() const { return CanvasCamera ? CanvasCamera->Target : nullptr; }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;
    void Destroy() override;

    template <class T>
    std::shared_ptr<T> CreateLayer(ToolTypes toolType) {
        auto layer = std::make_shared<T>(MakeLayerObject(std::is_same_v<T, TextLayer> ? TEXT_LAYER : LAYER), toolType);
        Layers.push_back(layer);
        return layer;
    }
    void DestroyLayer(const std::shared_ptr<Layer>& layer);
    void DestroyLayers();

    void SerialiseLayers(Platform::JsonNode& array) const;
    void DeserialiseLayers(const Platform::JsonNode& array);
    std::vector<Engine::AssetID> GetRequiredAssets() const;  // of layers that were read
    void LoadLayers(const Engine::AssetMap& assets);

private:
    void BuildCanvas(float width);
    void DestroyCanvas();
    Platform::Object& MakeLayerObject(const char* path);

    Platform::Ref<Platform::Object> rendererObj, background;
};

}  // namespace Game
