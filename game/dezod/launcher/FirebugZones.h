#pragma once

#include <vector>

#include "game/dezod/rules/LevelEvents.h"
#include "platform/effects/ParticleSystem.h"
#include "platform/scene/ComponentType.h"
#include "platform/sound/SoundClip.h"

// Places that do something to a firebug that comes through. All of them are triggers, and see only firebugs.
namespace Game::Dezod {

class FirebugBehaviour;
class FirebugLauncherBehaviour;

// Catches a firebug that comes back to the launcher.
class FirebugRecaptureZone : public Platform::Component {
public:
    static constexpr float CAPTURE_FIREBUG_DISTANCE_THRESHOLD = 0.1f, CAPTURE_FIREBUG_LERP_DURATION = 0.05f;  // it takes 0.16 s

    Platform::Ref<FirebugLauncherBehaviour> firebugLauncher;
    Platform::Ref<Platform::Object> firebugLauncherShootPoint;

    bool available = true;  // off after a reload or a catch, until a firebug has left the launcher

    void SetActive(bool active) { available = active; }
    void OnTriggerEnter2D(Platform::Collider2D& other) override;
    void OnStep() override;
    COMPONENT(FirebugRecaptureZone, Platform::Component, firebugLauncher, firebugLauncherShootPoint)

private:
    void HookFirebug(FirebugBehaviour& caught);
    void ReelFirebug();
    void CaptcherFirebug(FirebugBehaviour& caught);

    Platform::Ref<FirebugBehaviour> firebug;  // that is being reeled in
    Platform::Vector3 firebugStartPosition = {0, 0, 0};
    float firebugReelTimer = 0;  // seconds
};

// A firebug that leaves this is far enough away to be caught.
class ActivateRecaptureZone : public Platform::Component {
public:
    Platform::Ref<FirebugRecaptureZone> firebugRecaptcherZone;
    void OnTriggerExit2D(Platform::Collider2D& other) override;
    COMPONENT(ActivateRecaptureZone, Platform::Component, firebugRecaptcherZone)
};

// Shows that a firebug is near enough to be drawn in.
class FirebugSuctionZone : public Platform::Component {
public:
    Platform::Ref<Platform::Object> suctionEffect;

    void SetActive(bool active);
    void OnTriggerEnter2D(Platform::Collider2D& other) override;
    COMPONENT(FirebugSuctionZone, Platform::Component, suctionEffect)

private:
    bool available = false;
};

class ActivateSuctionZone : public Platform::Component {
public:
    Platform::Ref<FirebugSuctionZone> firebugSuctionZone;
    void OnTriggerExit2D(Platform::Collider2D& other) override;
    COMPONENT(ActivateSuctionZone, Platform::Component, firebugSuctionZone)
};

// Gives the firebug something to carry, in place of what it carried.
class TriggerFirebugEffect : public Platform::Component {
public:
    FirebugEffectType effect = FirebugEffectType::None;
    std::vector<std::shared_ptr<Platform::SoundClip>> sizzleAudio;

    void AddEffect(FirebugBehaviour& firebug) const;
    void OnTriggerEnter2D(Platform::Collider2D& other) override;
    COMPONENT(TriggerFirebugEffect, Platform::Component, effect, sizzleAudio)
};

// Draws a firebug into its middle, where it is lost.
class Wormhole : public Platform::Component {
public:
    void OnTriggerEnter2D(Platform::Collider2D& other) override;
    void OnStep() override;
    COMPONENT(Wormhole, Platform::Component)

private:
    void HookFirebug(FirebugBehaviour& caught);
    void ReelFirebug();

    Platform::Ref<FirebugBehaviour> firebug;
    float angleDirection = 1;
    float originalScale = 1;
};

// Streams particles into the middle of its object, from its right side.
class DezodSuctionParticles : public Platform::Component {
public:
    static constexpr int ROW_PARTICLES = 10, NUMBER_SECTIONS = 5;
    static constexpr float RADIUS = 1.25f;
    static constexpr float BASE_CYCLE_TIME = 1.5f, CYCLE_TIME_OFFSET_RANGE = 0.5f;  // seconds
    static constexpr float POSITION_OFFSET_RANGE = 2;

    void OnStart() override;
    void OnFrame() override;
    COMPONENT(DezodSuctionParticles, Platform::Component)

private:
    struct ExtendedParticle {
        float LifeTime = BASE_CYCLE_TIME;
        Platform::Vector3 PositionOffset = {0, 0, 0};
    };

    Platform::Ref<Platform::ParticleSystem> partSystem;
    std::vector<Platform::Particle> particles;
    std::vector<ExtendedParticle> allParticles;
    float systemLifeTime = 0;
};

}  // namespace Game::Dezod
