/*
 * Declares effects as components added to a firebug, so that others can ask for the base type and
 * learn from EffectType() what it carries. The base handles removal; a derived effect creates its
 * visuals in OnStart and reacts to collisions itself.
 */
#pragma once

#include <vector>

#include "game/dezod/rules/LevelEvents.h"
#include "platform/scene/ComponentType.h"
#include "platform/sound/SoundClip.h"

namespace Game::Dezod {

// Something that a firebug carries; a component of it.
class AbstractFirebugEffect : public Platform::Component {
public:
    // A derived effect has to override this, or it counts as None.
    virtual FirebugEffectType EffectType() const { return FirebugEffectType::None; }
    void RemoveEffect();
    COMPONENT(AbstractFirebugEffect, Platform::Component)

protected:
    // Filled by the derived class and destroyed by RemoveEffect.
    Platform::Ref<Platform::Object> particleEffect;
};

// It burns, and can put out fire pegs.
class FireFirebugEffect : public AbstractFirebugEffect {
public:
    // These three are loaded by name when the effect starts, so moving an asset means changing its
    // path here.
    static constexpr const char* EFFECT_PARTICLE_RESOURCE_PATH = "Dezod/Effects/FireFirebugEffect";
    static constexpr const char* TRAIL_MATERIAL_RESOURCE_PATH = "Dezod/Materials/FireFirebugTrail";
    static constexpr const char* FIREBUG_SPRITE_RESOURCE_PATH = "Dezod/Effects/Fire/FireRing";

    std::vector<std::shared_ptr<Platform::SoundClip>> fireCollisionAudio;  // one of them at each bounce

    FirebugEffectType EffectType() const override { return FirebugEffectType::Fire; }
    // Replaces the whole list. Bounces before this call make no sound.
    void Setup(std::vector<std::shared_ptr<Platform::SoundClip>> clips) { fireCollisionAudio = std::move(clips); }
    void OnStart() override;
    void OnCollisionEnter2D(const Platform::Collision2D&) override;
    COMPONENT(FireFirebugEffect, AbstractFirebugEffect)
};

}  // namespace Game::Dezod
