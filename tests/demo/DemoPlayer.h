#pragma once

#include "platform/animation/Animator.h"
#include "platform/effects/ParticleSystem.h"
#include "platform/physics/CharacterMover.h"
#include "platform/sound/SoundSource.h"

// A character that runs, jumps and climbs by arrow keys and space. It stands on the avatar, with a mover, a sound source and an animator in
// steps: the animation makes the way, the mover keeps it out of walls, and gravity comes on top.
class DemoPlayer : public Platform::Component {
public:
    bool controlled = true;
    Platform::Ref<Platform::ParticleSystem> dust;
    std::vector<std::shared_ptr<Platform::SoundClip>> steps, jumps, landings, climbs;

    void OnCreated() override;
    void OnStep() override;
    void OnRootMotion(const Platform::RootMotion& motion) override;
    void HandleAnimationEvent(const std::string& event);

    COMPONENT(DemoPlayer, Platform::Component, controlled, dust, steps, jumps, landings, climbs)

private:
    bool In(std::string_view state) const;  // also while it fades in
    bool OnGround() const;
    bool LedgeAhead() const;
    void Jump();
    void Play(const std::vector<std::shared_ptr<Platform::SoundClip>>& clips);

    Platform::Animator* animator = nullptr;
    Platform::CharacterMover* mover = nullptr;
    Platform::Vector3 start = {0, 0, 0};
    float speed = 0;       // units a second
    float direction = 1;   // 1 to the right
    bool flying = false;   // the animation alone carries it: jumps and climbs
    bool pressed = false;  // space, since the last step
};
