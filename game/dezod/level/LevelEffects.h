#pragma once

#include "engine/ui/tween/AnimationSequence.h"
#include "platform/effects/ParticleSystem.h"
#include "platform/render/SpriteRenderer.h"
#include "platform/scene/SceneFile.h"

// What happens in a level when a firebug passes or something ends. All of it moves in the fixed steps, and stands while the game is paused.
namespace Game::Dezod {

// Blown away by the first firebug that flies through.
class Cloud : public Platform::Component {
public:
    Platform::Ref<Platform::ParticleSystem> cloud, cloudDisperse;

    void DisperseCloud();
    void OnTriggerEnter2D(Platform::Collider2D& other) override;
    COMPONENT(Cloud, Platform::Component, cloud, cloudDisperse)

private:
    bool triggered = false;
};

// Flashes when a firebug flies through, mirrored for one that comes from the right.
class FireRingExplosion : public Platform::Component {
public:
    std::shared_ptr<Platform::Template> effect;

    void OnTriggerEnter2D(Platform::Collider2D& other) override;
    void OnStep() override;
    COMPONENT(FireRingExplosion, Platform::Component, effect)

private:
    void CreateEffect(float dotProduct);
    std::shared_ptr<Engine::AnimationSequence> fadeSpriteAnimation;
};

// The "+1" of a freed firebug.
class FreeBallCollectionEffect : public Platform::Component {
public:
    Platform::Ref<Platform::SpriteRenderer> plusOneSprite;  // rises along z: its parent is tilted

    void OnCreated() override;
    void OnStep() override;
    COMPONENT(FreeBallCollectionEffect, Platform::Component, plusOneSprite)

private:
    std::shared_ptr<Engine::ParallelAnimationSequence> parallelAnimation;
};

// Pieces that fly apart.
class MasqueDeathExplosion : public Platform::Component {
public:
    std::vector<Platform::Ref<Platform::SpriteRenderer>> spriteRenderers;

    void OnCreated() override;
    void OnStep() override;
    COMPONENT(MasqueDeathExplosion, Platform::Component, spriteRenderers)

private:
    void CreateandAddAnimationSequence(Platform::SpriteRenderer& piece);
    std::vector<Engine::AnimationPointer> animationSequences;
};

// The firebug that hits it is lost.
class ObjectDestroyFirebug : public Platform::Component {
public:
    std::shared_ptr<Platform::Template> effect;

    void OnCollisionEnter2D(const Platform::Collision2D& collision) override;
    COMPONENT(ObjectDestroyFirebug, Platform::Component, effect)
};

}  // namespace Game::Dezod
