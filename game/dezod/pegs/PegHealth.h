#pragma once

#include "game/dezod/rules/LevelEvents.h"
#include "platform/core/Event.h"
#include "platform/scene/ComponentType.h"
#include "platform/scene/SceneFile.h"

namespace Game::Dezod {

class PegBehaviour;

// The lives of a peg that can be destroyed. Each hit costs one; after the last one it waits for its end in the combo.
class PegHealth : public Platform::Component {
public:
    static constexpr const char* DEAD_LAYER_ID = "Locked";

    FirebugEffectType requiredEffect = FirebugEffectType::None;  // only firebugs that carry this count
    int lives = 1;
    int delay = 0;                                    // whole seconds without a hit that end the combo, if this one was the last
    std::shared_ptr<Platform::Template> deathEffect;  // stays where the peg was
    bool hideOnDeath = false;                         // not with an animation that gives the peg its size back

    int MaxLifePoints = 0;
    Platform::Callback<void(PegHealth&, float)> QueueDeath;
    Platform::Event<> OnHealthDecreased;
    Platform::Event<> OnDeath;   // the last life is lost
    Platform::Event<> OnKilled;  // its time in the combo is over

    int LifePoints() const { return lives; }
    bool IsAlive() const { return lives > 0; }
    void DecreaseHealth();
    void Kill(float killDelay);

    void OnCreated() override;
    void OnCollisionEnter2D(const Platform::Collision2D& collision) override;
    COMPONENT(PegHealth, Platform::Component, requiredEffect, lives, delay, deathEffect, hideOnDeath)

private:
    void OnQueueDeath();

    Platform::Ref<PegBehaviour> pegBehaviour;  // may be none
};

}  // namespace Game::Dezod
