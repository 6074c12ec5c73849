#include "game/map/spire/SpireCameraAnimationController.h"

#include "engine/framework/utils/NodeUtils.h"
#include "platform/render/Camera.h"

namespace Game {

using Engine::NodeUtils::GetNamed;

std::shared_ptr<Engine::TaskChain> SpireCameraAnimationController::GetInitialisationTasks(Engine::Data initData) {
    auto chain = AbstractWorldController::GetInitialisationTasks(std::move(initData));
    chain->AddFunctionCallTask([this] { Setup(); });
    return chain;
}

void SpireCameraAnimationController::Setup() {
    Platform::Object& world = World()->Owner();
    cameraTarget = &GetNamed(*World()->MainCamera->Owner().Parent(), "CameraTarget");
    cameraStart = &GetNamed(world, "CameraAnimationStart");
    cameraEnd = &GetNamed(world, "CameraAnimationEnd");
}

void SpireCameraAnimationController::GameUpdate(float dt) {
    constexpr float ORTHOGRAPHIC_SIZE = 20;   // half the height that is seen
    constexpr float DELAY = 2, DURATION = 2;  // seconds
    AbstractWorldController::GameUpdate(dt);
    delayTimeElapsed += dt;
    if (delayTimeElapsed >= DELAY) animationTimeElapsed += dt;
    Platform::Camera& camera = *World()->MainCamera;
    camera.halfHeight = ORTHOGRAPHIC_SIZE;
    camera.Owner().Transform.SetPosition(
        Platform::Maths::Lerp(cameraStart->Transform.Position(), cameraEnd->Transform.Position(), animationTimeElapsed / DURATION));
    if (animationTimeElapsed < DURATION) return;
    cameraTarget->Transform.SetPosition(camera.Owner().Transform.Position());
    Deactivate();
}

}  // namespace Game
