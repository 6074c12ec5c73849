#include "platform/render/GroundShadow.h"

#include "platform/physics/FindSolid.h"
#include "platform/scene/RegisterComponent.h"

namespace Platform {
namespace {

constexpr float FEET = 0.3f;           // the ray starts this far above them: on a slope they sink in a little
constexpr float ABOVE_GROUND = 0.02f;  // so that the ground does not swallow it

std::shared_ptr<Texture> MakeDisc() {
    constexpr int SIZE = 64;
    Pixels pixels{SIZE, SIZE, std::vector<std::uint8_t>(SIZE * SIZE * 4)};
    for (int i = 0; i < SIZE * SIZE; ++i) {
        const Vector2 place = (Vector2(i % SIZE, i / SIZE) + 0.5f) / float(SIZE) * 2.0f - 1.0f;
        pixels.Bytes[i * 4 + 3] = static_cast<std::uint8_t>(255 * (1 - glm::smoothstep(0.55f, 0.97f, glm::length(place))));
    }
    return std::make_shared<Texture>(std::move(pixels));
}

}  // namespace

REGISTER_COMPONENT(GroundShadow)

void GroundShadow::OnLate() {
    height = 0;
    slope = {0, 1, 0};
    falls = anyGround;
    if (anyGround) return;
    const RayHit ground = FindSolid(Owner().Transform.Position() + Vector3(0, FEET, 0), {0, -1, 0}, FEET + reach);
    falls = bool(ground);
    if (!falls) return;
    height = Owner().Transform.Position().y - ground.Point.y;
    slope = ground.Normal;
}

void GroundShadow::Collect(const Camera&, std::vector<DrawItem>& items) {
    static const std::shared_ptr<Texture> DISC = MakeDisc();
    static const std::shared_ptr<Mesh> QUAD = Mesh::Quad({2, 2});
    if (!falls) return;
    const float away = std::clamp(height / reach, 0.0f, 1.0f), size = radius * (1 - 0.4f * away);
    const Vector3 right = glm::normalize(glm::cross(slope, Vector3(0, 0, 1))), forward = glm::cross(right, slope);
    DrawItem item = MakeItem(*QUAD, Material::Default(Material::Kind::Sprite));
    item.World = {Vector4(right * size, 0), Vector4(forward * size, 0), Vector4(slope, 0),
                  Vector4(Owner().Transform.Position() - Vector3(0, height, 0) + slope * ABOVE_GROUND, 1)};
    item.Picture = DISC.get();
    item.Tint = {0, 0, 0, strength * (1 - away)};
    items.push_back(item);
}

Bounds GroundShadow::WorldBounds() const {
    const Vector3 ground = Owner().Transform.Position() - Vector3(0, height, 0);
    return {ground - radius, ground + radius};
}

}  // namespace Platform
