#pragma once

#include "engine/framework/game/AbstractController.h"
#include "platform/render/Camera.h"

namespace Game::Dezod {

// Places on the screen, as fractions of it from the lower left corner.
class Anchor {
public:
    enum class AnchorType { Top, TopRight, TopLeft, Bottom, BottomRight, BottomLeft, Right, Left, Center };
    static Platform::Vector2 GetAnchor(AnchorType type);
};

// The camera of the game: a copy of the one that it is given.
class DezodCameraController : public Engine::AbstractController {
public:
    using AbstractController::AbstractController;

    Platform::Camera* DezodCamera() const { return dezodCamera.Get(); }
    Platform::Vector2 GetScreenEdgeInWorldSpace(Anchor::AnchorType anchor) const;
    Platform::Vector3 ScreenToWorldPoint(Platform::Vector3 screenPosition) const { return dezodCamera->ScreenToWorld(screenPosition); }

    std::shared_ptr<Engine::TaskChain> GetInitialisationTasks(Engine::Data camera = {}) override;
    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void Deactivate() override;

private:
    Platform::Ref<Platform::Camera> loadedCamera, dezodCamera;
};

}  // namespace Game::Dezod
