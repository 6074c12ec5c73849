#pragma once

#include "engine/framework/game/AbstractController.h"
#include "engine/framework/world/SceneHelpers.h"
#include "game/home/trophies/TrophyObject.h"

namespace Game {

struct DisplayRowArgs : Engine::Args {
    Platform::Ref<Platform::Object> DisplayParent;  // the shelf's middle, about which it turns; with a collider
    Platform::Ref<Engine::TrophyRoomCamera> TrophyCamera;
    std::vector<Platform::Ref<TrophyObject>> TrophyObjects;
};

// A round shelf that a finger turns.
class DisplayRowController : public Engine::AbstractController {
public:
    static constexpr float DRAG_THRESHOLD = 10;  // pixels between two steps that make a swipe
    static constexpr float DRAG_SPEED = 180;     // degrees a second
    static constexpr float DAMPENING = 0.05f;
    static constexpr float POSITION_RADIUS = 0.7f;  // units from the middle to each trophy

    using AbstractController::AbstractController;

    std::shared_ptr<Engine::TaskChain> GetActivationTasks(Engine::Data activationData = {}) override;
    void AllowUserInput(bool allow);  // without it the shelf stands still

    void ProcessInput(Engine::InputState& input) override;
    void GameUpdate(float dt) override;

private:
    void SetUpTrophyBase();
    void BeginDrag(const Engine::GameTouch& touch);
    void Drag(const Engine::GameTouch& touch);

    std::shared_ptr<DisplayRowArgs> args;
    bool allowUserInput = true, canDrag = false;
    int swipeFingerID = 0;
    Platform::Vector2 previousTouchPosition = {0, 0};
    float dragVelocity = 0;  // degrees a step
};

}  // namespace Game
