#include "game/dezod/launcher/FirebugZones.h"

#include <cmath>
#include <numbers>

#include "engine/ui/tween/Ease.h"
#include "game/dezod/launcher/FirebugBehaviour.h"
#include "game/dezod/launcher/FirebugEffects.h"
#include "game/dezod/launcher/FirebugLauncherBehaviour.h"
#include "platform/core/Random.h"
#include "platform/scene/Loop.h"
#include "platform/scene/RegisterComponent.h"

using namespace Platform;

namespace Game::Dezod {

REGISTER_COMPONENT(FirebugRecaptureZone)
REGISTER_COMPONENT(ActivateRecaptureZone)
REGISTER_COMPONENT(FirebugSuctionZone)
REGISTER_COMPONENT(ActivateSuctionZone)
REGISTER_COMPONENT(TriggerFirebugEffect)
REGISTER_COMPONENT(Wormhole)
REGISTER_COMPONENT(DezodSuctionParticles)

static constexpr float PI = std::numbers::pi_v<float>;

// --- Back into the launcher ---

void FirebugRecaptureZone::OnTriggerEnter2D(Collider2D& other) {
    if (FirebugBehaviour* found = FirebugOf(other); found && available) HookFirebug(*found);
}

void FirebugRecaptureZone::HookFirebug(FirebugBehaviour& caught) {
    firebugReelTimer = 0;
    firebug = &caught;
    firebugStartPosition = caught.Owner().Transform.Position();
    caught.Deactivate();
}

void FirebugRecaptureZone::OnStep() {
    if (firebug) ReelFirebug();
}

void FirebugRecaptureZone::ReelFirebug() {
    firebugReelTimer += Loop::STEP;
    const float fraction = std::sin(firebugReelTimer * PI * CAPTURE_FIREBUG_DISTANCE_THRESHOLD) / CAPTURE_FIREBUG_LERP_DURATION;
    const Vector3 target = firebugLauncherShootPoint->Transform.Position();
    firebug->Owner().Transform.SetPosition(Maths::Lerp(firebugStartPosition, target, fraction));
    if (fraction >= 1) CaptcherFirebug(*firebug);
}

void FirebugRecaptureZone::CaptcherFirebug(FirebugBehaviour& caught) {
    firebug = nullptr;
    firebugLauncher->Recapture(caught);
}

void ActivateRecaptureZone::OnTriggerExit2D(Collider2D& other) {
    if (FirebugOf(other)) firebugRecaptcherZone->available = true;
}

// --- Suction ---

void FirebugSuctionZone::OnTriggerEnter2D(Collider2D& other) {
    if (FirebugOf(other) && available) suctionEffect->SetActive(true);
}

void FirebugSuctionZone::SetActive(bool active) {
    available = active;
    if (!active) suctionEffect->SetActive(false);
}

void ActivateSuctionZone::OnTriggerExit2D(Collider2D& other) {
    if (FirebugOf(other)) firebugSuctionZone->SetActive(true);
}

// --- Something to carry ---

void TriggerFirebugEffect::OnTriggerEnter2D(Collider2D& other) {
    FirebugBehaviour* firebug = FirebugOf(other);
    if (!firebug) return;
    if (auto* carried = firebug->Owner().Get<AbstractFirebugEffect>()) carried->RemoveEffect();
    AddEffect(*firebug);
}

void TriggerFirebugEffect::AddEffect(FirebugBehaviour& firebug) const {
    if (effect == FirebugEffectType::Fire) firebug.Owner().Add<FireFirebugEffect>().Setup(sizzleAudio);
}

// --- Wormholes ---

void Wormhole::OnTriggerEnter2D(Collider2D& other) {
    if (FirebugBehaviour* found = FirebugOf(other)) HookFirebug(*found);
}

void Wormhole::HookFirebug(FirebugBehaviour& caught) {
    firebug = &caught;
    originalScale = caught.Owner().Transform.LocalScale().x;
    const Vector3 way = caught.Direction();
    angleDirection = way.y < 0 && way.x > 0 ? 1 : -1;
    caught.Deactivate();
}

void Wormhole::OnStep() {
    if (firebug) ReelFirebug();
}

void Wormhole::ReelFirebug() {
    constexpr float FULL_SIZE_DISTANCE = 0.75f, SLOWEST = 0.02f, FASTEST = 0.15f;  // units, and units a step
    Transform& moved = firebug->Owner().Transform;
    const Vector3 centre = Owner().Transform.Position();
    const Vector3 way = moved.Position() - centre;
    const float distance = glm::length(way);
    if (distance <= SLOWEST) return firebug->SelfDestruct();  // else nobody would get the next one
    const float far = distance / FULL_SIZE_DISTANCE;
    moved.SetPosition(moved.Position() - way / distance * Maths::Lerp(SLOWEST, FASTEST, far));
    moved.TurnAround(centre, {0, 0, 1}, Maths::Lerp(5, 10, Engine::Ease::BoingTo(1 - far)) * angleDirection);
    moved.SetLocalScale(Vector3(Maths::Lerp(0.01f, originalScale, far)));
}

// --- What the suction looks like ---

void DezodSuctionParticles::OnStart() {
    partSystem = Owner().Get<ParticleSystem>();
    const int count = ROW_PARTICLES * NUMBER_SECTIONS;
    partSystem->Emit(count);
    particles.resize(count);
    allParticles.resize(partSystem->Read(particles));
    Random& random = Random::Get();
    for (ExtendedParticle& particle : allParticles) {
        const float x = random.Range(-POSITION_OFFSET_RANGE, POSITION_OFFSET_RANGE);
        const float y = random.Range(-POSITION_OFFSET_RANGE, POSITION_OFFSET_RANGE);
        particle.LifeTime = BASE_CYCLE_TIME + random.Range(-CYCLE_TIME_OFFSET_RANGE, CYCLE_TIME_OFFSET_RANGE);
        particle.PositionOffset = {x, y, 0};
    }
}

void DezodSuctionParticles::OnFrame() {
    systemLifeTime += Time::Delta();
    const Transform& transform = Owner().Transform;
    const Vector3 centre = transform.Position(), right = transform.Right(), up = transform.Up();
    const float objectAngle = std::atan2(right.y, right.x);
    for (std::size_t i = 0; i < allParticles.size(); ++i) {
        const auto& [lifeTime, offset] = allParticles[i];
        Particle& particle = particles[i];
        const float left = 1 - std::fmod(systemLifeTime, lifeTime) / lifeTime;
        const float angle = static_cast<float>(i % ROW_PARTICLES) / ROW_PARTICLES * 0.7f * PI - 0.35f * PI + objectAngle;
        const Vector3 way(std::cos(angle), std::sin(angle), 0);
        particle.Color = particle.StartColor.WithAlpha(1 - left);
        particle.Position = centre + (right + way) * (left * RADIUS);
        particle.Axis = transform.Forward();
        const Vector3 turned = glm::normalize((offset + way) * left - particle.Position);
        particle.Rotation = glm::degrees(std::acos(std::clamp(glm::dot(up, turned), -1.0f, 1.0f)));
    }
    partSystem->Write(particles);
}

}  // namespace Game::Dezod
