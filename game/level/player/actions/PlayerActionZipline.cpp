#include "game/level/player/actions/PlayerActionZipline.h"

#include "game/data/profile/AttributePointData.h"
#include "game/level/actions/ZiplineSwingTSA.h"
#include "game/level/fixtures/ways/Zipline.h"
#include "game/level/grid/Tile.h"
#include "game/level/player/PlayerAnimatorController.h"
#include "game/level/player/PlayerAudio.h"
#include "platform/animation/Animator.h"

using namespace Platform;

namespace Game {

static constexpr float HAND_GRAB_JUMP_DURATION = 0.3f, DROP_DURATION = 0.5f;  // seconds
static constexpr float ROPE_OFFSET_Y = -0.1f, ROPE_OFFSET_Z = -0.2f;          // units from the rope

void PlayerActionZipline::Initialise() {
    AbstractPlayerActionWithObject::Initialise();
    RegisterEventCallback("ZiplineSwingBegin", [this] { ZiplineSwingBegin(); });
    RegisterEventCallback("ZiplineSwingReorient", [this] { ZiplineSwingReorient(); });
    RegisterEventCallback("ZiplineSwingGrab", [this] { ZiplineSwingGrab(); });
    RegisterEventCallback("ZiplineSwingFalling", [this] { ZiplineSwingFalling(); });
    RegisterEventCallback("ZiplineSwingEnd", [this] { ZiplineSwingEnd(); });
    ziplineSwingHand = AnimatorController().Owner().Child("ZiplineSwingHand");
}

bool PlayerActionZipline::Begin(const PlayerActionArgs& args) {
    const auto* given = std::get_if<PlayerActionZiplineArgs>(&args);
    zipline = given ? given->Zipline : nullptr;
    if (!zipline || !zipline->TargetZipline || !zipline->ZiplineSwingTSA || !ziplineSwingHand) return false;
    Animator().ResetTrigger(AnimParameters::ZiplineSwingLand);
    Player.LastDirection = Player.CurrentDirection();
    const auto finish = zipline->ZiplineSwingTSA->FinishDirection;
    if (finish != PlayerController::Directions::Default) Player.SetDirectionX(finish == PlayerController::Directions::Left ? -1.0f : 1.0f);
    FaceTo(zipline->GripPoint->Transform.Position(), HAND_GRAB_JUMP_DURATION);
    if (!Player.CurrentFloorTile) Carry();  // it has run over the edge, and doesn't fall before it reaches up
    return true;
}

void PlayerActionZipline::FaceTo(Vector3 place, float duration) {
    const Vector3 way = place - Position();
    if (way.x != 0 || way.z != 0) FaceDirection(glm::normalize(Vector3(way.x, 0, way.z)), duration);
}

Vector3 PlayerActionZipline::Hand() const {
    return ziplineSwingHand->Transform.Position() - CharacterTransform().Position();
}

void PlayerActionZipline::ZiplineSwingBegin() {
    Animator().Set(AnimParameters::BeginZipline, false);
    Carry();
    const Vector3 hold = CharacterTransform().Up() * ROPE_OFFSET_Y + CharacterTransform().Forward() * ROPE_OFFSET_Z;
    Player.BeginAbsolutePositionTween(Position(), zipline->GripPoint->Transform.Position() - Hand() + hold, HAND_GRAB_JUMP_DURATION);
}

void PlayerActionZipline::ZiplineSwingReorient() {
    FaceTo(zipline->TargetZipline->GripPoint->Transform.Position(), 0.1f);
    zipline->PlayerAttached(Player);
    Sounds().ZiplineLoop.PlayAsMusic();
}

void PlayerActionZipline::ZiplineSwingGrab() {
    const float talent = Player.AttributeData ? Player.AttributeData->GetStatIncrease(AttributeType::ZippyZipliner) : 0;
    const Vector3 end = zipline->TargetZipline->LoosePoint->Transform.Position();
    const float way = glm::distance(zipline->GripPoint->Transform.Position(), end);
    const float speed = zipline->ZiplineSwingTSA->SlidingSpeed * (1 + talent);
    Player.BeginAbsolutePositionTween(Position(), end - Hand(), way / speed, InThisRun([this] { OnZiplineSwingLand(); }));
}

void PlayerActionZipline::OnZiplineSwingLand() {
    Animator().SetTrigger(AnimParameters::ZiplineSwingLand);
    Player.CancelTweens();
    LetGo();
}

void PlayerActionZipline::LetGo() {
    if (zipline) zipline->PlayerDetatched();
    Sounds().ZiplineLoop.Stop(0.1f);
}

void PlayerActionZipline::ZiplineSwingFalling() {
    const Game::Tile* landing = zipline->ZiplineSwingTSA->LandingTile();
    if (!landing) return Stop();
    const Vector3 floor = landing->Owner().Transform.Position() - Vector3(0, 1, 0);
    FaceTo(floor, TURN_DURATION);
    Player.BeginAbsolutePositionTween(Position(), floor, DROP_DURATION);
}

void PlayerActionZipline::ZiplineSwingEnd() {
    Player.CancelTweens();
    FaceDirection({Player.DirectionX(), 0, 0}, TURN_DURATION);
    Finish();
}

void PlayerActionZipline::Stop() {
    LetGo();
    // Cut short, the avatar would hang there for ever.
    if (AnimatorController().TestAnim(AnimNodes::ZiplineSwingStart) || AnimatorController().TestAnim(AnimNodes::ZiplineSwingLoop))
        Animator().SetTrigger(AnimParameters::ZiplineSwingLand);
    AbstractPlayerActionWithObject::Stop();
}

}  // namespace Game
