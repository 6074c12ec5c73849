#include "game/map/OlvaneMapCanvasController.h"

#include <glm/gtc/constants.hpp>

#include "engine/services/config/Properties.h"
#include "game/characters/CharacterPackages.h"
#include "game/manager/GameManager.h"
#include "platform/animation/Animator.h"
#include "platform/render/Graphics.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::UICanvasNames {
const Engine::AssetID OlvaneMapCanvas = "Prefabs/UI/Canvas/OlvaneMapCanvas";
}

using Platform::Vector3;

namespace Game {

REGISTER_COMPONENT(OlvaneMapCanvasElements)

static const Engine::AssetID WALKERS = "Prefabs/UI/Map/Walkers";

// --- The canvas ---

void OlvaneMapCanvasElements::MapArea::UpdateMapArea() {
    if (!areaImage || !areaImage->Owner().Active()) return;
    timer += Platform::Time::Delta() / fadeDuration;
    areaImage->color.A = minFade + std::sin(timer * glm::pi<float>()) * maxFade;
    if (timer > 1) timer = 0;
}

// So that the places stand below the buttons of the screen.
void OlvaneMapCanvasElements::FitScreen() {
    const Platform::Vector2 screen = Platform::Graphics::Get().ScreenSize();
    if (Owner().Rect()->Size() != screen) Owner().Rect()->SetSize(screen);
}

void OlvaneMapCanvasElements::OnStart() {
    for (const auto& citizen : randomCitizenVisuals) citizen->RandomizeBodyParts();
}

void OlvaneMapCanvasElements::OnFrame() {
    FitScreen();
    for (MapArea& area : mapAreas) area.UpdateMapArea();
}

// --- Life ---

OlvaneMapCanvasController::OlvaneMapCanvasController(Engine::AbstractGameManager& gameManager, AbstractController* parent)
    : Screen(gameManager, parent, UICanvasNames::OlvaneMapCanvas) {}

std::shared_ptr<Engine::TaskChain> OlvaneMapCanvasController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = Screen::GetInitialisationTasks(std::move(initData));
    chain->AddTaskDelegate(
        [this] { return AsGameManager(gameManager).CharacterPackages->LoadCharacters({gameManager.User->Clothes.BaseAvatar}); }, false);
    chain->AddFunctionCallTask([this] { ShowAvatar(); }, false);
    chain->Add(CreateLoadAssetsTask({WALKERS}), false);
    chain->AddFunctionCallTask([this] { ShowWalkers(); }, false);
    return chain;
}

void OlvaneMapCanvasController::ShowWalkers() {
    const Platform::Object& walkers = InstantiateObject(WALKERS, &elements->Owner());
    for (auto* person : walkers.GetAllBelow<Home::CharacterVisuals>()) person->RandomizeBodyParts();
}

void OlvaneMapCanvasController::ShowAvatar() {
    const Engine::ClothingData& clothes = gameManager.User->Clothes;
    Platform::Object* avatar = AsGameManager(gameManager).CharacterPackages->InstantiateCharacter(clothes.BaseAvatar);
    if (!avatar) return;
    Platform::Object& stage = InstantiateObject(elements->avatarStage->Root());
    avatar->SetParent(&stage, Platform::KeepPose::Local);
    avatar->Get<Home::CharacterVisuals>()->SetFromClothingData(clothes);
    elements->AvatarView->Show(*stage.GetBelow<Platform::Camera>());
    const Platform::Ref<Platform::Animator> animator = avatar->GetBelow<Platform::Animator>();
    elements->AvatarButton->Clicked += [animator] {
        if (animator) animator->SetTrigger("Wave");
    };
}

void OlvaneMapCanvasController::ActivateUI() {
    elements->FitScreen();
    for (const auto& area : elements->mapAreas)  // accounts live there
        if (area.contentType == "Register") area.areaCamera->Owner().Parent()->SetActive(Engine::Properties::Get().HasWebService());
    originalPosition = elements->mainCamera->Owner().Transform.Position();
    originalSize = elements->mainCamera->halfHeight;
}

// --- The camera ---

void OlvaneMapCanvasController::OnZoomContent(const std::string& contentType, bool zoomIn, ZoomCallback onContentFinished) {
    Vector3 position = originalPosition;
    float size = originalSize;
    OnFinishedTransition = std::move(onContentFinished);
    currentContentType = contentType;
    for (const auto& area : elements->mapAreas) {
        const bool shown = zoomIn && area.contentType == contentType;
        area.areaImage->Owner().SetActive(shown);
        if (!shown) continue;
        position = Vector3(Platform::Vector2(area.areaCamera->Owner().Transform.Position()), originalPosition.z);
        size = area.areaCamera->halfHeight;
    }
    gameManager.TriggerRoutine([this, position, size] { return AnimateCamera(this, position, size); });
}

// Ends with the map.
Platform::Routine OlvaneMapCanvasController::AnimateCamera(Platform::Ref<OlvaneMapCanvasController> map, Vector3 wantedPos,
                                                           float wantedSize) {
    const Platform::Ref<Platform::Camera> camera = map->elements->mainCamera;
    const Vector3 startPos = camera->Owner().Transform.Position();
    const float startSize = camera->halfHeight;
    for (float t = 0; camera; t = std::min(t + Platform::Time::Delta() / ZOOM_TIME, 1.0f)) {
        camera->Owner().Transform.SetPosition(glm::mix(startPos, wantedPos, t));
        camera->halfHeight = glm::mix(startSize, wantedSize, t);
        if (t == 1) break;
        co_await Platform::NextFrame();
    }
    if (map && camera) map->OnFinishedTransition(map->currentContentType);
}

}  // namespace Game
