#include "platform/render/ClosedBody.h"

#include <bit>

namespace Platform {
namespace {

std::uint64_t Mixed(std::uint64_t value) {
    value = (value ^ (value >> 30)) * 0xBF58476D1CE4E5B9u;
    value = (value ^ (value >> 27)) * 0x94D049BB133111EBu;
    return value ^ (value >> 31);
}

// Corners at one place are one, whatever colours and directions they have.
std::uint64_t KeyOf(const Vector3& place) {
    std::uint64_t key = 0;
    for (int axis = 0; axis < 3; ++axis) key = Mixed(key + std::bit_cast<std::uint32_t>(place[axis] + 0.0f) + 1);  // -0 is 0
    return key;
}

}  // namespace

// In a closed body, each edge is run along as often one way as the other: then the sum is 0. The shine of a round corner may lean so far
// over a sliver of a triangle that it seems turned round.
bool IsClosedBody(const Mesh& mesh) {
    constexpr float SLIVERS = 0.003f;  // of the surface
    const std::size_t corners = mesh.Parts.empty() ? mesh.Indices.size() : mesh.Parts[0].Count;
    std::uint64_t openEdges = 0;
    float volume = 0, surface = 0, turnedRound = 0;
    for (std::size_t i = 0; i + 2 < corners; i += 3) {
        const Vertex* const triangle[] = {&mesh.Vertices[mesh.Indices[i]], &mesh.Vertices[mesh.Indices[i + 1]],
                                          &mesh.Vertices[mesh.Indices[i + 2]]};
        const Vector3 front = glm::cross(triangle[1]->Position - triangle[0]->Position, triangle[2]->Position - triangle[0]->Position);
        const float size = glm::length(front);
        surface += size;
        if (glm::dot(front, triangle[0]->Normal + triangle[1]->Normal + triangle[2]->Normal) < 0) turnedRound += size;
        volume += glm::dot(front, triangle[0]->Position);
        for (int k = 0; k < 3; ++k) {
            const std::uint64_t from = KeyOf(triangle[k]->Position), to = KeyOf(triangle[(k + 1) % 3]->Position);
            openEdges += Mixed(from + 3 * to) - Mixed(to + 3 * from);
        }
    }
    return openEdges == 0 && volume > 0 && turnedRound <= SLIVERS * surface;
}

}  // namespace Platform
