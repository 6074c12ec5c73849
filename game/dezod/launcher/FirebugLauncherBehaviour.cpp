#include "game/dezod/launcher/FirebugLauncherBehaviour.h"

#include "game/dezod/launcher/FirebugFirework.h"
#include "game/dezod/launcher/FirebugZones.h"
#include "game/dezod/launcher/LauncherAimAssist.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(FirebugLauncherBehaviour)

// --- Aiming ---

float FirebugLauncherBehaviour::TurretAngle() const {
    const float angle = std::fmod(turret->Transform.Euler().z, 360.0f);
    return angle < 0 ? angle + 360 : angle;
}

void FirebugLauncherBehaviour::AddTurretAngle(float angle) {
    turret->Transform.Turn(turret->Transform.Forward(), angle);
    turret->Transform.SetEuler({0, 0, ClampTurretAngle(TurretAngle(), MIN_TURRET_ANGLE, MAX_TURRET_ANGLE)});
    UpdateAimAssist();
}

float FirebugLauncherBehaviour::ClampTurretAngle(float angle, float min, float max) const {
    if (angle <= min || angle >= max) return angle;
    return TurretAngle() > 0 && TurretAngle() < 180 ? min : max;
}

void FirebugLauncherBehaviour::SetAimAssistActive(bool active) {
    aimAssist->Active(active);
}
void FirebugLauncherBehaviour::UpdateAimAssist() {
    if (aimAssist->IsActive) aimAssist->GenerateAimAssist();
}
void FirebugLauncherBehaviour::DestroyAimAssist() {
    aimAssist->End();
}

// --- One firebug after another ---

void FirebugLauncherBehaviour::Reload() {
    recaptcherZone->available = false;
    SetAimAssistActive(true);
    UpdateAimAssist();
    Load();
}

FirebugBehaviour& FirebugLauncherBehaviour::Load() {
    Object& fresh = firebug->Root().CloneAt(launchPoint->Transform.Position());
    loadedFirebug = fresh.Get<FirebugBehaviour>();
    fresh.SetParent(launchPoint.Get());
    return *loadedFirebug;
}

bool FirebugLauncherBehaviour::Shoot() {
    if (!loadedFirebug && !recaptcheredFirebug) return false;
    if (loadedFirebug) {
        activeFirebug = std::exchange(loadedFirebug, {});
        activeFirebug->OnLost += Bind<&FirebugLauncherBehaviour::HandleFirebugDestroyed>(this);
    } else {
        activeFirebug = std::exchange(recaptcheredFirebug, {});  // its end is listened to since its first flight
    }
    Launch(*activeFirebug);
    cannonAnimator->SetTrigger("Fire");
    firebugLaunchEffect->Instantiate(launchPoint.Get()).DestroyAfter(1);
    return true;
}

void FirebugLauncherBehaviour::Launch(FirebugBehaviour& flying) {
    flying.Owner().SetParent(nullptr);
    flying.Owner().Transform.SetEuler({0, 0, 0});
    flying.ResetRotation();
    flying.SetDirection(launchPoint->Transform.Right());
    flying.AddVelocity(firebugStartVelocity);
    SetAimAssistActive(false);
}

void FirebugLauncherBehaviour::Recapture(FirebugBehaviour& caught) {
    recaptcherZone->available = false;
    caught.Deactivate();
    SetAimAssistActive(true);
    UpdateAimAssist();
    activeFirebug = nullptr;
    recaptcheredFirebug = &caught;
    caught.Owner().SetParent(launchPoint.Get());
    caught.Owner().Transform.SetPosition(launchPoint->Transform.Position());
    OnFirebugRecaptured();
    cannonAnimator->SetTrigger("Recapture");
}

// --- What the game tells ---

void FirebugLauncherBehaviour::HandleComboStarted() {
    if (activeFirebug) activeFirebug->HandleComboStarted();
}
void FirebugLauncherBehaviour::HandleComboEnded() {
    if (activeFirebug) activeFirebug->HandleComboEnded();
}

void FirebugLauncherBehaviour::HandleGameOver(const Callback<void()>& giveBack) {
    if (activeFirebug && activeFirebug->IsAlive) {
        activeFirebug->Collect();
        giveBack();
    }
    DestroyAimAssist();
}

void FirebugLauncherBehaviour::Deactivate() {
    if (activeFirebug) activeFirebug->SelfDestruct();
    for (const Ref<FirebugFirework>& firework : std::exchange(fireworks, {}))
        if (firework) firework->Owner().Destroy();
}

// --- Fireworks ---

void FirebugLauncherBehaviour::ReloadFirework() {
    if (activeFirebug) {
        activeFirebug->OnLost -= Bind<&FirebugLauncherBehaviour::HandleFirebugDestroyed>(this);
    } else if (!loadedFirebug) {
        Load();
    }
    recaptcherZone->available = false;
    SetAimAssistActive(false);
}

void FirebugLauncherBehaviour::ShootFirework() {
    if (!activeFirebug) activeFirebug = std::exchange(loadedFirebug, {});
    activeFirebug->OnLost += Bind<&FirebugLauncherBehaviour::HandleFireworkDestroyed>(this);
    Launch(*activeFirebug);
    CreateFirework();
    activeFirebug = nullptr;
}

void FirebugLauncherBehaviour::CreateFirework() {
    constexpr float SECONDS = 1.5f;
    auto& firework = Object::Make("Firework", &activeFirebug->Owner()).Add<FirebugFirework>();
    firework.firebug = activeFirebug;
    firework.Light(SECONDS);
    fireworks.emplace_back(&firework);
}

}  // namespace Game::Dezod
