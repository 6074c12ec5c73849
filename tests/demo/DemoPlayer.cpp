/*
 * Steers a character whose way comes from its animation. OnStep() turns the keys into a speed and
 * into the animator's parameters; the animator's motion comes back through OnRootMotion(), which
 * moves the body. Events in the animation, handled by HandleAnimationEvent(), turn the direction
 * round and end a flight. The fields direction and flying tie these together, so each must change
 * only at its moment in the animation.
 */
#include "demo/DemoPlayer.h"

#include <algorithm>

#include "game/level/player/PlayerAnimatorController.h"
#include "platform/animation/RootMotion.h"
#include "platform/core/Random.h"
#include "platform/input/Input.h"
#include "platform/physics/Physics.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace {

// From standing to full speed takes about 4.573 / 12 = 0.38 seconds, and back to standing about
// 4.573 / 20 = 0.23.
constexpr float TOP_SPEED = 4.573f, ACCELERATION = 12, BRAKING = 20;
constexpr float LEDGE_HEIGHT = 2, LEDGE_REACH = 1.9f;
constexpr float LOST_BELOW = -4;

}  // namespace

REGISTER_COMPONENT(DemoPlayer)

void DemoPlayer::OnCreated() {
    animator = Owner().Get<Animator>();
    mover = Owner().Get<CharacterMover>();
    start = Owner().Transform.Position();
    Owner().Get<Game::PlayerAnimatorController>()->OnAnimEvent += Bind<&DemoPlayer::HandleAnimationEvent>(this);
    animator->SetTrigger("GameStartTrigger");
    animator->Set("DirectionX", direction);
}

void DemoPlayer::OnStep() {
    const Input& input = Input::Get();
    // Both keys together cancel out to 0, and so the character brakes.
    const float wish = controlled ? float(input.Held("Right")) - float(input.Held("Left")) : 0;
    // It gains speed only the way it faces. Against that way, or during a turn, it brakes.
    const bool ahead = wish * direction > 0 && !In("Locomotion.Turn LF") && !In("Locomotion.Turn RF");
    speed = ahead ? std::min(speed + ACCELERATION * Loop::STEP, TOP_SPEED) : std::max(speed - BRAKING * Loop::STEP, 0.0f);

    animator->Set("SpeedX", speed);
    animator->Set("NormalisedSpeed", speed / TOP_SPEED);
    // Only asks for the turn. The direction itself changes later, when the animation says that the
    // turn is almost done.
    animator->Set("IsTurning", wish * direction < 0);
    animator->Set("IsFloating", !OnGround());
    animator->Set("IsGravityIgnored", flying);

    const bool space = controlled && input.Held("Space");
    // A jump needs a fresh press and the plain running state with no transition under way, so one
    // can't begin during a turn, a landing or another jump.
    if (space && !pressed && animator->CurrentState() == AnimatorHash("Locomotion.Locomote") && !animator->NextState()) Jump();
    // Noted even if no jump was possible, so space held through a landing doesn't start the next
    // one.
    pressed = space;
    if (In("Braced.Locomotion To Braced")) animator->SetTrigger("TriggerClimbingUp");

    if (Owner().Transform.Position().y < LOST_BELOW) {
        Owner().Transform.SetPosition(start);
        animator->Play("Respawn.Fall to Landing");
    }
}

void DemoPlayer::Jump() {
    // From here until the landing event OnRootMotion() adds no gravity.
    flying = true;
    if (LedgeAhead()) {
        animator->Set("IsBracing", true);
        Play(climbs);
    } else {
        animator->SetTrigger("JumpSmall");
        Play(jumps);
    }
}

void DemoPlayer::OnRootMotion(const RootMotion& motion) {
    Transform& transform = Owner().Transform;
    const bool turning = In("Locomotion.Turn LF") || In("Locomotion.Turn RF");
    // Outside a turn the heading is set outright, 90 degrees to the right or -90 to the left, so
    // that small turns in the animation can't add up.
    transform.SetRotation(turning ? motion.Rotation : Maths::FromEuler({0, 90 * direction, 0}));
    if (In("Braced.Braced Climb") && flying) {  // up and over the edge, where the mover would hold on to the wall
        transform.SetPosition(transform.Position() + motion.Way);
        return;
    }
    Vector3 way = motion.Way;
    // The fall goes on from the mover's last speed and gains 9.81 x STEP in each step. In flight
    // the animation has the height to itself.
    if (!flying) way.y += (mover->Velocity().y - 9.81f * Loop::STEP) * Loop::STEP;
    // Leads back to z = 0, the plane of the game: at z = 0.02 the way is -0.02.
    way.z = -transform.Position().z;
    mover->Move(way);
}

void DemoPlayer::HandleAnimationEvent(const std::string& event) {
    if (event == "Footsteps") {
        Play(steps);
        if (dust) dust->Play();
    } else if (event == "TurningAlmostDone") {
        // With the sign turned, the key held now points ahead, so OnStep() takes back IsTurning
        // and lets the speed grow.
        direction = -direction;
        animator->Set("DirectionX", direction);
    } else if (event == "JumpSmallLanding" || event == "ClimbedToTop") {
        flying = false;
        mover->Move(Vector3(0));  // its speed was that of the way up
        animator->Set("IsBracing", false);
        animator->ResetTrigger("TriggerClimbingUp");
        Play(landings);
        if (dust) dust->Emit(8);
    }
}

bool DemoPlayer::In(std::string_view state) const {
    const int hash = AnimatorHash(state);
    // During a transition only the state it leads to counts, and the one being left no longer
    // does. A next state of 0 means there is no transition.
    return animator->NextState() ? animator->NextState() == hash : animator->CurrentState() == hash;
}

// A little wider than the mover: one that rests on an edge with its side stands, too.
bool DemoPlayer::OnGround() const {
    const float side = mover->Radius + mover->WallGap / 2;
    const auto groundBelow = [&](float x) {
        // The ray starts 0.3 above the feet and is 0.45 long, so ground up to 0.15 below them
        // counts.
        return bool(Physics::Get().Raycast(Owner().Transform.Position() + Vector3(x, 0.3f, 0), {0, -1, 0}, 0.45f));
    };
    return groundBelow(0) || groundBelow(side) || groundBelow(-side);
}

// A wall as high as a character can climb, and nothing above it.
bool DemoPlayer::LedgeAhead() const {
    const auto wall = [&](float height) {
        return bool(Physics::Get().Raycast(Owner().Transform.Position() + Vector3(0, height, 0), {direction, 0, 0}, LEDGE_REACH));
    };
    // With a ledge height of 2, there must be a wall at 1.8 and none at 2.2, both within 1.9 units
    // ahead.
    return wall(LEDGE_HEIGHT - 0.2f) && !wall(LEDGE_HEIGHT + 0.2f);
}

void DemoPlayer::Play(const std::vector<std::shared_ptr<SoundClip>>& clips) {
    // With no clips it stays silent; otherwise one is drawn at random.
    if (!clips.empty()) Owner().Get<SoundSource>()->PlayOnce(clips[Random::Get().Index(static_cast<int>(clips.size()))], 0.7f);
}
