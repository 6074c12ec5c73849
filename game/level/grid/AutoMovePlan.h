#pragma once

#include <deque>
#include <memory>
#include <optional>
#include <string>

#include "game/level/grid/PathData.h"

namespace Game {

class ContextSensitiveButton;

// A move that the player is to make: which action leads to which waypoint.
struct AutoMoveStep {
    Platform::Ref<WayPoint> Goal;
    PlayerController::PlayerSpeed Speed = PlayerController::PlayerSpeed::Any;
    PlayerController::PlayerActions Action = PlayerController::PlayerActions::Idle;
    bool IsInterruptable = true;  // another plan may take its place before it begins

    bool Flicking() const { return Goal && Goal->IsNextTarget(); }  // the goal's marker
    void SetFlicking(bool value) const {
        if (Goal) Goal->SetIsNextTarget(value);
    }
};

// The moves still to make, in order.
class AutoMovePlan {
public:
    Platform::Ref<ContextSensitiveButton> Button;  // a bubble that goes with the plan; may be none
    std::string ContextBubbleIcon;

    bool IsEmpty() const { return steps.empty(); }
    void AddStep(WayPoint& goal, const PathAnimation& move) { steps.push_back({&goal, move.Speed, move.Action, move.IsInterruptable}); }
    std::optional<AutoMoveStep> PopStep();  // none when there is none left
    void Dispose();

private:
    std::deque<AutoMoveStep> steps;
};

using PlanPointer = std::shared_ptr<AutoMovePlan>;

}  // namespace Game
