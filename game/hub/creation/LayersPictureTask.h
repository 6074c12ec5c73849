#pragma once

#include "engine/framework/game/AbstractController.h"
#include "platform/core/JsonNode.h"
#include "platform/render/Texture.h"

namespace Game {

class PrayerCreator;

// Puts a post's layers together again, as somebody else has sent them, and takes a picture of them. Only stickers and phrases that the game
// itself has are on it; without any there is no picture. `owner` is the feed that wants it.
class LayersPictureTask : public Engine::AbstractTask<std::shared_ptr<Platform::Texture>> {
public:
    LayersPictureTask(Platform::JsonNode layers, float width, Engine::AbstractController& owner)
        : layers(std::move(layers)), width(width), owner(&owner) {}

    void Abort() override;

protected:
    void RunTask() override;

private:
    void Build();
    void LeaveOutStrangeLayers();
    void TakePicture(const Engine::AssetMap& assets);
    void Fail();
    void CleanUp();

    Platform::JsonNode layers;
    float width;
    Platform::Ref<Engine::AbstractController> owner;
    Platform::Ref<PrayerCreator> canvas;
};

}  // namespace Game
