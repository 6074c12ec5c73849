/*
 * Steers a firebug on top of the physics body: pushes start it, each step corrects its speed and
 * checks its time, and collisions update the direction it is believed to fly in. The flag active
 * separates flying from being held, and steps and collisions do nothing without it. AddVelocity
 * starts a flight and Deactivate ends it without destroying anything. IsAlive makes sure that it
 * dies once, either lost or collected.
 */
#include "game/dezod/launcher/FirebugBehaviour.h"

#include <algorithm>

#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/sound/Sound.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(FirebugBehaviour)

// --- Flight ---

void FirebugBehaviour::AddVelocity(float velocityAdd) {
    if (velocityAdd >= MAX_VELOCITY) return;
    const float sum = velocity + velocityAdd;
    velocity = sum > MAX_VELOCITY ? MAX_VELOCITY - velocityAdd : sum;
    rigidbody2d->AddRelativeImpulse(Vector2(EstimatedDirection) * velocity);
    // Set only after a push that was accepted; a refused one leaves the firebug at rest.
    active = true;
}

void FirebugBehaviour::ChangeDirection(Vector3 direction) {
    // The direction must not have length 0, as normalising divides by it.
    EstimatedDirection = glm::normalize(direction);
    const Vector2 way = EstimatedDirection;
    // Clears the old motion first, or the new push would only bend the path. The push uses the
    // stored velocity, not the body's current speed.
    rigidbody2d->SetVelocity({0, 0});
    rigidbody2d->AddForce(way);
    rigidbody2d->AddRelativeImpulse(way * velocity);
}

void FirebugBehaviour::Deactivate() {
    active = false;
    previousCollisions = {};
    SetTimingOut(true);  // one that is caught flies again with its whole time
    rigidbody2d->SetVelocity({0, 0});
    // With this at 0, Direction() gives zero and the next push starts from nothing.
    velocity = 0;
    EstimatedDirection = {0, 0, 0};
}

void FirebugBehaviour::SetTimingOut(bool timingOut) {
    // Reset both ways, so the end of a combo grants the full 10 seconds again.
    selfDestructTimer = 0;
    shouldBeTimingOut = timingOut;
}

void FirebugBehaviour::OnStep() {
    if (active) CheckVelocity();
    // Asked again because active may have changed since the line above.
    if (active) CheckSelfDestruct();
}

void FirebugBehaviour::CheckVelocity() {
    constexpr float STANDING = 0.05f;
    const Vector2 now = rigidbody2d->Velocity();
    const float speed = glm::length(now);
    // Too slow to have a reliable direction, and dividing by a speed of 0 would fail.
    if (speed <= STANDING) return;
    const float wanted = std::clamp(speed, MIN_VELOCITY, MAX_VELOCITY);
    // Pushes along the present way by the difference: at speed 15 an impulse of 5, at 40 one of
    // -10, which brakes.
    if (wanted != speed) rigidbody2d->AddRelativeImpulse(now / speed * (wanted - speed));
}

// Its time also counts while it lies still: nothing else would end the turn.
void FirebugBehaviour::CheckSelfDestruct() {
    if (shouldBeTimingOut) selfDestructTimer += Loop::STEP;
    if (selfDestructTimer < FIREBUG_LIFE_TIME && spriteRenderer->SeenByAnyCamera()) return;
    CreateSelfDestructAudio();
    SelfDestruct();
}

// --- Bounces ---

void FirebugBehaviour::OnCollisionEnter2D(const Collision2D& collision) {
    if (!active) return;
    // Mirrors the estimate at the surface: flying down (0, -1) onto a floor with normal (0, 1)
    // gives (0, 1).
    EstimatedDirection = glm::normalize(Maths::Reflect(EstimatedDirection, Vector3(collision.Normal, 0)));
    RecordBounce(collision.Other.Owner());
    if (!CheckForBounceStuck()) return;
    constexpr float A_LITTLE = 15;  // degrees
    EstimatedDirection = Maths::FromEuler({0, 0, Random::Get().Range(-A_LITTLE, A_LITTLE)}) * EstimatedDirection;
}

void FirebugBehaviour::RecordBounce(Object& object) {
    // Moves the oldest entry to the front, where the next line overwrites it: A B C D E becomes X
    // A B C D.
    std::ranges::rotate(previousCollisions, previousCollisions.end() - 1);
    previousCollisions[0] = &object;
}

bool FirebugBehaviour::CheckForBounceStuck() const {
    const auto& last = previousCollisions;
    // True for A B A B A, a firebug caught between two objects, and also for five hits on one. The
    // first two checks keep empty entries from counting as equal, so fewer than five bounces never
    // qualify.
    return last[0] && last[1] && last[0] == last[2] && last[2] == last[4] && last[1] == last[3];
}

// --- Its end ---

void FirebugBehaviour::SelfDestruct() {
    // The flag falls before the event is raised, so a listener that calls back in here changes
    // nothing.
    if (!std::exchange(IsAlive, false)) return;
    OnLost.Raise();
    End();
}

void FirebugBehaviour::Collect() {
    if (std::exchange(IsAlive, false)) End();
}

void FirebugBehaviour::End() {
    CreateDeathEffect();
    Owner().Destroy();
}

void FirebugBehaviour::CreateDeathEffect() const {
    // The effect is a separate object at the same place, so it outlasts the firebug by its second.
    if (deathEffect) deathEffect->Root().CloneAt(Owner().Transform.Position()).DestroyAfter(1);
}

void FirebugBehaviour::CreateSelfDestructAudio() const {
    constexpr float VOLUME = 0.65f;
    if (deathAudio) Sound::Get().PlayAt(deathAudio, Owner().Transform.Position(), VOLUME);
}

}  // namespace Game::Dezod
