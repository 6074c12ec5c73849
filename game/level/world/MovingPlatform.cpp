/*
 * Moves a platform between two points and takes the player along. Begin sets up a move, OnStep
 * advances movingState from 0 to 1 and places the platform, and OnFrame starts the next of
 * SelfMoves once the platform is still and its delay is over.
 */
#include "level/world/MovingPlatform.h"

#include "level/player/PlayerController.h"
#include "level/runtime/VUVManager.h"
#include "level/world/DynamicSensor.h"
#include "level/world/DynamicTile.h"
#include "physics/Collider.h"
#include "scene/Loop.h"
#include "scene/RegisterComponent.h"

using namespace Platform;

namespace Game {

REGISTER_COMPONENT(MovingPlatform)

void MovingPlatform::OnCreated() {
    initPos = Owner().Transform.Position();
}

void MovingPlatform::OnStart() {
    player = VUVManager::Instance()->Player;
    // DynamicTile fills this in its own OnCreated, which must have run before.
    dynamicCollider = Owner().Get<DynamicTile>()->DynamicCollider;
    player->BottomSensor->OnTriggerEnterEvent += Bind(this, [this](Collider& collider) { SetPlayerStandsOn(collider, true); });
    player->BottomSensor->OnTriggerExitEvent += Bind(this, [this](Collider& collider) { SetPlayerStandsOn(collider, false); });
    Reset();
}

void MovingPlatform::SetPlayerStandsOn(Collider& collider, bool stands) {
    // The sensor belongs to the player and reports whatever it touches, so each platform picks out
    // its own collider.
    if (dynamicCollider == &collider) IsPlayerStandsOn = stands;
}

void MovingPlatform::Reset() {
    if (isWedged) return;
    startPos = endPos = initPos;
    Owner().Transform.SetPosition(initPos);
    movingState = 1;
    // A move cut short by the reset never calls its callback.
    onFinishedCallback = {};
    currentSelfMove = 0;
    if (!SelfMoves.empty()) selfMoveTimer = SelfMoves[0].Delay;
}

// --- Moves ---

void MovingPlatform::Begin(Vector3 from, Vector3 relPos, float movingSpeed, Finished onFinished) {
    startPos = from;
    endPos = from + relPos;
    if (ApplyRestrictions) endPos = glm::clamp(endPos, RestrictionMin, RestrictionMax);
    // A way of 6 units at speed 2 takes 3 seconds.
    duration = glm::length(relPos) / movingSpeed;
    onFinishedCallback = std::move(onFinished);
}

void MovingPlatform::Move(Vector3 relPos, float movingSpeed, Finished onFinished) {
    Begin(Owner().Transform.Position(), relPos, movingSpeed, std::move(onFinished));
    movingState = 0;
}

void MovingPlatform::PingPongMove(Vector3 relPos, float movingSpeed, Finished onFinished) {
    Begin(endPos, relPos, movingSpeed, std::move(onFinished));
    // Mirrors the progress so the platform does not jump: a quarter of the way from 0 to 4 it is
    // at 1, and three quarters of the way from 4 back to 0 is 1 too.
    movingState = 1 - movingState;
}

void MovingPlatform::Wedge(Vector3 openRelPos, float speed, Finished onWedgeComplete) {
    if (isWedged) return;
    // Measured from the present place: with the first place at 0, an opening of 5 and the platform
    // at 2, the way is 3.
    Move(initPos + openRelPos - Owner().Transform.Position(), speed, std::move(onWedgeComplete));
    isWedged = true;
}

void MovingPlatform::OnFrame() {
    if (SelfMoves.empty() || !IsFinished()) return;
    selfMoveTimer -= Time::Delta();
    if (selfMoveTimer > 0) return;
    const MovingPlatformData& move = SelfMoves[currentSelfMove];
    Move(move.RelativeMove, move.Speed, [this] {
        // Runs when the move ends, so the delay counts from the arrival; after the last move comes
        // the first.
        currentSelfMove = (currentSelfMove + 1) % SelfMoves.size();
        selfMoveTimer = SelfMoves[currentSelfMove].Delay;
    });
}

void MovingPlatform::OnStep() {
    if (IsFinished()) return;
    // A move of no length has duration 0 and ends in this step, without a division by zero.
    movingState += duration > 0 ? Time::Delta() * MovementTimeMultiplier / duration : 1;
    if (IsFinished()) {
        movingState = 1;
        // Called through a copy, since a new move replaces onFinishedCallback while the old one is
        // still running.
        if (const Finished finished = onFinishedCallback) finished();  // it may begin the next move
    }
    const float part = SmoothMovement ? Maths::SmoothStep(0, 1, movingState) : movingState;
    const Vector3 position = Maths::Lerp(startPos, endPos, part);
    // Must come before SetPosition, as the way is the difference from the old place.
    if (IsPlayerStandsOn) CarryPlayer(position - Owner().Transform.Position());
    Owner().Transform.SetPosition(position);
}

void MovingPlatform::CarryPlayer(Vector3 way) {
    player->Owner().Transform.SetPosition(player->Owner().Transform.Position() + Vector3(0, way.y, 0));
    player->FixedAdditiveMovement = {way.x, 0, way.z};
}

}  // namespace Game
