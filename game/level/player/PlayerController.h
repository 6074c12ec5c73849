#pragma once

#include <array>
#include <memory>
#include <string>

#include "engine/ui/tween/Tweeners.h"
#include "game/data/definitions/ContentDefines.h"
#include "game/level/grid/Grid.h"
#include "game/level/player/AbstractCharacterController.h"
#include "game/level/player/PlayerActionArgs.h"
#include "game/level/player/PlayerAnimationDefines.h"
#include "platform/core/Event.h"

namespace Platform {
class CharacterMover;
class ParticleSystem;
}  // namespace Platform

namespace Game {

class AbstractPlayerAction;
class AttributePointData;
class AutoMovePlanner;
class Checkpoint;
class DynamicSensor;
class InventoryManager;
class PlayerAnimatorController;
class PlayerAudio;
class Tile;
class Tilemap;
class UserInput;

// The player of a story level. In every step it reads the input, turns it into one of its actions, lets that action run, and moves: see
// OnStep's order in CharacterFixedUpdate. Actions never jump by themselves; plans of the AutoMovePlanner say which ledge they lead to.
class PlayerController : public AbstractCharacterController {
public:
    enum class PlayerActions {
        MoveLeft = 0,
        MoveRight = 1,
        Brake = 2,  // never done
        JumpSmall = 3,
        JumpDown = 4,  // never done
        BracedClimb = 5,
        FreehangClimb = 6,
        JumpToBraced = 7,
        JumpToFreehang = 8,
        Idle = 9,
        BounceJump = 10,
        Zipline = 11,
        Turn = 12,
        LadderClimb = 13,
        HandOut = 14,
        CantMove = 15,
        OperateWinch = 16,
        Dead = 17,
        Falling = 18,
        Drowning = 19,
        Vault = 20,
    };
    BOOST_DESCRIBE_NESTED_ENUM(PlayerActions, MoveLeft, MoveRight, Brake, JumpSmall, JumpDown, BracedClimb, FreehangClimb, JumpToBraced,
                               JumpToFreehang, Idle, BounceJump, Zipline, Turn, LadderClimb, HandOut, CantMove, OperateWinch, Dead, Falling,
                               Drowning, Vault)
    static constexpr int ACTION_COUNT = 21;

    // What its animator understands.
    using AnimDefines = PlayerAnimationDefines;
    using AnimParameters = AnimDefines::Parameters;
    using AnimNodes = AnimDefines::Nodes;

    enum class PlayerSpeed { Any = 0, Walk = 1, Run = 2 };
    BOOST_DESCRIBE_NESTED_ENUM(PlayerSpeed, Any, Walk, Run)
    enum class Directions { Default = 0, Left = 1, Right = 2 };  // Default: as before
    BOOST_DESCRIBE_NESTED_ENUM(Directions, Default, Left, Right)

    static constexpr int BOTTOM_SENSOR_ID = 1;
    static constexpr int FRONT_SENSOR_ID = 2, NEAR_GRAB_SENSOR_ID = 3, FAR_GRAB_SENSOR_ID = 4;  // no sensor has them yet
    static constexpr float CAMERA_FOCUS_SPEED = 2;                                              // units a second
    static constexpr float DEFAULT_RIGHT_ANGLE = 90, DEFAULT_LEFT_ANGLE = 270;                  // degrees
    static constexpr Platform::Vector3 PLAYER_GRID_OFFSET = {0, 1, 0};                          // from the feet to what counts for the cell

    // --- Set in the scene; units and seconds ---
    float MoveMaxSpeed = 4.573f;
    float MoveAcceleration = 12, SprintAcceleration = 1.5f;
    float BrakeDeceleration = -20, FallingMoveDeceleration = -2;  // below 0
    float Gravity = 9.81f;
    bool LeftFacing = false;  // at the start

    // --- Its parts ---
    Platform::Ref<Game::PlayerAudio> PlayerAudio;
    Platform::Ref<PlayerAnimatorController> AnimatorController;
    Platform::Ref<Platform::CharacterMover> CharacterController;
    Platform::Ref<DynamicSensor> BottomSensor, ClimbSensor, BigJumpSensor;
    Platform::Ref<Platform::ParticleSystem> FootstepParticle, ImpactLandingParticle, DeathParticle, WaterSplashParticle;
    Platform::Ref<Platform::Object> CameraFocusPoint;  // what the camera follows
    std::unique_ptr<Game::AutoMovePlanner> AutoMovePlanner;
    std::shared_ptr<Game::UserInput> UserInput;  // the level's

    // --- What the game lends; each may be none ---
    Platform::Ref<AttributePointData> AttributeData;  // talents
    Platform::Ref<InventoryManager> PlayerInventory;

    // --- Where it is ---
    Grid CurrentGrid;
    Platform::Ref<Tile> CurrentFloorTile;            // what it stands on or flies above within its cell; none over a gap
    Platform::Ref<Checkpoint> LastCheckpoint;        // where it comes back after a death
    Directions LastDirection = Directions::Default;  // that it had there
    Platform::Event<> OnGridTileChange;

    // --- How it moves ---
    float SpeedX = 0;                                           // units a second, the way that it faces
    float NormalisedSpeed = 0;                                  // 1: as fast as it can
    float InputDirectionX = 0;                                  // -1, 0 or 1: where the user wants to go
    float FootstepFraction = 0;                                 // 1: the left foot is down, -1: the right one
    bool IsFloating = false;                                    // no ground under its feet
    bool IsGravityIgnored = false, IsCollisionIgnored = false;  // the present action carries it
    Platform::Vector3 FixedAdditiveMovement = {0, 0, 0};        // what a moving floor adds to the next step

    bool StopForEdge = false;      // there is a wall ahead
    bool JumpAtEdge = false;       // behind the last edge the floor went on one cell lower
    float DistanceToEdge = 0;      // of its floor tile, on the side that it faces
    Platform::Ref<Tile> NextTile;  // the last one that was looked at for this

    // --- Which way it looks; see DirectionTile ---
    float TargetFacingAngleRight = DEFAULT_RIGHT_ANGLE, TargetFacingAngleLeft = DEFAULT_LEFT_ANGLE;
    bool UsingCustomDirection = false;
    Platform::Vector3 CustomDirectionStart = {0, 0, 0}, CustomDirectionEnd = {0, 0, 0};
    float CustomDirectionAngle = 0;
    float FacingCorrectionLerpAdder = 0, FacingCorrectionLerpMultiplier = 1;

    Platform::Event<PlayerActions, const std::string&> PlayerActionComplete;  // a hand-out, with its objective

    PlayerController();
    ~PlayerController() override;

    float DirectionX() const { return directionX; }  // 1: it faces right, -1: left
    void SetDirectionX(float value);
    Directions CurrentDirection() const { return directionX > 0 ? Directions::Right : Directions::Left; }
    float SpeedY() const;
    float IdleTime() const { return idleTime; }  // seconds since the user last asked for something

    // --- Control ---
    void StartGame();  // until then it waits
    bool ControlsEnabled() const { return controlsEnabled; }
    void EnableControls();
    void DisableControls();        // it comes to rest, once its present action is over
    bool StartWatchingCutscene();  // false: it is dead
    void LeavingCutscene() { EnableControls(); }

    // --- Actions ---
    void QueueNewAction(PlayerActions action, const PlayerActionArgs& args = {});  // the last request of a step wins
    void ForceOverrideAction(PlayerActions action, const PlayerActionArgs& args = {});
    void StopCurrentAction();  // only standing and walking
    void Jump(bool forceJump);
    void Dead();  // refused while a level object has it in its hands
    void Drowning(float surfaceY);
    void Respawn();

    // What the objects of a level ask it to do; each queues the action of that kind.
    void TentJump(Platform::Ref<BouncyTent> tent);
    void ZiplineSwing(Platform::Ref<Game::Zipline> zipline);
    void ClimbLadder(Platform::Ref<Ladder> ladder);
    void Vault(Platform::Ref<Platform::Object> handTarget);
    void OperateWinch(Platform::Ref<SmashyRock> rock);
    void StopOperatingWinch();  // it lets go
    void Interact(Platform::Ref<InteractableObject> target);

    static bool TestAction(const AbstractPlayerAction* action, PlayerActions type);
    bool Doing(PlayerActions action) const { return TestAction(currentAction, action); }
    bool HandsOutTo(const InteractableObject& target) const;
    bool CanPerformAction() const;
    bool CanJump() const;
    bool UsingInteractiveObject() const;
    bool IsOperatingWinch() const { return Doing(PlayerActions::OperateWinch); }
    bool IsDead() const { return Doing(PlayerActions::Dead); }
    bool IsFalling() const { return Doing(PlayerActions::Falling); }
    AbstractPlayerAction* CurrentAction() const { return currentAction; }

    // --- Tools and keys: without an inventory it has none ---
    bool PlayerOwnsInventoryItem(ContentDefines::PlayerInventoryItemTypes type) const;
    bool PlayerHasActivatedInventoryItem(ContentDefines::PlayerInventoryItemTypes type) const;
    void PickupItem(ContentDefines::PlayerInventoryItemTypes type);
    void UseCurrentlyActiveItem();

    // --- For actions ---
    // Of the animator: where it was, and what had begun to fade in, when the action of that moment was last told.
    int SeenCurrentState = 0, SeenNextState = 0;
    using Completion = Engine::AbstractTweener::Completion;
    void BeginAbsolutePositionTween(Platform::Vector3 from, Platform::Vector3 to, float duration, Completion onComplete = {},
                                    Engine::EasingFunction easing = {});  // nothing else moves it meanwhile
    void BeginAdditivePositionTween(Platform::Vector3 offset, float duration, Completion onComplete = {},
                                    Engine::EasingFunction easing = {});
    void BeginAbsoluteRotationTween(Platform::Quaternion from, Platform::Quaternion to, float duration, Completion onComplete = {},
                                    Engine::EasingFunction easing = {});
    void CancelTweens();

    Tile* FloorAt(float x) const;  // of its lane and height; none in a gap
    float TargetFacingAngle() const { return directionX > 0 ? TargetFacingAngleRight : TargetFacingAngleLeft; }
    void ResetTargetFacingAngle();
    void AdjustFacingDirection(Directions target);
    void FaceToPosition(Platform::Vector3 target, float speed);

    void OnStart() override;

    COMPONENT(PlayerController, AbstractCharacterController, MoveMaxSpeed, MoveAcceleration, SprintAcceleration, BrakeDeceleration,
              FallingMoveDeceleration, Gravity, LeftFacing)

protected:
    void Initialise() override;
    void CharacterFixedUpdate(float dt) override;
    void CharacterLateUpdate(float dt) override;

private:
    void CreateAvatar();
    void FindParts();
    void SetupPlayerActions();
    template <class... Actions>
    void AddActions();
    void UpdateSensors();
    bool HasGround() const;
    void HandleAnimationEvent(const std::string& evt);
    void HandlePlayerActionComplete(PlayerActions action, const std::string& args);

    // One step, in this order.
    void UpdateGrid();
    void UpdateGround(float dt);
    void UpdateDistanceToEdge();
    void UpdateInput(float dt);
    void UpdateActions(float dt);
    void UpdateLocomotion(float dt);
    void MoveCharacter(float dt);
    void UpdateCamera(float dt);

    void HandleMoveRequest(bool left, bool right);
    void HandleJumpRequest(bool left, bool right);
    void FollowPlan();
    void StartNextAction();
    void TurnJumpIntoRunUp(bool left);
    bool NeedsRunUp() const;
    bool CanMoveInDirection(float direction) const;
    float DropAhead() const;
    void UpdateMovement(float dt);
    void UpdateFootsteps();
    void MoveBy(Platform::Vector3 way);
    Platform::Vector3 MoveVelocity(float dt);

    std::shared_ptr<Tilemap> tilemap;  // the level's
    std::array<std::unique_ptr<AbstractPlayerAction>, ACTION_COUNT> playerActions;
    AbstractPlayerAction* currentAction = nullptr;  // runs, or ran last
    AbstractPlayerAction* nextAction = nullptr;
    PlayerActionArgs nextActionArgs;

    float directionX = 1;
    float idleTime = 0;
    float airTime = 0;         // seconds without ground
    float restTime = 0;        // seconds without a move up or down
    float jumpRequestAge = 0;  // seconds
    bool arrowHeld = false;    // in the last step
    bool controlsEnabled = true;
    bool wentThroughWalls = false;  // in the last step
    float currentAnimSpeed = 1;
    Platform::Vector3 cameraTarget = {0, 0, 0};  // where the focus point goes, from the player
    Platform::Quaternion faceRotation = {1, 0, 0, 0};
    float rotationSpeed = 1;

    Engine::PositionTweener positionTweenerAbsolute, positionTweenerAdditive;
    Engine::RotationTweener rotationTweenerAbsolute;
};

}  // namespace Game
