/*
 * Prepares plans for the player's cell, takes up the one asked for and taps bubbles in the level.
 * RebuildPlans fills the side and steady plans, and ChangePlan makes one of them current and pops
 * its first useful step into CurrentStep. The marker on a step's goal goes on and off with that
 * step.
 */
#include "game/level/grid/AutoMovePlanner.h"

#include <algorithm>

#include "game/level/actions/ContextSensitiveButton.h"
#include "game/level/grid/PathFinding.h"
#include "game/level/grid/Tilemap.h"
#include "game/level/sensors/DynamicSensor.h"
#include "platform/physics/Collider.h"
#include "platform/physics/Physics.h"
#include "platform/render/Camera.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/screen/Pointer.h"

using namespace Platform;

namespace Game {

// The player is held by reference and must outlive the planner.
AutoMovePlanner::AutoMovePlanner(PlayerController& player, std::shared_ptr<Tilemap> tilemap, Camera* camera)
    : player(player), tilemap(std::move(tilemap)), mainCamera(camera) {}

AutoMovePlanner::~AutoMovePlanner() = default;

// The first template that fits, of the first list that has one.
static PlanPointer FirstPlan(std::initializer_list<const std::vector<PathData>*> lists, const TilemapData& map, Grid grid,
                             bool facingRight) {
    for (const auto* list : lists) {
        // If the first list yields nothing and the second yields two plans, the first of those two
        // is returned and the third list isn't searched.
        const auto plans = PathFinding::GetMovePlans(*list, map, grid, facingRight);
        if (!plans.empty()) return plans.front();
    }
    return {};
}

void AutoMovePlanner::RebuildPlans() {
    const AutoMoveListData& data = PathFinding::AutoMoveList();
    const auto first = [&](std::initializer_list<const std::vector<PathData>*> lists, bool facingRight) {
        return FirstPlan(lists, tilemap->CurrentMap(), player.CurrentGrid, facingRight);
    };
    // The order of the lists is their priority. Steady plans come from a list of their own.
    leftSidePlan = first({&data.AutoMovePriorityList, &data.HighPriorityList, &data.LowPriorityList}, false);
    rightSidePlan = first({&data.AutoMovePriorityList, &data.HighPriorityList, &data.LowPriorityList}, true);
    steadyLeftPlan = first({&data.SteadyList}, false);
    steadyRightPlan = first({&data.SteadyList}, true);
}

bool AutoMovePlanner::ChangePlan(const PlanPointer& plan) {
    if (!plan) return false;
    // Asking again for the current plan counts as success and doesn't restart it.
    if (plan == currentPlan) return true;
    // Checked before anything is changed, so a refusal leaves the current plan and step whole.
    if (CurrentStep && !CurrentStep->IsInterruptable) return false;
    if (currentPlan) currentPlan->Dispose();
    currentPlan = plan;
    // The old goal's marker must go off before the step is replaced, as nothing would point to it
    // afterwards. The result is true even if no step is left to make.
    ClearCurrentStep();
    CurrentStep = GetNextValidStep();
    return true;
}

// Passes over goals that the player already stands at.
std::optional<AutoMoveStep> AutoMovePlanner::GetNextValidStep() {
    if (!currentPlan) return {};
    // For steps to A and then B, with the player standing at A, A is dropped and B is returned
    // with its marker on.
    auto step = currentPlan->PopStep();
    while (step && StandsAt(*step)) step = currentPlan->PopStep();
    if (step) step->SetFlicking(true);
    return step;
}

bool AutoMovePlanner::StandsAt(const AutoMoveStep& step) const {
    // A contact counts when its collider's parent is the goal's own object, so waypoints carry
    // their colliders on direct children.
    const auto& contacts = player.BottomSensor->ContactList;
    return std::any_of(contacts.begin(), contacts.end(), [&](const Ref<Collider>& contact) {
        const Object* parent = contact ? contact->Owner().Parent() : nullptr;
        return parent && step.Goal && &step.Goal->Owner() == parent;
    });
}

bool AutoMovePlanner::PerformAction(Vector2 screenPosition) {
    if (!mainCamera) return false;
    const Ray ray = mainCamera->RayThrough(screenPosition);
    // The mask lets the ray meet only the bubble layer, so walls and floors in front don't block a
    // tap. The collider sits on a child of the bubble, hence the parent below.
    const RayHit hit =
        Physics::Get().Raycast(ray.Origin, ray.Direction, RAYCAST_DISTANCE, ProjectSettings::Get().LayerMask({CONTEXT_BUBBLE_LAYER_NAME}));
    const Object* bubble = hit ? hit.Collider->Owner().Parent() : nullptr;
    auto* button = bubble ? bubble->Get<ContextSensitiveButton>() : nullptr;
    if (!button) return false;
    // Unless the button ignores the UI, a tap is refused while the pointer reports that it is over
    // the screen.
    if (!button->IgnoreUI && Pointer::Get().IsOverScreen()) return false;
    button->PerformAction();
    return true;
}

void AutoMovePlanner::ClearCurrentStep() {
    if (CurrentStep) CurrentStep->SetFlicking(false);
    CurrentStep.reset();
}

void AutoMovePlanner::Clear() {
    // Goes first, to switch the goal's marker off. The plans are then built anew for the player's
    // present cell, with none of them current.
    ClearCurrentStep();
    currentPlan.reset();
    RebuildPlans();
}

}  // namespace Game
