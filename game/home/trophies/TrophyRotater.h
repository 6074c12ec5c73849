#pragma once

#include "engine/framework/input/InputState.h"
#include "platform/render/Camera.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// Lets a finger turn the thing that it belongs to, about the middle of its collider, which must be on the layer "Trophy".
class TrophyRotater : public Platform::Component {
public:
    static constexpr float ROTATION_SPEED = 180;  // degrees a second while the finger moves
    static constexpr float ROTATION_DAMPNER = 0.15f;

    bool AllowRotation = false;

    Platform::Vector3 Middle() const;

    void ProcessInput(const Engine::InputState& input, const Platform::Camera& camera);
    void OnFrame() override;

    COMPONENT(TrophyRotater, Platform::Component)

private:
    void BeginDrag(const Engine::GameTouch& touch, const Platform::Camera& camera);
    void Drag(const Engine::GameTouch& touch);

    bool dragEnabled = false;
    int dragFingerID = 0;
    Platform::Vector2 previousTouchPosition = {0, 0};
    Platform::Vector3 inputRotation = {0, 0, 0};  // against the axis about which it turns; as long as it is quick
};

}  // namespace Game
