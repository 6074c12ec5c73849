/*
 * Turns named places on the screen into world positions, seen through a camera cloned for one
 * activation. Initialisation remembers the source camera, activation clones its object, and
 * deactivation destroys the clone. World positions can therefore be asked for only once the
 * activation tasks have run.
 */
#include "game/dezod/DezodCameraController.h"

#include <array>

#include "platform/scene/Object.h"

using Platform::Vector2;

namespace Game::Dezod {

Vector2 Anchor::GetAnchor(AnchorType type) {
    // The rows stand in the order of AnchorType, whose value is the index: Left is 7 and gives (0,
    // 0.5). A new enumerator needs its row at the same place; at() throws for a value beyond the
    // table.
    static constexpr std::array<std::array<float, 2>, 9> ANCHORS = {{
        {0.5f, 1},     // Top
        {1, 1},        // TopRight
        {0, 1},        // TopLeft
        {0.5f, 0},     // Bottom
        {1, 0},        // BottomRight
        {0, 0},        // BottomLeft
        {1, 0.5f},     // Right
        {0, 0.5f},     // Left
        {0.5f, 0.5f},  // Center
    }};
    const auto& [x, y] = ANCHORS.at(static_cast<std::size_t>(type));
    return {x, y};
}

std::shared_ptr<Engine::TaskChain> DezodCameraController::GetInitialisationTasks(Engine::Data camera) {
    loadedCamera = &camera.As<Platform::Camera>();
    return AbstractController::GetInitialisationTasks(std::move(camera));
}

std::shared_ptr<Engine::TaskChain> DezodCameraController::GetActivationTasks(Engine::Data activationData) {
    auto chain = AbstractController::GetActivationTasks(std::move(activationData));
    // The clone is made when the chain runs, not when it is built.
    chain->AddFunctionCallTask([this] { dezodCamera = loadedCamera->Owner().Clone().Get<Platform::Camera>(); });
    return chain;
}

void DezodCameraController::Deactivate() {
    AbstractController::Deactivate();
    // Empty if the activation never got as far as the clone.
    if (dezodCamera) dezodCamera->Owner().Destroy();
}

Vector2 DezodCameraController::GetScreenEdgeInWorldSpace(Anchor::AnchorType anchor) const {
    // The depth is the near plane of the clone, so the result lies on the edge of what it shows
    // there.
    return dezodCamera->ViewportToWorld({Anchor::GetAnchor(anchor), dezodCamera->near});
}

}  // namespace Game::Dezod
