#include "game/level/player/AbstractPlayerAction.h"

#include "engine/framework/utils/MathUtils.h"
#include "game/level/grid/AutoMovePlanner.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerAudio.h"
#include "game/level/runtime/MathVUV.h"
#include "platform/animation/Animator.h"
#include "platform/effects/ParticleSystem.h"
#include "platform/physics/CharacterMover.h"

using namespace Platform;
using Engine::MathUtils::UnitDot;

namespace Game {
namespace {

// About the vertical axis: 90 for a way to the right, 0 for one into the scene.
Quaternion YawOf(Vector3 way) {
    const float angle = glm::degrees(std::acos(UnitDot(way, {0, 0, 1})));
    return Maths::FromEuler({0, way.x < 0 ? -angle : angle, 0});
}

Vector3 FlatDirection(Vector3 way) {
    way.y = 0;
    return way == Vector3(0) ? way : glm::normalize(way);
}

}  // namespace

Transform& AbstractPlayerAction::CharacterTransform() const {
    return AnimatorController().Owner().Transform;
}
Vector3 AbstractPlayerAction::Position() const {
    return Player.Owner().Transform.Position();
}
Vector3 AbstractPlayerAction::CurrentStepPosition() const {
    const auto& step = Player.AutoMovePlanner->CurrentStep;
    return step && step->Goal ? step->Goal->Owner().Transform.Position() : Position();
}

// --- What it listens to ---

void AbstractPlayerAction::Initialise() {
    RegisterEventCallback("HopInAirBegin", [this] { OnHopInAirBegin(); });
    RegisterEventCallback("Footsteps", [this] { OnFootstep(); });
    RegisterLeaveAnimationCallback(AnimNodes::Hop, [this] { Complete(hop); });
    RegisterLeaveAnimationCallback(AnimNodes::StepLF, [this] { Complete(step); });
    RegisterLeaveAnimationCallback(AnimNodes::StepRF, [this] { Complete(step); });
    RegisterLeaveAnimationCallback(AnimNodes::FallingImpact, [this] { Player.Dead(); });
    RegisterLeaveAnimationCallback(AnimNodes::FallIntoWater, [this] { Player.Dead(); });
}

void AbstractPlayerAction::RegisterEventCallback(std::string_view evtName, Handler handler) {
    eventCallbacks.emplace_back(evtName, std::move(handler));
}
void AbstractPlayerAction::RegisterAnimationStartCallback(int state, Handler handler) {
    animationStartCallbacks.emplace_back(state, std::move(handler));
}
void AbstractPlayerAction::RegisterLeaveAnimationCallback(int state, Handler handler) {
    transitionFromAnimationCallbacks.emplace_back(state, std::move(handler));
}

void AbstractPlayerAction::RegisterAnimationEndCallback(int state, Handler handler) {
    animationEndCallbacks.emplace_back(state, std::move(handler));
}

void AbstractPlayerAction::HandleAnimationEvent(std::string_view evt) const {
    for (const auto& [name, handler] : eventCallbacks)
        if (name == evt) return handler();
}

// Told once for each fade: in its first step, and when it is over.
void AbstractPlayerAction::CallStateHandlers() {
    const auto tell = [](const auto& callbacks, int about) {
        for (const auto& [state, handler] : callbacks)
            if (state == about) handler();
    };
    const int current = Animator().CurrentState(), next = Animator().NextState();
    const int before = std::exchange(Player.SeenCurrentState, current);
    if (std::exchange(Player.SeenNextState, next) != next && next) {
        tell(animationStartCallbacks, next);
        tell(transitionFromAnimationCallbacks, current);
    }
    if (before != current) tell(animationEndCallbacks, before);
}

AbstractPlayerAction::Handler AbstractPlayerAction::InThisRun(Handler handler) const {
    return [this, handler = std::move(handler), started = run] {
        if (handler && run == started) handler();
    };
}

// --- A run ---

void AbstractPlayerAction::Start(const PlayerActionArgs&) {
    Active = true;
    ++run;
    previousStepAnimeTime = GetStepAnimTime();
}

void AbstractPlayerAction::Stop() {
    Active = false;
    ++run;
    Animator().Set(AnimParameters::Hop, false);
    AnimatorController().SetSpeed(1);
    hop.reset();
    step.reset();
}

void AbstractPlayerAction::Update(float dt) {
    CallStateHandlers();
    if (IsFacingCorrectionEnabled) UpdateAutoFacingCorrection(dt);
    if (Stepping()) UpdateStep();
    timeSinceLastFootstep += dt;
}

float AbstractPlayerAction::GetAcceleration(float moveDir) const {
    if (Player.DirectionX() * moveDir <= 0) return Player.BrakeDeceleration;
    return Player.SpeedX > PlayerAnimationDefines::RUN_SPEED ? Player.SprintAcceleration : Player.MoveAcceleration;
}
float AbstractPlayerAction::GetSpeedLimit(float speed) const {
    return std::clamp(speed, 0.0f, Player.MoveMaxSpeed);
}

void AbstractPlayerAction::OnFootstep() {
    Player.FootstepParticle->Play();
    if (timeSinceLastFootstep <= MIN_TIME_BETWEEN_FOOTSTEP_SOUNDS) return;
    Sounds().Footstep.PlayAsSFX();
    timeSinceLastFootstep = 0;
}

void AbstractPlayerAction::TouchDown() {
    Player.FootstepParticle->Play();
    Sounds().Landing.PlayAsSFX();
}

// --- Facing ---

// The model walks the way that it faces, so it is turned a little towards its lane while it is beside it.
void AbstractPlayerAction::UpdateAutoFacingCorrection(float dt) {
    float offset, side;
    if (Player.UsingCustomDirection) {
        const Vector3 start = Player.CustomDirectionStart, lane = Player.CustomDirectionEnd - start, way = Position() - start;
        const Vector3 back = lane * (glm::dot(way, lane) / glm::dot(lane, lane)) - way;
        offset = glm::length(back);
        side = (back.x > 0 ? -1.0f : 1.0f) * (Player.CustomDirectionAngle > 0 ? 1.0f : -1.0f);
        AnimatorController().SetMoveDeltaMultiplierZ(1);
    } else {
        const float back = Player.CurrentGrid.GetPosition().z - Position().z;
        offset = std::abs(back);
        side = back >= 0 ? 1.0f : -1.0f;
        AnimatorController().SetMoveDeltaMultiplierZ(offset > 0.05f ? 1.0f : 0.0f);
    }
    const float angle = glm::degrees(std::asin(std::min(offset / AUTO_FACING_HYPOTENUSE, 1.0f)));
    const Quaternion goal = Maths::FromEuler({0, Player.TargetFacingAngle() - side * angle * Player.DirectionX(), 0});

    // Whoever faces the wrong way makes none, and still has to turn.
    const Vector3 velocity = Player.CharacterController->Velocity();
    const float speed = std::max(std::abs(velocity.x + velocity.y), Player.SpeedX);
    const float rate = speed * Player.FacingCorrectionLerpMultiplier + Player.FacingCorrectionLerpAdder;
    CharacterTransform().SetRotation(Maths::Slerp(CharacterTransform().Rotation(), goal, rate * dt));
}

void AbstractPlayerAction::FaceDirection(Quaternion targetRot, float duration, Handler callback) {
    Player.BeginAbsoluteRotationTween(CharacterTransform().Rotation(), targetRot, duration, InThisRun(std::move(callback)));
}
void AbstractPlayerAction::FaceDirection(Vector3 direction, float duration, Handler callback) {
    FaceDirection(YawOf(direction), duration, std::move(callback));
}

// To the right of where the model looks is positive.
float AbstractPlayerAction::AngleTo(Vector3 direction) const {
    const float angle = glm::degrees(std::acos(UnitDot(CharacterTransform().Forward(), direction)));
    return glm::dot(CharacterTransform().Right(), direction) < 0 ? -angle : angle;
}

// --- Steps ---

void AbstractPlayerAction::Step(Vector3 targetPosition, Vector3 targetDirection, Handler onStepComplete) {
    if (!CanStep()) return;
    step = {targetPosition, targetDirection, InThisRun(std::move(onStepComplete))};
    Animator().Set(AnimParameters::Step, true);
    Animator().Set(AnimParameters::StepAmount, 1);
    Animator().Set(AnimParameters::StepFoot, CalculateStepFoot());
    Animator().Set(AnimParameters::StepAngle, CalculateStepAngle());
}

bool AbstractPlayerAction::CanStep() const {
    return !AnimatorController().TestAnim(AnimNodes::StepLF) && !AnimatorController().TestAnim(AnimNodes::StepRF);
}

float AbstractPlayerAction::CalculateStepAngle() const {
    return AngleTo(FlatDirection(step->Position - Position()));
}

bool AbstractPlayerAction::Stepping() const {
    return AnimatorController().TestAtOrIntoAnim(AnimNodes::StepLF) || AnimatorController().TestAtOrIntoAnim(AnimNodes::StepRF);
}

float AbstractPlayerAction::GetStepAnimTime() const {
    const auto isStep = [](int state) { return state == AnimNodes::StepLF || state == AnimNodes::StepRF; };
    if (isStep(Animator().NextState())) return Animator().NextNormalisedTime();
    return isStep(Animator().CurrentState()) ? Animator().NormalisedTime() : 0;
}

void AbstractPlayerAction::UpdateStep() {
    const float time = GetStepAnimTime();
    const float before = std::exchange(previousStepAnimeTime, time);
    const auto reaches = [=](float delay) { return time >= delay && before < delay; };
    Animator().Set(AnimParameters::Step, false);
    if (!step) return;
    Animator().Set(AnimParameters::StepAngle, CalculateStepAngle());
    if (reaches(STEP_MOVE_DELAY))
        Player.BeginAbsolutePositionTween(Position(), step->Position, STEP_AIRTIME, step->OnComplete, Engine::Ease::GetPowerInOut(2));
    if (reaches(STEP_ROTATION_DELAY))
        Player.BeginAbsoluteRotationTween(CharacterTransform().Rotation(), YawOf(step->Direction), STEP_AIRTIME);
}

// --- Hops ---

bool AbstractPlayerAction::Hopping() const {
    return AnimatorController().TestAnim(AnimNodes::Hop);
}

void AbstractPlayerAction::Hop(Vector3 targetPosition, Vector3 targetDirection, Handler onHopComplete) {
    if (Hopping()) return;
    hop = {targetPosition, targetDirection, InThisRun(std::move(onHopComplete))};
    Animator().Set(AnimParameters::Hop, true);
}

void AbstractPlayerAction::OnHopInAirBegin() {
    Animator().Set(AnimParameters::Hop, false);
    if (!hop) return;  // the hop of an action that was cut short
    const float duration = glm::distance(hop->Position, Position()) / HOP_FLYING_SPEED;
    Player.BeginAbsolutePositionTween(Position(), hop->Position, duration, hop->OnComplete);
    Player.BeginAbsoluteRotationTween(CharacterTransform().Rotation(), YawOf(hop->Direction), duration);
}

void AbstractPlayerAction::Complete(std::optional<Way>& way) {
    if (const auto done = std::exchange(way, std::nullopt)) done->OnComplete();
}

// --- Ways that end where they should ---

void AbstractPlayerAction::BeginAbsolutePositionTween(Vector3 targetPos, Vector3 animRootMovement, float animDuration) {
    animRootMovement.x *= Player.DirectionX();
    Player.BeginAbsolutePositionTween(Position(), targetPos - animRootMovement, animDuration);
}
void AbstractPlayerAction::BeginAdditivePositionTween(Vector3 targetPos, Vector3 animRootMovement, float animDuration) {
    animRootMovement.x *= Player.DirectionX();
    Player.BeginAdditivePositionTween(targetPos - Position() - animRootMovement, animDuration);
}

void AbstractPlayerAction::SetFixedAnimationDistanceX(Vector3 target, float distance) {
    AnimatorController().SetMoveDeltaMultiplierX(std::abs((target.x - Position().x) / distance));
}
void AbstractPlayerAction::SetFixedAnimationDistanceXZ(Vector3 target, float distance) {
    const float multiplier = std::abs(MathVUV::GetDistanceH(Position(), target) / distance);
    AnimatorController().SetMoveDeltaMultiplierX(multiplier);
    AnimatorController().SetMoveDeltaMultiplierZ(multiplier);
}
void AbstractPlayerAction::SetFixedAnimationDistanceY(Vector3 target, float distance) {
    AnimatorController().SetMoveDeltaMultiplierY(distance == 0 ? 0 : (target.y - Position().y) / distance);
}

}  // namespace Game
