#pragma once

#include "game/level/grid/AutoMovePlan.h"
#include "platform/core/Event.h"

namespace Platform {
class Camera;
}

namespace Game {

class PlayerController;
class Tilemap;

// Knows which ledge the player could reach from its cell, on either side, and the move that it is about to make.
class AutoMovePlanner {
public:
    // What the user of a level can ask for.
    enum class AutoMoves {
        PerformAction = 0,  // a tap on something in the level
        AutoLeft = 1,
        AutoRight = 2,
        AutoJump = 3,     // or whatever else can be done where the player stands
        LandingRoll = 4,  // the jump is held
    };
    static constexpr float RAYCAST_DISTANCE = 50;  // units from the camera to a bubble at most
    static constexpr const char* CONTEXT_BUBBLE_LAYER_NAME = "RaycastUI";

    // `camera` sees the level.
    AutoMovePlanner(PlayerController& player, std::shared_ptr<Tilemap> tilemap, Platform::Camera* camera);
    ~AutoMovePlanner();

    std::optional<AutoMoveStep> CurrentStep;

    void RebuildPlans();  // for the player's cell; what is under way goes on
    // False: there is nothing to reach, or the move under way can't be given up.
    bool DoLeftSidePlan() { return ChangePlan(leftSidePlan); }
    bool DoRightSidePlan() { return ChangePlan(rightSidePlan); }
    bool DoSteadyPlan(bool facingRight) { return ChangePlan(facingRight ? steadyRightPlan : steadyLeftPlan); }
    bool ChangePlan(const PlanPointer& plan);

    bool PerformAction(Platform::Vector2 screenPosition);  // whether there was a bubble to tap

    void ClearCurrentStep();
    void Clear();

private:
    std::optional<AutoMoveStep> GetNextValidStep();
    bool StandsAt(const AutoMoveStep& step) const;

    PlayerController& player;
    const std::shared_ptr<Tilemap> tilemap;
    const Platform::Ref<Platform::Camera> mainCamera;
    PlanPointer currentPlan, leftSidePlan, rightSidePlan, steadyLeftPlan, steadyRightPlan;
};

}  // namespace Game
