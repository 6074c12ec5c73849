#pragma once

#include <functional>
#include <optional>
#include <string_view>
#include <utility>
#include <vector>

#include "game/level/player/PlayerActionArgs.h"
#include "game/level/player/PlayerAnimationDefines.h"
#include "game/level/player/PlayerController.h"
#include "platform/scene/Object.h"

namespace Game {

// One thing that the player does: walk, jump, climb, die. The player has one object of each kind, runs one of them at a time, and starts it
// anew each time: Start, then Update in every step, until Stop. An action that is over stops itself.
//
// An action asks the animator for its clip and then lives by what that tells: events of the clip, and states that begin to fade in or out.
class AbstractPlayerAction : public Platform::Referable {
public:
    using PlayerActions = PlayerController::PlayerActions;
    using AnimParameters = PlayerController::AnimParameters;
    using AnimNodes = PlayerController::AnimNodes;

    static constexpr float HOP_FLYING_SPEED = 3.5f;                             // units a second
    static constexpr float STEP_AIRTIME = 0.45f;                                // seconds
    static constexpr float STEP_MOVE_DELAY = 0.1f, STEP_ROTATION_DELAY = 0.1f;  // parts of the step's clip before the body moves, and turns
    static constexpr float MIN_TIME_BETWEEN_FOOTSTEP_SOUNDS = 0.1f;
    static constexpr float AUTO_FACING_HYPOTENUSE = 2;  // units: the way on which it comes back to its lane

    AbstractPlayerAction(PlayerController& player, PlayerActions playerAction) : PlayerAction(playerAction), Player(player) {}

    const PlayerActions PlayerAction;
    bool Active = false;
    Platform::Event<PlayerActions, const std::string&> ActionComplete;

    virtual bool Overridable() const { return false; }  // a queued action may replace it at once
    virtual void Initialise();                          // says what it listens to; once
    virtual void Start(const PlayerActionArgs& args);
    virtual void Stop();
    virtual void Update(float dt);
    virtual float GetAcceleration(float moveDir) const;
    virtual float GetSpeedLimit(float speed) const;
    void HandleAnimationEvent(std::string_view evt) const;

protected:
    using Vector3 = Platform::Vector3;
    using Quaternion = Platform::Quaternion;
    using Handler = std::function<void()>;

    PlayerController& Player;

    PlayerAnimatorController& AnimatorController() const { return *Player.AnimatorController; }
    Platform::Animator& Animator() const { return *Player.Animator; }
    Game::PlayerAudio& Sounds() const { return *Player.PlayerAudio; }
    Platform::Transform& CharacterTransform() const;  // of the model
    Vector3 CurrentStepPosition() const;              // where the plan leads to now; without one it stays here
    Vector3 Position() const;                         // of the player: beside a wall its model is drawn a little further back

    void RegisterEventCallback(std::string_view evtName, Handler handler);
    void RegisterAnimationStartCallback(int state, Handler handler);  // it begins to fade in
    void RegisterLeaveAnimationCallback(int state, Handler handler);  // it begins to fade out
    void RegisterAnimationEndCallback(int state, Handler handler);    // it has faded out

    // For what comes back later: does nothing once this run of the action is over.
    Handler InThisRun(Handler handler) const;

    // Over to another place, in a jump or a step. The completion may come twice.
    void Hop(Vector3 targetPosition, Vector3 targetDirection, Handler onHopComplete = {});
    void Step(Vector3 targetPosition, Vector3 targetDirection, Handler onStepComplete = {});
    bool Hopping() const;
    bool CanStep() const;

    void FaceDirection(Quaternion targetRot, float duration, Handler callback = {});
    void FaceDirection(Vector3 direction, float duration, Handler callback = {});

    // To where the rest of the clip, which travels `animRootMovement` to the right, ends on the target.
    void BeginAbsolutePositionTween(Vector3 targetPos, Vector3 animRootMovement, float animDuration);
    void BeginAdditivePositionTween(Vector3 targetPos, Vector3 animRootMovement, float animDuration);
    // Stretch the clip's travel of `distance` so that it ends at the target.
    void SetFixedAnimationDistanceX(Vector3 target, float distance);
    void SetFixedAnimationDistanceXZ(Vector3 target, float distance);
    void SetFixedAnimationDistanceY(Vector3 target, float distance);

    void TouchDown();  // sound and dust, after a jump or a light fall
    void HandlePlayerActionComplete(const std::string& args) { ActionComplete.Raise(PlayerAction, args); }

    bool IsFacingCorrectionEnabled = true;  // the model keeps to its lane

private:
    struct Way {
        Vector3 Position, Direction;  // where to, and looking where
        Handler OnComplete;
    };

    void CallStateHandlers();
    void UpdateAutoFacingCorrection(float dt);
    void UpdateStep();
    float GetStepAnimTime() const;
    bool Stepping() const;
    float AngleTo(Vector3 direction) const;
    int CalculateStepFoot() const { return AngleTo(step->Direction) >= 0; }  // 1: the right one
    float CalculateStepAngle() const;

    void OnHopInAirBegin();
    void OnFootstep();
    static void Complete(std::optional<Way>& way);

    std::vector<std::pair<std::string_view, Handler>> eventCallbacks;
    std::vector<std::pair<int, Handler>> animationStartCallbacks, transitionFromAnimationCallbacks, animationEndCallbacks;
    int run = 0;  // a new number for each, and for the time in between
    std::optional<Way> hop, step;
    float previousStepAnimeTime = 0;
    float timeSinceLastFootstep = 0;
};

}  // namespace Game
