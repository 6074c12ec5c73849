#pragma once

#include "game/dezod/launcher/FirebugBehaviour.h"
#include "platform/animation/Animator.h"

namespace Game::Dezod {

class FirebugFirework;
class FirebugRecaptureZone;
class LauncherAimAssist;

// The launcher in the scene: it turns, holds at most one firebug, and lets it fly.
class FirebugLauncherBehaviour : public Platform::Component {
public:
    // Degrees, counter-clockwise from straight to the right: 50 upward, and 50 downward.
    static constexpr float MIN_TURRET_ANGLE = 50, MAX_TURRET_ANGLE = 310;

    std::shared_ptr<Platform::Template> firebug;
    Platform::Ref<Platform::Object> turret;
    Platform::Ref<LauncherAimAssist> aimAssist;
    float firebugStartVelocity = 25;              // below 30
    Platform::Ref<Platform::Object> launchPoint;  // where a firebug waits; it flies along its right axis
    Platform::Ref<FirebugRecaptureZone> recaptcherZone;
    Platform::Ref<Platform::Animator> cannonAnimator;  // triggers "Fire" and "Recapture"
    std::shared_ptr<Platform::Template> firebugLaunchEffect;

    // The controller's.
    Platform::Callback<void()> OnFirebugRecaptured, OnFirebugDestroyed, OnFireworkDestroyed;

    float TurretAngle() const;
    void AddTurretAngle(float angle);
    float ClampTurretAngle(float angle, float min, float max) const;

    bool ReadyToFire() const { return (loadedFirebug || recaptcheredFirebug) && !activeFirebug; }
    bool Shoot();  // false without a firebug
    void Reload();
    void Recapture(FirebugBehaviour& caught);

    void SetAimAssistActive(bool active);
    void UpdateAimAssist();
    void DestroyAimAssist();

    void HandleComboStarted();
    void HandleComboEnded();
    void HandleGameOver(const Platform::Callback<void()>& giveBack);  // what flies is collected, not lost
    void Deactivate();

    // Firebugs that end in a firework.
    void ReloadFirework();
    void ShootFirework();

    COMPONENT(FirebugLauncherBehaviour, Platform::Component, firebug, turret, aimAssist, firebugStartVelocity, launchPoint, recaptcherZone,
              cannonAnimator, firebugLaunchEffect)

private:
    FirebugBehaviour& Load();
    void Launch(FirebugBehaviour& flying);
    void CreateFirework();
    void HandleFirebugDestroyed() { OnFirebugDestroyed(); }
    void HandleFireworkDestroyed() { OnFireworkDestroyed(); }

    // At most one of them is there.
    Platform::Ref<FirebugBehaviour> loadedFirebug, recaptcheredFirebug, activeFirebug;
    std::vector<Platform::Ref<FirebugFirework>> fireworks;
};

}  // namespace Game::Dezod
