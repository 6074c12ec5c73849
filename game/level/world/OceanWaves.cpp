/*
 * Moves a water surface by the clock alone. Each frame works out the vertex heights afresh from
 * the copy taken in OnCreated, so errors do not add up, and then swings two texture offsets of the
 * material.
 */
#include "level/world/OceanWaves.h"

#include <cmath>

#include "render/MeshRenderer.h"
#include "scene/Loop.h"
#include "scene/RegisterComponent.h"

using Platform::Vector2;

namespace Game {

REGISTER_COMPONENT(OceanWaves)

static Vector2 Swing(float time, Vector2 speed, Vector2 offset, Vector2 strength) {
    return {std::sin(time * speed.x + offset.x) * strength.x, std::sin(time * speed.y + offset.y) * strength.y};
}

void OceanWaves::OnCreated() {
    surface = Owner().Get<Platform::MeshRenderer>();
    // Copied before the first frame overwrites the heights.
    originalVertices = surface->Geometry.Own().Vertices;
}

void OceanWaves::OnFrame() {
    const auto time = static_cast<float>(Platform::Time::Now());
    Platform::Mesh& mesh = surface->Geometry.Own();
    for (std::size_t i = 0; i < originalVertices.size(); ++i) {
        const Platform::Vector3 rest = originalVertices[i].Position;
        // Vertices with the same x + z rise together, so the crests run diagonally; the height
        // stays within WaveHeight of rest.
        mesh.Vertices[i].Position.y = rest.y + std::sin(time * WaveSpeed + WaveModifier * (rest.x + rest.z)) * WaveHeight;
    }
    mesh.RecomputeNormals();
    mesh.Changed();
    Platform::Material& material = surface->Look.Own();
    material.TextureOffset = Swing(time, RippleSpeedXZ, RippleCycleOffset, RippleStrengthXZ);
    material.Offsets["_Illum"] = Swing(time, ShimmerSpeedXZ, ShimmerCycleOffset, ShimmerStrengthXZ);
}

}  // namespace Game
