#pragma once

#include <boost/describe/enum.hpp>

#include "engine/ui/tween/AnimationSequence.h"
#include "game/dezod/pegs/PegBehaviour.h"

// What a peg shows of its state, and of a hit.
namespace Game::Dezod {

class ObjectiveEventDispatcher;

// Orange while the peg is one of those to hit.
class PegObjectiveSwitcher : public Platform::Component {
public:
    std::shared_ptr<Platform::Sprite> objectiveSprite;

    void SetAsObjective();
    void RemoveObjective();
    void OnCreated() override;
    COMPONENT(PegObjectiveSwitcher, Platform::Component, objectiveSprite)

private:
    Platform::Ref<PegBehaviour> peg;
    std::shared_ptr<Platform::Sprite> originalSprite;
};

// A more damaged picture after each lost life.
class PegSpriteSwitcher : public Platform::Component {
public:
    std::vector<std::shared_ptr<Platform::Sprite>> sprites;  // the most damaged one first

    const std::shared_ptr<Platform::Sprite>& CurrentSprite() const { return sprites[spritesIndex]; }
    void DecreaseState() { SetIndex(spritesIndex - 1); }
    void IncreaseState() { SetIndex(spritesIndex + 1); }
    void SetIndex(int index);
    void OnCreated() override;
    COMPONENT(PegSpriteSwitcher, Platform::Component, sprites)

private:
    Platform::Ref<PegBehaviour> peg;
    int spritesIndex = 0;  // their number: the peg's own picture
};

// Something short where the firebug hits, turned away from the peg.
class PegCollisionEffect : public Platform::Component {
public:
    std::shared_ptr<Platform::Template> collisionEffect;
    float destroyDuration = 0.5f;  // seconds

    void OnCollisionEnter2D(const Platform::Collision2D& collision) override;
    COMPONENT(PegCollisionEffect, Platform::Component, collisionEffect, destroyDuration)
};

// Bounces or shakes when the firebug hits. The bounce is made for pegs of about size 1.
class PegCollisionAnimationEffect : public Platform::Component {
public:
    enum class AnimationType { Bounce, Shake };
    BOOST_DESCRIBE_NESTED_ENUM(AnimationType, Bounce, Shake)

    AnimationType animationType = AnimationType::Bounce;

    void PlayAnimation();
    void OnStart() override;
    void OnStep() override;
    void OnCollisionEnter2D(const Platform::Collision2D& collision) override;
    COMPONENT(PegCollisionAnimationEffect, Platform::Component, animationType)

private:
    void CreateBounce();
    void CreateShake();

    std::shared_ptr<Engine::AnimationSequence> collisionAnimation;
};

// So near! The peg above this trigger starts when a firebug passes without touching it.
class PegNearMiss : public Platform::Component {
public:
    void OnCreated() override;
    void OnStep() override;
    void OnTriggerEnter2D(Platform::Collider2D& other) override;
    void OnTriggerExit2D(Platform::Collider2D& other) override;
    COMPONENT(PegNearMiss, Platform::Component)

private:
    Platform::Ref<PegBehaviour> peg;
    bool touched = false;  // since the firebug came near
    std::shared_ptr<Engine::AnimationSequence> start;
};

}  // namespace Game::Dezod
