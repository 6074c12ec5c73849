#include "game/hub/creation/PictureTool.h"

#include <algorithm>

#include "engine/services/devices/PlatformCamera.h"
#include "game/hub/creation/PrayerCreationToolController.h"
#include "game/manager/GameManager.h"
#include "platform/render/MeshRenderer.h"
#include "platform/scene/SceneFile.h"

using Platform::Vector2;
using Platform::Vector3;

namespace Game {
namespace {

const Engine::SpriteAssetID SAVE_PICTURE("Textures/UI/ui_icons", "ui_capture"), SWITCH_CAMERA("Textures/UI/ui_icons", "ui_switch cam");

}  // namespace

Dimensions PictureTool::CalculateTextureDimensions(Vector2 canvas) {
    const int width = std::clamp(static_cast<int>(canvas.x), MIN_WEB_CAM_TEXTURE_RESOLUTION, MAX_WEB_CAM_TEXTURE_RESOLUTION);
    return {width, static_cast<int>(canvas.y / canvas.x * static_cast<float>(width))};
}

Engine::PlatformCamera& PictureTool::DeviceCamera() const {
    return AsGameManager(gameManager).PlatformCamera->Camera;
}

// --- In and out ---

std::shared_ptr<Engine::TaskChain> PictureTool::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractCreationTool::GetInitialisationTasks(std::move(initData));
    chain->Add(CreateLoadAssetsTask({SAVE_PICTURE, SWITCH_CAMERA, SCENE}));
    return chain;
}

std::shared_ptr<Engine::TaskChain> PictureTool::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractCreationTool::GetActivationTasks(std::move(activationData));
    chain->AddFunctionCallTask([this] { ActivateUI(); });
    return chain;
}

// Who is led back to a photo has it as it was taken.
void PictureTool::ActivateUI() {
    const Category category = AddCategory(GetLoadedObject<Platform::Sprite>(SAVE_PICTURE));
    const auto add = [&](const Engine::AssetID& icon, std::function<void()> onChosen) {
        AddSelectionItemArgs item;
        item.Image = GetLoadedObject<Platform::Sprite>(icon);
        item.SelectionCallback = std::move(onChosen);
        AddSelectionItem(category, std::move(item));
    };
    add(SAVE_PICTURE, [this] { SavePictureSelected(); });
    if (DeviceCamera().NumberOfCameras() > 1) add(SWITCH_CAMERA, [this] { SwitchCameraSelected(); });
    SelectCategory(category);
    MakeScene();
    if (layerReactivated) return;
    const bool liesOnSomething = Editor().ActiveLayer() != nullptr;
    Layer = Editor().CreateLayer<Game::Layer>();
    if (Layer && liesOnSomething) {  // that shows round it
        auto& place = Layer->LayerObject->Transform;
        place.SetLocalScale(place.LocalScale() * SIZE_ON_SOMETHING);
    }
    StartPlaying();
}

void PictureTool::MakeScene() {
    if (scene) return;
    scene = &GetLoadedObject<Platform::Template>(SCENE)->Root().Clone();
    textureRenderCamera = scene->GetBelow<Engine::TextureRenderCamera>();
    targetQuad = textureRenderCamera->targetQuad;
    targetQuad->SetActive(true);
    targetQuad->Transform.SetLocalEuler({0, 0, 180});
    scene->SetActive(false);
}

void PictureTool::Deactivate() {
    if (!IsActive) return;
    StopPlaying();
    AbstractCreationTool::Deactivate();
}

void PictureTool::Destroy() {
    if (IsGone()) return;
    if (scene) scene->Destroy();
    AbstractCreationTool::Destroy();
}

// --- The camera ---

// Another tap takes another picture in its place.
void PictureTool::SavePictureSelected() {
    if (webcamIsAvailable) {
        StopPlaying();
        taking.emplace();
    } else if (!taking || taking->IsOver()) {
        StartPlaying();
    }
}

void PictureTool::SwitchCameraSelected() {
    StopPlaying();
    DeviceCamera().SetNextDeviceIndex(Platform::Bind<&PictureTool::StartPlaying>(this));
}

void PictureTool::StartPlaying() {
    if (!Layer || waitingForCamera) return;
    waitingForCamera = 0;
    DeviceCamera().StartDeviceCapture(Platform::Bind<&PictureTool::Show>(this));
}

void PictureTool::Show(const std::shared_ptr<Platform::Texture>& cameraPicture) {
    waitingForCamera.reset();
    webcamIsAvailable = true;
    const auto [width, height] = CalculateTextureDimensions(Editor().UICanvasTransform()->WorldRect().Size());
    const auto photo = std::make_shared<Platform::RenderTexture>(width, height, false);
    textureRenderCamera->SetTexture(photo);
    targetQuad->Get<Platform::MeshRenderer>()->Look.Own().MainTexture = cameraPicture;
    scene->SetActive(true);

    Layer->ShowPicture(photo);
    Layer->Change();
}

// What doesn't fit the post's shape is cut off.
void PictureTool::FitCameraPicture() {
    const auto shape = [](const Platform::Texture& picture) {
        return static_cast<float>(picture.Width()) / static_cast<float>(picture.Height());
    };
    const Platform::Camera& film = *textureRenderCamera->Owner().Get<Platform::Camera>();
    const float photo = shape(*film.Target), picture = shape(*targetQuad->Get<Platform::MeshRenderer>()->Look.Shared()->MainTexture);
    const float height = 2 * film.halfHeight * std::max(1.0f, photo / picture);
    const auto [mirrorX, mirrorY] = DeviceCamera().GetTransformCameraScale();
    targetQuad->Transform.SetLocalScale({height * picture * mirrorX, height * mirrorY, 1});
}

// What was filmed last stays on the layer.
void PictureTool::StopPlaying() {
    waitingForCamera.reset();
    if (webcamIsAvailable && Layer) Layer->Change();
    webcamIsAvailable = false;
    if (scene) scene->SetActive(false);
    DeviceCamera().StopDeviceCapture();
}

void PictureTool::GameLateUpdate(float dt) {
    AbstractCreationTool::GameLateUpdate(dt);
    if (webcamIsAvailable) FitCameraPicture();
    if (!waitingForCamera || (*waitingForCamera += dt) < PATIENCE) return;
    StopPlaying();
    OnCameraFail.Raise();
}

}  // namespace Game
