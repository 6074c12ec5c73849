/*
 * Draws an image as one quad, nine slices or a grid of tiles. Draw chooses the sprite and calls
 * Use before any quad is added, then hands over to DrawSliced or DrawTiles. Every quad passes
 * through AddLeftPart, which cuts it at the right edge of the filled part.
 */
#include "platform/screen/Image.h"

#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/scene/RegisterComponent.h"
#include "platform/screen/CanvasPainter.h"

namespace Platform {

REGISTER_COMPONENT(Image)

namespace {

constexpr int MOST_TILES = 64;  // along an axis; smaller tiles are enlarged

Rect Fitted(const Rect& room, Vector2 shape) {
    // The smaller ratio lets both sides fit: a 50 by 50 shape in a room of 200 by 100 is doubled
    // to 100 by 100.
    const Vector2 size = shape * std::min(room.Size().x / shape.x, room.Size().y / shape.y);
    return {room.Centre() - size * 0.5f, room.Centre() + size * 0.5f};
}

// Adds the part of a quad that lies left of `end`.
void AddLeftPart(CanvasPainter& painter, Rect place, Rect uv, float end) {
    // Dropping quads without width also keeps the division below from dividing by zero.
    if (place.Min.x >= end || place.Size().x <= 0 || place.Size().y <= 0) return;
    if (place.Max.x > end) {
        // The picture is cut, not squeezed: a quad from 0 to 10 with its end at 4 keeps 40% of its
        // width in the texture.
        uv.Max.x = uv.Min.x + uv.Size().x * (end - place.Min.x) / place.Size().x;
        place.Max.x = end;
    }
    painter.AddQuad(place, uv);
}

Rect UVOf(const Sprite& sprite) {
    const Vector2 whole(sprite.Texture->Width(), sprite.Texture->Height());
    return {sprite.Area.Min / whole, sprite.Area.Max / whole};
}

}  // namespace

void Image::Draw(CanvasPainter& painter) {
    const std::shared_ptr<Platform::Sprite>& sprite = painter.PictureInstead() ? painter.PictureInstead() : Sprite;
    Rect room = Owner().Rect()->LocalRect();
    painter.Use(material.Shared(), sprite ? sprite->Texture : nullptr);
    // A fill of 0.25 on a width of 200 ends 50 from the left; at 0 nothing is drawn.
    if (!sprite) return AddLeftPart(painter, room, {{0, 0}, {1, 1}}, room.Min.x + room.Size().x * std::min(fillAmount, 1.0f));

    // Done before the end is worked out, so the fill is measured along the fitted picture and not
    // the whole rectangle.
    if (preserveAspect) room = Fitted(room, sprite->Area.Size());
    if (tiled) return DrawTiles(painter, *sprite, room);
    DrawSliced(painter, *sprite, room);
}

void Image::DrawSliced(CanvasPainter& painter, const Platform::Sprite& sprite, const Rect& room) {
    const float end = room.Min.x + room.Size().x * std::min(fillAmount, 1.0f);
    const Rect uv = UVOf(sprite);
    if (sprite.Border == Vector4(0)) return AddLeftPart(painter, room, uv, end);

    // Borders that don't fit shrink together.
    const Vector2 low(sprite.Border.x, sprite.Border.y), high(sprite.Border.z, sprite.Border.w);
    // The lower bound avoids a division by zero on an axis without borders.
    const Vector2 both = glm::max((low + high) * unitsPerPixel, Vector2(1e-6f));
    // Borders of 30 and 30 in a width of 40 shrink by 2/3 to 20 each, leaving the middle no width.
    // One factor serves both axes, so corners keep their shape.
    const float scale = unitsPerPixel * std::min({1.0f, room.Size().x / both.x, room.Size().y / both.y});
    // Not scaled: a shrunken border still shows its whole part of the texture.
    const Vector2 inLow = uv.Size() * low / sprite.Area.Size(), inHigh = uv.Size() * high / sprite.Area.Size();
    const Vector2 places[] = {room.Min, room.Min + low * scale, room.Max - high * scale, room.Max};
    const Vector2 uvs[] = {uv.Min, uv.Min + inLow, uv.Max - inHigh, uv.Max};
    for (int y = 0; y < 3; ++y)
        for (int x = 0; x < 3; ++x)
            AddLeftPart(painter, {{places[x].x, places[y].y}, {places[x + 1].x, places[y + 1].y}},
                        {{uvs[x].x, uvs[y].y}, {uvs[x + 1].x, uvs[y + 1].y}}, end);
}

void Image::DrawTiles(CanvasPainter& painter, const Platform::Sprite& sprite, const Rect& room) {
    const float end = room.Min.x + room.Size().x * std::min(fillAmount, 1.0f);
    const Rect uv = UVOf(sprite);
    // Tiles 10 wide in a room of 6400 grow to 100, which bounds the number of quads.
    const Vector2 tile = glm::max(sprite.Area.Size() * unitsPerPixel, room.Size() / static_cast<float>(MOST_TILES));
    for (float y = room.Min.y; y < room.Max.y; y += tile.y)
        for (float x = room.Min.x; x < end; x += tile.x) {
            // The top row shows only the lower part of the picture: with 4 left for a tile of 10,
            // the lowest 40%. The right side is cut by AddLeftPart.
            const float part = std::min(1.0f, (room.Max.y - y) / tile.y);
            AddLeftPart(painter, {{x, y}, {x + tile.x, y + tile.y * part}}, {uv.Min, {uv.Max.x, uv.Min.y + uv.Size().y * part}}, end);
        }
}

}  // namespace Platform
