#include "game/level/player/PlayerController.h"

#include "game/data/inventory/InventoryManager.h"
#include "game/level/actions/TileSpecialAction.h"
#include "game/level/dangers/Checkpoint.h"
#include "game/level/fixtures/gifts/InteractableObject.h"
#include "game/level/grid/Tilemap.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerAudio.h"
#include "game/level/player/UserInput.h"
#include "game/level/player/actions/PlayerActionBounceJump.h"
#include "game/level/player/actions/PlayerActionCantMove.h"
#include "game/level/player/actions/PlayerActionDead.h"
#include "game/level/player/actions/PlayerActionDrowning.h"
#include "game/level/player/actions/PlayerActionFalling.h"
#include "game/level/player/actions/PlayerActionHandOut.h"
#include "game/level/player/actions/PlayerActionIdle.h"
#include "game/level/player/actions/PlayerActionJumpSmall.h"
#include "game/level/player/actions/PlayerActionJumpToBraced.h"
#include "game/level/player/actions/PlayerActionJumpToFreehang.h"
#include "game/level/player/actions/PlayerActionLadderClimb.h"
#include "game/level/player/actions/PlayerActionMove.h"
#include "game/level/player/actions/PlayerActionOperateWinch.h"
#include "game/level/player/actions/PlayerActionTurn.h"
#include "game/level/player/actions/PlayerActionVault.h"
#include "game/level/player/actions/PlayerActionZipline.h"
#include "game/level/runtime/AbstractVuvBridge.h"
#include "game/level/runtime/VUVMainCamera.h"
#include "game/level/runtime/VUVManager.h"
#include "game/level/sensors/DynamicSensor.h"
#include "platform/animation/Animator.h"
#include "platform/effects/ParticleSystem.h"
#include "platform/physics/CharacterMover.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

// The player's frame, input and actions. How it moves is in PlayerLocomotion.cpp.
namespace Game {

REGISTER_COMPONENT(PlayerController)

using PlayerActions = PlayerController::PlayerActions;

static constexpr float PATIENCE = 0.18f;  // seconds that a jump request waits until the player can jump

PlayerController::PlayerController() = default;
PlayerController::~PlayerController() = default;

// --- Creation ---

void PlayerController::Initialise() {
    CreateAvatar();
    FindParts();
    SetDirectionX(LeftFacing ? -1.0f : 1.0f);
    InputDirectionX = directionX;
    SetupPlayerActions();
    QueueNewAction(PlayerActions::Idle);
}

void PlayerController::CreateAvatar() {
    Object& avatar = AbstractVuvBridge::Instance().CreatePlayerAvatar();
    avatar.SetParent(&Owner());
    avatar.Transform.SetLocalPosition(Vector3(0));
    if (Object* shadow = Owner().Child("Shadow")) shadow->SetParent(&avatar, KeepPose::Local);
    avatar.Transform.SetEuler({0, LeftFacing ? DEFAULT_LEFT_ANGLE : DEFAULT_RIGHT_ANGLE, 0});
    Animator = avatar.Get<Platform::Animator>();
    Animator->mode = Animator::Mode::Step;  // its way is the player's
    AnimatorController = avatar.Get<PlayerAnimatorController>();
    AnimatorController->OnAnimEvent += Bind<&PlayerController::HandleAnimationEvent>(this);
    PlayerAudio = avatar.Get<Game::PlayerAudio>();
}

void PlayerController::FindParts() {
    const auto find = [this]<class T>(Ref<T>& part, const char* name) {
        Object* child = Owner().Child(name);
        if (!child) throw std::runtime_error(Owner().Path() + " has no " + name);
        part = child->Get<T>();
    };
    find(BottomSensor, "BottomSensor");
    find(ClimbSensor, "ClimbSensor");
    find(BigJumpSensor, "BigJumpSensor");
    find(FootstepParticle, "FootstepParticle");
    find(ImpactLandingParticle, "ImpactLandingParticle");
    find(DeathParticle, "DeathParticle");
    find(WaterSplashParticle, "WaterSplashParticle");
    WaterSplashParticle->Owner().SetParent(nullptr);  // it stays where the water is
    CharacterController = Owner().Get<CharacterMover>();
    CameraFocusPoint = Owner().Child("CameraFocusPoint");
    cameraTarget = CameraFocusPoint->Transform.LocalPosition();
    BottomSensor->SensorID = BOTTOM_SENSOR_ID;
}

template <class... Actions>
void PlayerController::AddActions() {
    const auto add = [this](std::unique_ptr<AbstractPlayerAction> action) {
        action->Initialise();
        action->ActionComplete += Bind<&PlayerController::HandlePlayerActionComplete>(this);
        playerActions[static_cast<int>(action->PlayerAction)] = std::move(action);
    };
    (add(std::make_unique<Actions>(*this)), ...);
}

void PlayerController::SetupPlayerActions() {
    AddActions<PlayerActionIdle, PlayerActionMoveLeft, PlayerActionMoveRight, PlayerActionTurn, PlayerActionCantMove,     // on the ground
               PlayerActionJumpSmall, PlayerActionFalling, PlayerActionDead, PlayerActionDrowning,                        // in the air
               PlayerActionBracedClimb, PlayerActionFreehangClimb, PlayerActionJumpToBraced, PlayerActionJumpToFreehang,  // to ledges
               PlayerActionLadderClimb, PlayerActionBounceJump, PlayerActionZipline, PlayerActionVault,                   // along objects
               PlayerActionOperateWinch, PlayerActionHandOut>();                                                          // with objects
}

void PlayerController::OnStart() {
    const VUVManager& level = *VUVManager::Instance();
    const VUVMainCamera* camera = VUVMainCamera::Instance();
    UserInput = level.UserInput;
    tilemap = level.Tilemap;
    tilemap->Init(Grid::GetLayer(Owner().Transform.Position().z));
    AutoMovePlanner = std::make_unique<Game::AutoMovePlanner>(*this, tilemap, camera ? &camera->Lens() : nullptr);
    if (Tile* start = tilemap->GetTile(Grid(Owner().Transform.Position() + PLAYER_GRID_OFFSET))) start->Owner().GetOrAdd<Checkpoint>();
}

// --- A step ---

void PlayerController::CharacterFixedUpdate(float dt) {
    UpdateGrid();
    UpdateGround(dt);
    UpdateDistanceToEdge();
    if (controlsEnabled && !AnimatorController->TestAtAnim(AnimNodes::Waiting)) {
        UpdateInput(dt);
    } else {
        QueueNewAction(PlayerActions::Idle);
        UserInput->ClearJumpRequest();
        UserInput->ClearPerformActionRequest();
        if (Doing(PlayerActions::Idle)) AutoMovePlanner->ClearCurrentStep();  // it would climb by itself afterwards
    }
    UpdateActions(dt);
    UpdateLocomotion(dt);
    MoveCharacter(dt);
    UpdateCamera(dt);
    idleTime += dt;
}

void PlayerController::UpdateGrid() {
    const Grid cell(Owner().Transform.Position() + PLAYER_GRID_OFFSET);
    if (cell != CurrentGrid) {
        CurrentGrid = cell;
        tilemap->ActivateMap(cell.Layer);
        AutoMovePlanner->RebuildPlans();
        OnGridTileChange.Raise();
    }
    CurrentFloorTile = FloorAt(Owner().Transform.Position().x);
}

Tile* PlayerController::FloorAt(float x) const {
    Vector3 position = Owner().Transform.Position() + PLAYER_GRID_OFFSET;
    position.x = x;
    Tile* tile = tilemap->GetTile(Grid(position));
    const bool isFloor = tile && (tile->TileType == TileData::TileTypes::Floor || tile->TileType == TileData::TileTypes::Ramp);
    return isFloor && tile->Owner().Shown() ? tile : nullptr;
}

// Whoever has come to rest stands, on whatever it is: it could never leave otherwise. And whoever has just run over an edge may still jump.
void PlayerController::UpdateGround(float dt) {
    constexpr float REST = 0.3f, GRACE = 0.12f;  // seconds
    restTime = std::abs(SpeedY()) < 0.1f && !IsGravityIgnored ? restTime + dt : 0;
    airTime = HasGround() ? 0 : IsGravityIgnored ? GRACE : airTime + dt;
    IsFloating = airTime >= GRACE && restTime < REST;
}

bool PlayerController::HasGround() const {
    const auto& contacts = BottomSensor->ContactList;
    return std::any_of(contacts.begin(), contacts.end(), [](const Ref<Collider>& contact) {
        return contact && contact->Running() && !contact->IsTrigger && contact->Owner().Tag == "Collider";
    });
}

// --- Input ---

void PlayerController::UpdateInput(float dt) {
    using AutoMoves = AutoMovePlanner::AutoMoves;
    const bool left = UserInput->GetUserRequest(AutoMoves::AutoLeft), right = UserInput->GetUserRequest(AutoMoves::AutoRight);
    if (!std::exchange(arrowHeld, left || right) && arrowHeld) TurnJumpIntoRunUp(left);
    const bool jump = UserInput->GetUserRequest(AutoMoves::AutoJump);
    if (left || right || jump) idleTime = 0;
    jumpRequestAge = jump ? jumpRequestAge + dt : 0;

    if (UserInput->GetUserRequest(AutoMoves::LandingRoll) && IsFalling())
        static_cast<PlayerActionFalling*>(currentAction)->HandleLandingRollRequest();

    bool tapped = false;
    if (UserInput->GetUserRequest(AutoMoves::PerformAction)) {
        tapped = CanPerformAction() && !IsOperatingWinch() && AutoMovePlanner->PerformAction(UserInput->GetPerformActionPosition());
        UserInput->ClearPerformActionRequest();
    }
    if (!tapped && jump && CanJump())
        HandleJumpRequest(left, right);
    else if (!tapped)
        HandleMoveRequest(left, right);

    if (IsFloating && !IsGravityIgnored) QueueNewAction(PlayerActions::Falling);
    FollowPlan();
}

// With both directions held, left counts.
void PlayerController::HandleMoveRequest(bool left, bool right) {
    const bool ahead = left ? directionX < 0 : directionX > 0;
    if (!left && !right) return QueueNewAction(PlayerActions::Idle);
    if (!ahead && !Doing(PlayerActions::Turn)) return QueueNewAction(PlayerActions::Turn);
    if (IsFloating) return;
    if (CanMoveInDirection(directionX))
        QueueNewAction(left ? PlayerActions::MoveLeft : PlayerActions::MoveRight);
    else if (Doing(PlayerActions::MoveLeft) || Doing(PlayerActions::MoveRight))
        QueueNewAction(PlayerActions::Idle);
}

void PlayerController::HandleJumpRequest(bool left, bool right) {
    const bool held = left || right, ahead = !held || (left ? directionX < 0 : directionX > 0);
    if (!IsFloating && CurrentFloorTile && CurrentFloorTile->SpecialAction && CurrentFloorTile->SpecialAction->TryRun())
        return UserInput->ClearJumpRequest();
    if (held && ahead && NeedsRunUp()) return HandleMoveRequest(left, right);

    AutoMovePlanner->RebuildPlans();
    if (!IsFloating && ahead && (directionX < 0 ? AutoMovePlanner->DoLeftSidePlan() : AutoMovePlanner->DoRightSidePlan()))
        return UserInput->ClearJumpRequest();
    if (held || Doing(PlayerActions::Idle)) return QueueNewAction(PlayerActions::JumpSmall);
    const bool inTheAir = Doing(PlayerActions::JumpSmall) || Doing(PlayerActions::Falling);
    if (!inTheAir || jumpRequestAge > PATIENCE) UserInput->ClearJumpRequest();
}

// Nobody presses two buttons at once: when the arrow comes just after the jump, both count as pressed now.
void PlayerController::TurnJumpIntoRunUp(bool left) {
    if (!Doing(PlayerActions::JumpSmall) || (left ? directionX > 0 : directionX < 0)) return;
    if (!static_cast<PlayerActionJumpSmall*>(currentAction)->CanStillRunUp()) return;
    currentAction->Stop();
    UserInput->RepeatJumpRequest();
}

// Who wants to run and to jump at the same moment jumps forward, not on the spot.
bool PlayerController::NeedsRunUp() const {
    return !IsFloating && NormalisedSpeed <= PlayerActionJumpSmall::MIN_RUNNING_SPEED && jumpRequestAge <= PATIENCE &&
           CanMoveInDirection(directionX);
}

// The move that a plan asks for begins while its goal lies ahead.
void PlayerController::FollowPlan() {
    const auto& step = AutoMovePlanner->CurrentStep;
    if (!CurrentFloorTile || !step || !step->Goal || Doing(step->Action)) return;
    const float way = step->Goal->Owner().Transform.Position().x - Owner().Transform.Position().x;
    if (way * directionX > 0) QueueNewAction(step->Action);
}

// --- Actions ---

static bool IsJump(PlayerActions action) {
    static constexpr PlayerActions JUMPS[] = {PlayerActions::JumpSmall, PlayerActions::JumpDown, PlayerActions::JumpToBraced,
                                              PlayerActions::JumpToFreehang, PlayerActions::BounceJump};
    return std::find(std::begin(JUMPS), std::end(JUMPS), action) != std::end(JUMPS);
}

void PlayerController::QueueNewAction(PlayerActions action, const PlayerActionArgs& args) {
    const bool onFoot = Doing(PlayerActions::MoveLeft) || Doing(PlayerActions::MoveRight) || Doing(PlayerActions::Idle);
    if (IsJump(action) && (IsFloating || !onFoot)) return;
    if (Doing(action)) return;

    if (action == PlayerActions::MoveLeft) InputDirectionX = -1;
    if (action == PlayerActions::MoveRight) InputDirectionX = 1;
    if (action == PlayerActions::Idle) InputDirectionX = 0;
    if (action == PlayerActions::Turn) InputDirectionX = -directionX;

    if (AbstractPlayerAction* found = playerActions[static_cast<int>(action)].get()) {
        nextAction = found;
        nextActionArgs = args;
    }
}

void PlayerController::UpdateActions(float dt) {
    if (currentAction && !currentAction->Active && !nextAction) QueueNewAction(PlayerActions::Idle);
    const bool busy = currentAction && currentAction->Active && !currentAction->Overridable();
    if (nextAction && !busy) StartNextAction();
    currentAction->Update(dt);
}

void PlayerController::StartNextAction() {
    // A jump that was asked for just before a landing, or in the run-up, is still to come.
    if (!nextAction->Overridable() || jumpRequestAge > PATIENCE) UserInput->ClearJumpRequest();
    if (currentAction && currentAction->Active) currentAction->Stop();
    currentAction = std::exchange(nextAction, nullptr);
    currentAction->Start(std::exchange(nextActionArgs, {}));  // it may give up at once, and another one is current then
}

void PlayerController::ForceOverrideAction(PlayerActions action, const PlayerActionArgs& args) {
    AbstractPlayerAction* found = playerActions[static_cast<int>(action)].get();
    if (!found) return;
    if (currentAction && currentAction->Active) currentAction->Stop();
    currentAction = found;
    currentAction->Start(args);
}

// Whatever else is under way ends by itself: cut short, it would leave the player in the air.
void PlayerController::StopCurrentAction() {
    if (currentAction && currentAction->Active && currentAction->Overridable()) currentAction->Stop();
}

void PlayerController::Jump(bool forceJump) {
    if (IsFloating) return;
    forceJump ? ForceOverrideAction(PlayerActions::JumpSmall) : QueueNewAction(PlayerActions::JumpSmall);
}

void PlayerController::Dead() {
    if (!UsingInteractiveObject() && !IsOperatingWinch()) ForceOverrideAction(PlayerActions::Dead, PlayerActionDeadArgs());
}

void PlayerController::Drowning(float surfaceY) {
    const Vector3 position = Owner().Transform.Position();
    WaterSplashParticle->Owner().Transform.SetPosition({position.x, surfaceY, position.z});
    WaterSplashParticle->Play();
    if (!IsDead()) ForceOverrideAction(PlayerActions::Drowning);
}

void PlayerController::TentJump(Ref<BouncyTent> tent) {
    QueueNewAction(PlayerActions::BounceJump, PlayerActionBounceJumpArgs{tent});
}
void PlayerController::ZiplineSwing(Ref<Game::Zipline> zipline) {
    QueueNewAction(PlayerActions::Zipline, PlayerActionZiplineArgs{zipline});
}
void PlayerController::ClimbLadder(Ref<Ladder> ladder) {
    QueueNewAction(PlayerActions::LadderClimb, PlayerActionLadderClimbArgs{ladder});
}
void PlayerController::Vault(Ref<Object> handTarget) {
    QueueNewAction(PlayerActions::Vault, PlayerActionVaultArgs{handTarget});
}
void PlayerController::OperateWinch(Ref<SmashyRock> rock) {
    QueueNewAction(PlayerActions::OperateWinch, PlayerActionOperateWinchArgs{rock});
}
void PlayerController::StopOperatingWinch() {
    if (currentAction) currentAction->HandleAnimationEvent("StopOperatingWinch");
}
void PlayerController::Interact(Ref<InteractableObject> target) {
    if (target && target->playerAction != PlayerActions::HandOut) return;
    QueueNewAction(PlayerActions::HandOut, PlayerActionHandOutArgs{target});
}

// --- Control ---

void PlayerController::StartGame() {
    Animator->SetTrigger(AnimParameters::GameStartTrigger);
}

void PlayerController::EnableControls() {
    controlsEnabled = true;
    if (UserInput) UserInput->UIInput->UIFadeIn();
}

void PlayerController::DisableControls() {
    StopCurrentAction();
    StopOperatingWinch();
    controlsEnabled = false;
    if (UserInput) UserInput->UIInput->UIFadeOut();
}

bool PlayerController::StartWatchingCutscene() {
    if (IsDead()) return false;
    DisableControls();
    return true;
}

// --- Questions ---

bool PlayerController::HandsOutTo(const InteractableObject& target) const {
    return Doing(PlayerActions::HandOut) && static_cast<const PlayerActionHandOut*>(currentAction)->IsFor(target);
}

bool PlayerController::TestAction(const AbstractPlayerAction* action, PlayerActions type) {
    return action && action->PlayerAction == type;
}
bool PlayerController::CanPerformAction() const {
    return Doing(PlayerActions::Idle) || IsOperatingWinch();
}
bool PlayerController::CanJump() const {
    return !AnimatorController->TestAnim(AnimNodes::FallingRolling) && !AnimatorController->TestAnim(AnimNodes::FallingLanding);
}
bool PlayerController::UsingInteractiveObject() const {
    return Doing(PlayerActions::BounceJump) || Doing(PlayerActions::Zipline) || Doing(PlayerActions::LadderClimb) ||
           Doing(PlayerActions::HandOut);
}

// --- Tools and keys ---

bool PlayerController::PlayerOwnsInventoryItem(ContentDefines::PlayerInventoryItemTypes type) const {
    return PlayerInventory && PlayerInventory->IsPlayerInventorytemOwned(type);
}
bool PlayerController::PlayerHasActivatedInventoryItem(ContentDefines::PlayerInventoryItemTypes type) const {
    return PlayerInventory && PlayerInventory->ItemActivated(type);
}
void PlayerController::PickupItem(ContentDefines::PlayerInventoryItemTypes type) {
    if (PlayerInventory) PlayerInventory->PickUpItem(ContentDefines::NameOf(type));
}
void PlayerController::UseCurrentlyActiveItem() {
    if (PlayerInventory) PlayerInventory->UseCurrentlyActiveItem();
}

// --- What the avatar tells ---

void PlayerController::HandleAnimationEvent(const std::string& evt) {
    if (currentAction) currentAction->HandleAnimationEvent(evt);
    PlayerAudio->HandleAnimationEvent(evt);
}

void PlayerController::HandlePlayerActionComplete(PlayerActions action, const std::string& args) {
    PlayerActionComplete.Raise(action, args);
}

}  // namespace Game
