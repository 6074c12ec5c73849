/*
 * Brings a peg into view, takes it away again and carries out its end. Initialize has to run
 * before Show, because it keeps the scale that Show hands on as the target, and it ties the peg to
 * its health if it has any. Kill leads to End, at once or after a delay, and only End destroys the
 * object.
 */
#include "game/dezod/pegs/PegBehaviour.h"

#include "game/dezod/level/ScaleObject.h"
#include "game/dezod/pegs/PegHealth.h"
#include "platform/effects/ParticleSystem.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(PegBehaviour)

void PegBehaviour::Initialize() {
    OriginalScale = Owner().Transform.LocalScale();
    pegHealth = Owner().Get<PegHealth>();
    // A peg without health can't be destroyed by hits: IsDestructable stays false and nothing
    // fades it.
    if (!pegHealth) return;
    pegHealth->OnHealthDecreased += Bind<&PegBehaviour::CreatePegEffect>(this);
    pegHealth->OnDeath += Bind(this, [this] { SetAlpha(DEAD_ALPHA); });
}

void PegBehaviour::Show() {
    Owner().SetActive(true);
    Owner().Add<ScaleObjectIn>().SetTargetScale(OriginalScale);
}

void PegBehaviour::Hide(bool quickHide) {
    // Only the scale goes to zero here; the object itself stays active, unlike after ShrinkAway.
    if (quickHide) return Owner().Transform.SetLocalScale({0, 0, 0});
    StartRoutine([this] { return ShrinkAway(); });
}

Routine PegBehaviour::ShrinkAway() {
    Owner().Add<ScaleObjectOut>();
    // Switching the object off before the animation is over would cut it short.
    co_await Seconds(ScaleObjectOut::ANIMATION_DURATION);
    Owner().SetActive(false);
}

void PegBehaviour::Kill(float delay) {
    if (!Owner().Shown()) return End();  // nobody would see it go
    StartRoutine([this, delay] { return DelayedKill(delay); });
}

Routine PegBehaviour::DelayedKill(float delay) {
    co_await Seconds(delay);
    CreatePegEffect();
    End();
}

void PegBehaviour::End() {
    // Listeners are told first, while the object and its components are still there to be asked.
    OnDeath.Raise();
    Owner().Destroy();
}

void PegBehaviour::CreatePegEffect() {
    if (!pegEffect) return;
    Object& effect = pegEffect->Root().CloneAt(Owner().Transform.Position());
    const auto* particles = effect.GetBelow<ParticleSystem>();
    effect.DestroyAfter(particles ? particles->duration : 1);
}

}  // namespace Game::Dezod
