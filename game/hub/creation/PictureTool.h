#pragma once

#include "engine/framework/world/SceneHelpers.h"
#include "game/hub/creation/AbstractCreationTool.h"
#include "game/hub/creation/DoubleClick.h"

namespace Engine {
class PlatformCamera;
}

namespace Game {

struct Dimensions {
    int Width, Height;
    bool operator==(const Dimensions&) const = default;
};

// Puts a picture of the device's camera on a layer. It moves until it is taken, or until the tool is left.
class PictureTool : public AbstractCreationTool {
public:
    static constexpr int MAX_WEB_CAM_TEXTURE_RESOLUTION = 512, MIN_WEB_CAM_TEXTURE_RESOLUTION = 32;  // pixels of its width
    static constexpr float PATIENCE = 6;                                                             // seconds for a camera to start
    static constexpr float SIZE_ON_SOMETHING = 0.6f;

    using AbstractCreationTool::AbstractCreationTool;

    Platform::Event<> OnCameraFail;  // no picture comes from it

    // Of the photo, for a post of this size on the screen.
    static Dimensions CalculateTextureDimensions(Platform::Vector2 canvas);

    ToolTypes ToolType() const override { return ToolTypes::Picture; }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data initData = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;
    void Destroy() override;
    void GameLateUpdate(float dt) override;

private:
    Engine::PlatformCamera& DeviceCamera() const;
    void ActivateUI();
    void MakeScene();
    void SavePictureSelected();
    void SwitchCameraSelected();
    void StartPlaying();
    void Show(const std::shared_ptr<Platform::Texture>& cameraPicture);
    void FitCameraPicture();
    void StopPlaying();

    Platform::Ref<Platform::Object> scene, targetQuad;  // filmed onto the layer
    Platform::Ref<Engine::TextureRenderCamera> textureRenderCamera;
    bool webcamIsAvailable = false;         // the picture moves
    std::optional<float> waitingForCamera;  // seconds
    std::optional<DoubleClick> taking;      // the last photo
};

}  // namespace Game
