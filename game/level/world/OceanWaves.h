#pragma once

#include "render/Mesh.h"
#include "scene/ComponentType.h"

namespace Platform {
class MeshRenderer;
}

namespace Game {

// Moves the surface of a water: its mesh in waves, and the two textures of its material to and fro.
class OceanWaves : public Platform::Component {
public:
    float WaveHeight = 0.1f;
    float WaveSpeed = 1;     // radians a second
    float WaveModifier = 1;  // radians a unit, along x + z

    // Of the main texture: how far, how fast (radians a second), and from where in the cycle.
    Platform::Vector2 RippleStrengthXZ = {0.1f, 0.1f}, RippleSpeedXZ = {1, 1}, RippleCycleOffset = {0, 0};
    // The same of "_Illum".
    Platform::Vector2 ShimmerStrengthXZ = {0.2f, 0.2f}, ShimmerSpeedXZ = {0.5f, 0.5f}, ShimmerCycleOffset = {0, 0};

    void OnCreated() override;
    void OnFrame() override;

    COMPONENT(OceanWaves, Platform::Component, WaveHeight, WaveSpeed, WaveModifier, RippleStrengthXZ, RippleSpeedXZ, RippleCycleOffset,
              ShimmerStrengthXZ, ShimmerSpeedXZ, ShimmerCycleOffset)

private:
    Platform::Ref<Platform::MeshRenderer> surface;
    std::vector<Platform::Vertex> originalVertices;
};

}  // namespace Game
