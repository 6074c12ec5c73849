/*
 * Starts a climb when the planner's goal is within reach of the sensor, and otherwise turns the
 * attempt into a jump. From then on the animator leads: events of its clips call back here to
 * leave the ground, to go over the edge and to arrive on top. Subclasses arm what happens at the
 * take-off. Gravity and collision are given back on top, and by Stop in case the climb never gets
 * there.
 */
#include "game/level/player/actions/AbstractPlayerActionClimb.h"

#include "game/level/grid/AutoMovePlanner.h"
#include "game/level/player/PlayerAudio.h"
#include "game/level/sensors/DynamicSensor.h"
#include "platform/animation/Animator.h"
#include "platform/physics/SphereCollider.h"

using namespace Platform;

namespace Game {

void AbstractPlayerActionClimb::Initialise() {
    AbstractPlayerAction::Initialise();
    RegisterEventCallback("ClimbedToTop", [this] { ClimbedToTop(); });
    RegisterEventCallback("ClimbJumpBegin", [this] { ClimbJumpBegin(); });
    RegisterEventCallback("HangClimbBegin", [this] { ClimbBegin(); });
}

void AbstractPlayerActionClimb::Start(const PlayerActionArgs& args) {
    AbstractPlayerAction::Start(args);
    // A take-off left over from a climb that was cut short must not fire in this one.
    onClimbJumpBegin = {};
    Animator().Set(animatorBool, true);
    const auto* given = std::get_if<PlayerActionClimbArgs>(&args);
    if (CanClimb(given ? *given : PlayerActionClimbArgs{(Player.*reach.Sensor).Get(), reach.MinDistance, reach.MinSpeed})) {
        Player.IsGravityIgnored = true;
        return;
    }
    // This action ends before the jump begins, so that the resets in Stop don't fall on the jump.
    Player.AutoMovePlanner->Clear();
    Stop();
    Player.Jump(true);
}

bool AbstractPlayerActionClimb::CanClimb(const PlayerActionClimbArgs& args) const {
    const auto& step = Player.AutoMovePlanner->CurrentStep;
    if (!step || !step->Goal) return false;
    // Only the way along x counts. The animator gets it even if the climb is then refused; Stop
    // sets it back to 0.
    const float distance = std::abs(step->Goal->Owner().Transform.Position().x - Player.Owner().Transform.Position().x);
    Animator().Set(AnimParameters::ClimbTargetDistX, distance);
    // Far and slow together rule it out: with limits of 1.3 and 0.3, a goal 1.5 away needs a speed
    // of 0.3, and one 1.0 away needs none.
    if (distance > args.MinDistance && Player.NormalisedSpeed < args.MinSpeed) return false;
    const auto& contacts = args.Sensor->ContactList;
    return std::find(contacts.begin(), contacts.end(), step->Goal->TriggerCollider()) != contacts.end();
}

// It goes over the edge by itself.
void AbstractPlayerActionClimb::Update(float dt) {
    AbstractPlayerAction::Update(dt);
    if (std::find(ClimbUpRequestNodes.begin(), ClimbUpRequestNodes.end(), Animator().CurrentState()) != ClimbUpRequestNodes.end())
        Animator().SetTrigger(AnimParameters::ClimbUp);
}

void AbstractPlayerActionClimb::ArmClimbJump(std::function<void(Vector3 goal)> begin) {
    // The goal is taken now, while the step is still there; the take-off itself clears the step.
    onClimbJumpBegin = [this, goal = CurrentStepPosition(), begin = std::move(begin)] {
        if (begin) begin(goal);
        Sounds().Jump.PlayAsSFX();
        Player.AutoMovePlanner->ClearCurrentStep();
    };
}

void AbstractPlayerActionClimb::ClimbJumpBegin() {
    // Emptied before it runs, so a second event does nothing until a clip arms it again.
    if (const Handler begin = std::exchange(onClimbJumpBegin, nullptr)) begin();
}

void AbstractPlayerActionClimb::ClimbBegin() {
    Player.IsCollisionIgnored = true;
    // A tween left from the take-off would pull against the climbing clip.
    Player.CancelTweens();
    Sounds().ClimbUp.PlayAsSFX();
}

void AbstractPlayerActionClimb::ClimbedToTop() {
    Player.IsGravityIgnored = Player.IsCollisionIgnored = false;
}

float AbstractPlayerActionClimb::GetAcceleration(float moveDir) const {
    // While gravity is off the player only brakes, whatever direction is asked for.
    return Player.IsGravityIgnored ? Player.BrakeDeceleration : AbstractPlayerAction::GetAcceleration(moveDir);
}

void AbstractPlayerActionClimb::Stop() {
    Animator().Set(animatorBool, false);
    Animator().Set(AnimParameters::ClimbTargetDistX, 0);
    Player.IsGravityIgnored = Player.IsCollisionIgnored = false;
    AbstractPlayerAction::Stop();
}

}  // namespace Game
