#include "platform/render/SpriteRenderer.h"

#include <cmath>

#include "platform/scene/RegisterComponent.h"

namespace Platform {

REGISTER_COMPONENT(SpriteRenderer)

// One quad, or one for every repetition; the last ones are cut.
void SpriteRenderer::Rebuild() {
    const Vector2 picture(Sprite->Texture->Width(), Sprite->Texture->Height());
    const Vector2 uvSize = Sprite->Area.Size() / picture, uvMin = Sprite->Area.Min / picture;
    const Vector2 one = Sprite->Area.Size() / Platform::Sprite::PIXELS_PER_UNIT;
    const Vector2 whole = tiled ? size : one;
    constexpr float MOST = 100;  // repetitions along one side
    const glm::ivec2 count = glm::ceil(glm::clamp(whole / one - 0.001f, Vector2(1), Vector2(MOST)));

    mesh.Vertices.clear();
    mesh.Indices.clear();
    for (int y = 0; y < count.y; ++y)
        for (int x = 0; x < count.x; ++x) {
            const Vector2 from = Vector2(x, y) * one, to = glm::min(from + one, whole);
            const auto first = static_cast<std::uint32_t>(mesh.Vertices.size());
            for (const Vector2& corner : {Vector2(0, 0), Vector2(0, 1), Vector2(1, 1), Vector2(1, 0)}) {
                const Vector2 place = glm::mix(from, to, corner);
                Vector2 within = (place - from) / one;
                if (flipX) within.x = 1 - within.x;
                if (flipY) within.y = 1 - within.y;
                mesh.Vertices.push_back({Vector3(place - whole * 0.5f, 0), {0, 0, -1}, uvMin + within * uvSize, {}});
            }
            for (const std::uint32_t corner : {0, 1, 2, 0, 2, 3}) mesh.Indices.push_back(first + corner);
        }
    mesh.Changed();
}

void SpriteRenderer::Collect(const Camera&, std::vector<DrawItem>& items) {
    if (!Sprite) return;
    const Shown now{Sprite.get(), tiled, flipX, flipY, size};
    if (shown != now) {
        Rebuild();
        shown = now;
    }
    DrawItem item = MakeItem(mesh, Look ? *Look.Shared() : Material::Default(Material::Kind::Sprite));
    item.Picture = Sprite->Texture.get();
    item.Tint = color;
    item.Transparent = true;
    items.push_back(item);
}

Bounds SpriteRenderer::WorldBounds() const {
    const Vector2 half = !Sprite ? Vector2(0) : (tiled ? size : Sprite->Area.Size() / Platform::Sprite::PIXELS_PER_UNIT) * 0.5f;
    return Bounds{{-half.x, -half.y, 0}, {half.x, half.y, 0}}.Transformed(Owner().Transform.WorldMatrix());
}

}  // namespace Platform
