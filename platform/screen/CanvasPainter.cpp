/*
 * Turns one canvas's tree into a mesh of quads and a list of batches, all in the canvas's own
 * space. Paint sets up the walk, Visit goes down the tree, Draw works out colour and place, and
 * each graphic calls back Use and then AddQuad. The look, tint, element and corner members belong
 * to the element being drawn and are overwritten by the next. AppendTo then makes draw items from
 * the batches of the last Paint.
 */
#include "platform/screen/CanvasPainter.h"

#include <cstring>

#include "platform/scene/Object.h"
#include "platform/scene/RectTransform.h"
#include "platform/screen/Canvas.h"
#include "platform/screen/Graphic.h"
#include "platform/screen/OpacityGroup.h"

namespace Platform {
namespace {

// Whether a mask hides an element. Texts may reach out of their rectangle, so it counts three times as wide and high.
bool IsHiddenBy(const Clip& clip, const RectTransform& rect) {
    const Rect own = rect.LocalRect();
    const Matrix4 toMask = clip.WorldToMask * rect.Owner().Transform.WorldMatrix();
    Rect reach{Vector2(std::numeric_limits<float>::max()), Vector2(std::numeric_limits<float>::lowest())};
    // The parts reach one full size beyond each side: from 0 to 10, the corners lie at -10 and 20.
    // The box around them is taken in the mask's space, so a turned element may be kept although
    // it misses the mask.
    for (const Vector2& part : {Vector2(-1, -1), Vector2(-1, 2), Vector2(2, 2), Vector2(2, -1)}) {
        const Vector2 corner(toMask * Vector4(own.Min + own.Size() * part, 0, 1));
        reach = {glm::min(reach.Min, corner), glm::max(reach.Max, corner)};
    }
    return !reach.Overlaps(clip.Area);
}

Color AtMostOne(const Color& color) {
    return {std::min(color.R, 1.0f), std::min(color.G, 1.0f), std::min(color.B, 1.0f), std::min(color.A, 1.0f)};
}

}  // namespace

void CanvasPainter::Paint(Object& canvas) {
    vertices.clear();
    batches.clear();
    const Matrix4& place = canvas.Transform.WorldMatrix();
    // Such a matrix can't be inverted. The batches are already empty, so AppendTo adds nothing,
    // though the mesh keeps its former content.
    if (std::abs(glm::determinant(place)) < 1e-20f) return;  // flat: nothing to see
    toCanvas = glm::inverse(place);
    root = &canvas;
    // The walk starts at the canvas and never meets the groups above it, so their opacity is put
    // in here.
    Visit(canvas, Brush{canvas.Parent() ? OpacityGroup::AlphaAbove(*canvas.Parent()) : 1});
    FinishMesh();
}

void CanvasPainter::Visit(Object& object, const Brush& brush) {
    if (!object.Shown()) return;
    // The root passes whatever its canvas says; other canvases that are drawn apart are skipped
    // with all below them.
    if (const Canvas* canvas = object.Get<Canvas>(); canvas && &object != root && !canvas->IsDrawnInside()) return;

    look.Own = look.Below = brush;
    look.Picture = nullptr;
    look.Echoes.clear();
    for (Component* component : object.Components())
        if (auto* part = As<ScreenPart>(component); part && part->Running()) part->Prepare(look);
    // Copied because visiting a child overwrites look. For the same reason the element draws
    // itself before its children are visited.
    const Brush below = look.Below;
    for (Component* component : object.Components())
        if (auto* graphic = As<Graphic>(component); graphic && graphic->Running()) Draw(*graphic);
    for (Object* child : object.Children()) Visit(*child, below);
}

void CanvasPainter::Draw(Graphic& graphic) {
    const Brush& brush = look.Own;
    Color color = AtMostOne(graphic.color) * AtMostOne(graphic.RendererColor) * brush.Tint;
    color.A *= brush.Opacity;
    if (color.A <= 0) return;
    for (const Clip* clip : brush.Clips)
        if (clip && IsHiddenBy(*clip, *graphic.Owner().Rect())) return;

    element = toCanvas * graphic.Owner().Transform.WorldMatrix();
    // Echoes come first so that they lie beneath. They fade with the element: 0.5 on an element of
    // 0.5 gives 0.25.
    for (const ElementLook::Echo& echo : look.Echoes) DrawAt(graphic, echo.Offset, echo.Tint.WithAlpha(echo.Tint.A * color.A));
    DrawAt(graphic, {0, 0}, color);
}

void CanvasPainter::DrawAt(Graphic& graphic, Vector2 offset, const Color& color) {
    tint = color;
    // The echo's offset turns and scales with the element, while that of the brush is added in
    // canvas units.
    corner = Vector3(element * Vector4(offset, 0, 1)) + Vector3(look.Own.Offset, 0);
    graphic.Draw(*this);
}

void CanvasPainter::Use(const std::shared_ptr<Material>& material, const std::shared_ptr<Texture>& picture) {
    if (!batches.empty()) {
        const Batch& last = batches.back();
        // Only the last batch may grow; joining an earlier one would change the order of drawing.
        if (last.Material == material && last.Picture == picture && last.Clips == look.Own.Clips) return;
    }
    // Four vertices make six indices, so after 8 vertices the new batch starts at index 12.
    batches.push_back({{static_cast<std::uint32_t>(vertices.size() / 4 * 6), 0}, material, picture, look.Own.Clips});
}

void CanvasPainter::AddQuad(const Rect& place, const Rect& uv) {
    const Vector3 right(element[0]), up(element[1]);
    const Vector3 low = corner + up * place.Min.y, high = corner + up * place.Max.y;
    const Vector3 left = right * place.Min.x, far = right * place.Max.x;
    const Vector3 normal(0, 0, -1);
    vertices.push_back({low + left, normal, uv.Min, tint});
    vertices.push_back({high + left, normal, {uv.Min.x, uv.Max.y}, tint});
    vertices.push_back({high + far, normal, uv.Max, tint});
    vertices.push_back({low + far, normal, {uv.Max.x, uv.Min.y}, tint});
    // Needs a call of Use before the first quad, as there is no batch to count in otherwise.
    batches.back().Part.Count += 6;
}

// Most screens look the same as in the last frame: then the graphics card keeps what it has.
void CanvasPainter::FinishMesh() {
    static_assert(sizeof(Vertex) == 12 * sizeof(float), "nothing but numbers, so their bytes can be compared");
    const std::size_t bytes = vertices.size() * sizeof(Vertex);
    const bool asLong = vertices.size() == mesh.Vertices.size();
    if (asLong && (bytes == 0 || std::memcmp(vertices.data(), mesh.Vertices.data(), bytes) == 0)) return;
    // The old buffer comes back as vertices, so the next Paint can fill its memory again.
    std::swap(vertices, mesh.Vertices);
    const std::size_t quads = mesh.Vertices.size() / 4;
    // Indices depend on nothing but the quad's number, so those already there stay valid; quad 1
    // gives 4, 5, 6, 4, 6, 7.
    for (auto quad = static_cast<std::uint32_t>(mesh.Indices.size() / 6); quad < quads; ++quad)
        for (const std::uint32_t index : {0, 1, 2, 0, 2, 3}) mesh.Indices.push_back(quad * 4 + index);
    mesh.Indices.resize(quads * 6);
    mesh.Changed();
}

void CanvasPainter::AppendTo(std::vector<DrawItem>& items, const DrawItem& common) const {
    for (const Batch& batch : batches) {
        if (batch.Part.Count == 0) continue;
        DrawItem item = common;
        // The item only points to the mesh, which the next Paint may change.
        item.Geometry = &mesh;
        item.Part = batch.Part;
        item.Look = batch.Material ? batch.Material.get() : &Material::Default(Material::Kind::UI);
        item.Picture = batch.Picture.get();
        item.Clips = batch.Clips;
        item.Transparent = true;
        items.push_back(item);
    }
}

}  // namespace Platform
