/*
 * Gives pegs extra behaviour: blinking, showing a countdown, speeding up a firebug, letting it
 * slide, killing it, or measuring a way. The components work apart from each other, except that
 * the slide blocks of a row look at their neighbours. Those that react to hits first ask FirebugOf
 * whether a firebug was involved and ignore other bodies. A slide block needs its trigger entered
 * before its solid collider is hit, because the trigger decides how that hit will go.
 */
#include "game/dezod/pegs/PegKinds.h"

#include <cmath>

#include "game/data/profile/VornProfile.h"
#include "game/dezod/launcher/FirebugBehaviour.h"
#include "game/dezod/pegs/LevelEventDispatcher.h"
#include "game/manager/GameManager.h"
#include "platform/core/FormatText.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(PegActiveTimer)
REGISTER_COMPONENT(PegBomb)
REGISTER_COMPONENT(PegSpring)
REGISTER_COMPONENT(PegSlide)
REGISTER_COMPONENT(PegDestroyFirebug)
REGISTER_COMPONENT(PegSpline)
REGISTER_COMPONENT(PegInstantiatorBehaviour)

// --- Blinking ---

void PegActiveTimer::OnStart() {
    spriteRenderer = Owner().Get<SpriteRenderer>();
    pegCollider = Owner().Get<Collider2D>();
    // A start below zero is a wait before the first round: duration 2, delay 1 and offset 3 give
    // -2, so nothing switches for two seconds.
    currentTimer = duration - delay - offset;
}

void PegActiveTimer::OnStep() {
    currentTimer += Loop::STEP;
    if (currentTimer < 0) return;
    // The phase is in seconds, and each round begins with the time away. With duration 2 and delay
    // 1, a timer at 7.5 gives fmod(75, 30) / 10 = 1.5, which is past the delay, so the peg is
    // there.
    const float phase = std::fmod(10 * currentTimer, 10 * (duration + delay)) / 10;
    if (phase > delay && !Active)
        Activate();
    else if (phase <= delay && Active)
        Deactivate();
}

void PegActiveTimer::Switch(bool active) {
    Active = active;
    spriteRenderer->SetEnabled(active);
    pegCollider->SetEnabled(active);
    (active ? OnActive : OnInactive).Raise();
}

// --- Ticking ---

void PegBomb::OnCreated() {
    if (timer)
        timer->IncreaseDuration(GameManager::Current().Profile().AttributeData.GetStatIncrease(AttributeType::ExpertDefusal));
    else if (timerText)
        timerText->Owner().SetActive(false);
}

void PegBomb::OnStep() {
    // At zero the text is no longer touched and keeps what it showed last.
    if (timer && timer->Active && timer->RemainingTime() > 0) UpdateTimerDisplay();
}

void PegBomb::UpdateTimerDisplay() {
    // Rounding to thousandths before cutting off the fraction keeps 2.9999 from showing as 2. A
    // remaining time of 75.4 gives 75 and the text 1:15.
    const int seconds = static_cast<int>(std::round(timer->RemainingTime() * 1000) / 1000);
    timerText->text = FormatText("{0}:{1:D2}", {seconds / 60 % 60, seconds % 60});
}

// --- Pushing ---

void PegSpring::OnCollisionEnter2D(const Collision2D& collision) {
    FirebugBehaviour* firebug = FirebugOf(collision.Other);
    if (!firebug) return;
    if (collisionEffect) collisionEffect->Root().CloneAt(Owner().Transform.Position()).DestroyAfter(0.7f);
    StartRoutine([this, firebug = Ref<FirebugBehaviour>(firebug)] { return AddVelocity(firebug); });
}

Routine PegSpring::AddVelocity(Ref<FirebugBehaviour> firebug) {
    // The firebug may be destroyed or stopped before the frame ends, so the routine holds a Ref
    // and tests it again after the wait.
    co_await EndOfFrame();
    if (firebug && firebug->Direction() != Vector3(0)) firebug->AddVelocity(bounciness);  // nobody has caught it meanwhile
}

// --- Sliding ---

float PegSlide::AlongRow(const FirebugBehaviour& firebug) const {
    return glm::dot(firebug.EstimatedDirection, Owner().Transform.Right());
}

void PegSlide::OnTriggerEnter2D(Collider2D& other) {
    const FirebugBehaviour* firebug = FirebugOf(other);
    if (!firebug || Collided) return;
    slideable = WillFirebugSlide(*firebug);
    // The material has to be chosen before the firebug reaches the solid collider, so the
    // direction is judged here at the trigger.
    collider2D->Material = slideable ? slidePhysics : bouncePhysics;
}

void PegSlide::OnCollisionEnter2D(const Collision2D& collision) {
    FirebugBehaviour* firebug = FirebugOf(collision.Other);
    if (!firebug || !slideable || Collided) return;
    CalculateDirectionalForce(*firebug);
    // The next block reads this flag to learn that the firebug came along the row.
    Collided = true;
    collider2D->SetEnabled(false);
}

// It needs a next block on its way, or comes from one.
void PegSlide::CalculateDirectionalForce(FirebugBehaviour& firebug) const {
    const float along = AlongRow(firebug);
    if (std::abs(along) <= DOT_PRODUCT_THRESHOLD) return;
    const PegSlide* ahead = along > 0 ? RightBlock.Get() : LeftBlock.Get();
    const PegSlide* behind = along > 0 ? LeftBlock.Get() : RightBlock.Get();
    // With a next block ahead, the first block already straightens the flight. The last block does
    // so only if the one behind it was passed, and a block that stands alone leaves the direction
    // as it is.
    if (ahead || (behind && behind->Collided)) firebug.ChangeDirection(Owner().Transform.Right() * (along > 0 ? 1.0f : -1.0f));
}

void PegDestroyFirebug::OnCollisionEnter2D(const Collision2D& collision) {
    if (FirebugBehaviour* firebug = FirebugOf(collision.Other)) firebug->Kill();
}

// --- Ways ---

static float LengthThrough(const Spline& spline, std::size_t pieces) {
    float length = 0;
    // The curve is cut at equal steps of its parameter from 0 to 1; two pieces join the places at
    // 0, 0.5 and 1. No pieces give length 0.
    for (std::size_t i = 0; i < pieces; ++i)
        length += glm::distance(spline.At(static_cast<float>(i) / pieces), spline.At(static_cast<float>(i + 1) / pieces));
    return length;
}

float PegSpline::LengthByPoints() const {
    // The size is unsigned, so without the test an empty list would wrap round to a huge number of
    // pieces. A single point gives 0.
    return spline->points.empty() ? 0 : LengthThrough(*spline, spline->points.size() - 1);
}
float PegSpline::LengthBySamples() const {
    constexpr std::size_t SAMPLES = 50;
    // Fifty samples, both ends included, have 49 pieces between them.
    return LengthThrough(*spline, SAMPLES - 1);
}

}  // namespace Game::Dezod
