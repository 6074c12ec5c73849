#include "game/map/spire/FirebugSwirlSpawner.h"

#include "platform/core/Random.h"
#include "platform/physics/CapsuleCollider.h"
#include "platform/scene/Loop.h"
#include "platform/scene/Object.h"
#include "platform/scene/RegisterComponent.h"

namespace Game {

using Platform::Vector3;

REGISTER_COMPONENT(SwirlingFirebug)
REGISTER_COMPONENT(FirebugSwirlSpawner)

namespace {

constexpr float MIN_ORBIT_SPEED = 90, MAX_ORBIT_SPEED = 180;     // degrees per second
constexpr float MIN_HOMING_SPEED = 35, MAX_HOMING_SPEED = 55;    // units per second
constexpr float MIN_VERTICAL_SPEED = 1, MAX_VERTICAL_SPEED = 2;  // radians per second of the swing
constexpr float MIN_ORBIT = 2;                                   // a smaller one would be flown over, never joined

float Between(float from, float to) {
    return Platform::Random::Get().Range(from, to);
}

}  // namespace

// --- One firebug ---

void SwirlingFirebug::OnStart() {
    orbitSpeed = Between(MIN_ORBIT_SPEED, MAX_ORBIT_SPEED);
    homingSpeed = Between(MIN_HOMING_SPEED, MAX_HOMING_SPEED);
    verticalSpeed = Between(MIN_VERTICAL_SPEED, MAX_VERTICAL_SPEED);
}

void SwirlingFirebug::OnFrame() {
    const float dt = Platform::Time::Delta();
    elapsed += dt;
    Platform::Transform& transform = Owner().Transform;
    const auto toSpire = [&] { return (orbitPoint - transform.Position()) * Vector3(1, 0, 1); };

    const float distance = glm::length(toSpire());
    const auto square = [](float value) { return value * value; };
    const float zone = std::max(square(approximateSpawnZone) - square(targetOrbitalRadius), 1e-3f);
    const float share = 1 - std::clamp((square(distance) - square(targetOrbitalRadius)) / zone, 0.0f, 1.0f);
    transform.TurnAround(orbitPoint, {0, 1, 0}, share * dt * orbitSpeed);

    Vector3 place = transform.LocalPosition();
    if (distance >= targetOrbitalRadius) {
        constexpr float JUST_INSIDE = 0.01f;
        place += toSpire() / distance * std::min(homingSpeed * dt, distance - targetOrbitalRadius + JUST_INSIDE);
    } else if (!std::exchange(isInOrbit, true)) {
        OnJoinedOrbit.Raise();
    }
    place.y = std::sin(elapsed * verticalSpeed) * verticalRange;
    transform.SetLocalPosition(place);
    transform.SetRotation({1, 0, 0, 0});
}

// --- All of them ---

void FirebugSwirlSpawner::Begin(int bugsToSpawn) {
    totalBugs = bugsPendingEmission = bugsToSpawn;
    bugsArrivedInOrbit = 0;
    nextEmission = emissionInterval;
    firebug->SetActive(false);
}

void FirebugSwirlSpawner::OnFrame() {
    if (bugsPendingEmission == 0) return;
    nextEmission -= Platform::Time::Delta();
    if (nextEmission > 0) return;
    nextEmission = emissionInterval;
    --bugsPendingEmission;
    Emit();
}

void FirebugSwirlSpawner::Emit() {
    constexpr float SIZE = 2;
    const Vector3 middle = Owner().Transform.Position();
    Platform::Object& made = firebug->Clone(&Owner());
    made.Transform.SetLocalScale(Vector3(SIZE));
    made.Transform.SetLocalPosition({spawnDistance + Between(-distanceVariation, distanceVariation), 0, 0});
    made.Transform.TurnAround(middle, {0, 1, 0}, static_cast<float>(Platform::Random::Get().Between(0, 360)));

    const auto* room = Owner().Get<Platform::CapsuleCollider>();
    auto& swirl = made.Add<SwirlingFirebug>();
    swirl.targetOrbitalRadius = std::max(room->Radius + Between(-distanceVariation, distanceVariation), MIN_ORBIT);
    swirl.verticalRange = room->Height / 2;
    swirl.approximateSpawnZone = spawnDistance;
    swirl.orbitPoint = middle;
    swirl.OnJoinedOrbit += Platform::Bind<&FirebugSwirlSpawner::HandleFirebugJoinedOrbit>(this);
    spawnedFirebugs.emplace_back(&made);
    made.SetActive(true);
}

void FirebugSwirlSpawner::HandleFirebugJoinedOrbit() {
    if (++bugsArrivedInOrbit == totalBugs) OnAllFirebugsArrivedInOrbit.Raise();
}

void FirebugSwirlSpawner::Remove(Platform::Object& caught) {
    if (std::erase(spawnedFirebugs, Platform::Ref<Platform::Object>(&caught))) caught.Destroy();
}

}  // namespace Game
