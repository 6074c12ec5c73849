#pragma once

#include <vector>

#include "platform/core/Maths.h"
#include "platform/scene/ComponentType.h"

namespace Game {

// Homes in on the spire, and circles it from then on, up and down. The spawner adds it to each firebug.
class SwirlingFirebug : public Platform::Component {
public:
    float targetOrbitalRadius = 0, approximateSpawnZone = 0;  // where it circles; from where inwards it begins to
    float verticalRange = 0;                                  // to both sides
    Platform::Vector3 orbitPoint = {0, 0, 0};

    Platform::Event<> OnJoinedOrbit;

    void OnStart() override;
    void OnFrame() override;
    COMPONENT(SwirlingFirebug, Platform::Component)

private:
    float orbitSpeed = 0, homingSpeed = 0, verticalSpeed = 0;
    float elapsed = 0;
    bool isInOrbit = false;
};

// Lets firebugs come from all sides, one after another. The capsule beside it is the room in which they circle. Its object must be
// neither turned nor scaled.
class FirebugSwirlSpawner : public Platform::Component {
public:
    float spawnDistance = 30;                 // from here, where they appear
    float distanceVariation = 5;              // of that and of each orbit, to both sides
    float emissionInterval = 0.2f;            // seconds
    Platform::Ref<Platform::Object> firebug;  // the one that is copied: with a collider on the layer "Firebug"

    Platform::Event<> OnAllFirebugsArrivedInOrbit;

    void Begin(int bugsToSpawn);
    void Remove(Platform::Object& caught);
    int TotalBugs() const { return totalBugs; }
    const std::vector<Platform::Ref<Platform::Object>>& SpawnedFirebugs() const { return spawnedFirebugs; }

    void OnFrame() override;
    COMPONENT(FirebugSwirlSpawner, Platform::Component, spawnDistance, distanceVariation, emissionInterval, firebug)

private:
    void Emit();
    void HandleFirebugJoinedOrbit();

    int totalBugs = 0, bugsPendingEmission = 0, bugsArrivedInOrbit = 0;
    float nextEmission = 0;
    std::vector<Platform::Ref<Platform::Object>> spawnedFirebugs;
};

}  // namespace Game
