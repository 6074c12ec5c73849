/*
 * Takes a life for each hit that counts, and hands the peg over to a queue when none is left. The
 * end has two stages: the last hit moves the peg to another layer and may hide it, while Kill,
 * called separately, leaves the death effect and lets PegBehaviour destroy the object. In between
 * the peg still exists with no lives.
 */
#include "game/dezod/pegs/PegHealth.h"

#include "game/dezod/launcher/FirebugEffects.h"
#include "game/dezod/pegs/PegBehaviour.h"
#include "platform/physics2d/Collider2D.h"
#include "platform/physics2d/Collision2D.h"
#include "platform/scene/ProjectSettings.h"
#include "platform/scene/RegisterComponent.h"

namespace Game::Dezod {

REGISTER_COMPONENT(PegHealth)

void PegHealth::OnCreated() {
    MaxLifePoints = lives;
    pegBehaviour = Owner().Get<PegBehaviour>();
}

void PegHealth::OnCollisionEnter2D(const Platform::Collision2D& collision) {
    if (requiredEffect != FirebugEffectType::None) {
        const auto* effect = collision.Other.Owner().Get<AbstractFirebugEffect>();
        if (!effect || effect->EffectType() != requiredEffect) return;
    }
    // A peg that waits in the queue may be hit again; without this test it would be queued a
    // second time.
    if (!IsAlive()) return;
    DecreaseHealth();
    if (IsAlive()) return;
    QueueDeath(*this, static_cast<float>(delay));
    OnQueueDeath();
}

void PegHealth::DecreaseHealth() {
    --lives;
    // Raised at the last life too. With two lives, the first hit leaves 1 and ends there; the
    // second leaves 0 and goes on to the queue.
    OnHealthDecreased.Raise();
}

void PegHealth::OnQueueDeath() {
    Owner().Layer = Platform::ProjectSettings::Get().LayerIndex(DEAD_LAYER_ID);
    OnDeath.Raise();
    if (hideOnDeath && pegBehaviour) pegBehaviour->Hide(true);
}

void PegHealth::Kill(float killDelay) {
    OnKilled.Raise();
    if (deathEffect) deathEffect->Instantiate().Transform.SetPosition(Owner().Transform.Position());
    if (pegBehaviour) pegBehaviour->Kill(killDelay);
}

}  // namespace Game::Dezod
