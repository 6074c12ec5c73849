/*
 * Dresses a firebug with an effect's particles, sprite and trail when the effect starts, and plays
 * a sound at its bounces. What is created hangs on the firebug's own object and so moves with it.
 */
#include "game/dezod/launcher/FirebugEffects.h"

#include "platform/core/Random.h"
#include "platform/effects/TrailRenderer.h"
#include "platform/resources/Resources.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/scene/SceneFile.h"
#include "platform/sound/Sound.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(AbstractFirebugEffect)
REGISTER_COMPONENT(FireFirebugEffect)

void AbstractFirebugEffect::RemoveEffect() {
    // Empty until the effect has started, and for effects without particles. Destroy() then
    // removes this component, not the firebug.
    if (particleEffect) particleEffect->Destroy();
    Destroy();
}

void FireFirebugEffect::OnStart() {
    Resources& resources = Resources::Get();
    particleEffect = &resources.Load<Template>(EFFECT_PARTICLE_RESOURCE_PATH)->Instantiate(&Owner());
    particleEffect->Transform.SetLocalPosition({0, 0, 0});
    resources.Load<Template>(FIREBUG_SPRITE_RESOURCE_PATH)->Instantiate(&Owner());
    // A firebug without a trail is fine; it just keeps its look.
    if (auto* trail = Owner().Get<TrailRenderer>()) trail->Look = resources.Load<Material>(TRAIL_MATERIAL_RESOURCE_PATH);
}

void FireFirebugEffect::OnCollisionEnter2D(const Collision2D&) {
    constexpr float VOLUME = 0.1f;
    // Without clips there is nothing to draw an index from, so the bounce stays silent.
    if (fireCollisionAudio.empty()) return;
    const auto& clip = fireCollisionAudio[Random::Get().Index(static_cast<int>(fireCollisionAudio.size()))];
    Sound::Get().PlayAt(clip, Owner().Transform.Position(), VOLUME);
}

}  // namespace Game::Dezod
