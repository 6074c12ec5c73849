/*
 * Merges many small draw items into few batches. Build takes the visible items in order: those
 * that cannot be merged become a batch of their own that points at their mesh, the others have
 * their vertices moved into world space and appended to one shared array. BatchFor chooses the
 * batch and a piece records the choice. The indices are written last, because only then is the
 * size of each batch known and its pieces can lie side by side.
 */
#include "platform/render/DrawList.h"

#include <algorithm>
#include <limits>

namespace Platform {
namespace {

constexpr std::uint32_t NONE = ~0u;
constexpr std::size_t BATCHES_LOOKED_BACK = 24;
constexpr int PIECES_COMPARED = 256;
constexpr float EVERYWHERE = std::numeric_limits<float>::max();

// FullColor has these two in it already.
bool IsPlainTint(std::string_view name) {
    return name == "_TintColor" || name == "_InputColor";
}

// Such values cannot be baked into vertices, so StateOf makes the material itself part of the
// state, and only items with that same material share a batch.
bool HasNamedValues(const Material& look) {
    return !look.Floats.empty() || !look.Textures.empty() || !look.Offsets.empty() ||
           !std::all_of(look.Colors.begin(), look.Colors.end(), [](const auto& color) { return IsPlainTint(color.first); });
}

DrawList::State StateOf(const DrawItem& item) {
    const Material& look = *item.Look;
    DrawList::State state;
    state.Shader = look.Shader;
    state.Picture = item.Picture ? item.Picture : look.MainTexture.get();
    state.Values = HasNamedValues(look) ? &look : nullptr;
    state.Clips = item.Clips;
    state.Transparent = item.IsTransparent();
    // Scale or offset can push coordinates outside 0 to 1, so such a picture counts as repeating
    // whatever its own wrapping says.
    state.Repeats = state.Picture && (state.Picture->Wrap == Texture::Wrapping::Repeat || look.TextureScale != Vector2(1) ||
                                      look.TextureOffset != Vector2(0));
    return state;
}

bool StaysAlone(const DrawItem& item, std::uint32_t vertices) {
    // The hull of an outline needs its mesh's winding; the sky is no place in the world.
    const Material& look = *item.Look;
    return item.Bones || vertices > DrawList::LARGEST_MERGED || look.Shader == Material::Kind::Outline ||
           look.Shader == Material::Kind::Sky || !look.Textures.empty();  // which are not placed like the main one
}

std::uint8_t Byte(float part) {
    // Adding 0.5 rounds to the nearest: 0.5 becomes 128, not 127.
    return static_cast<std::uint8_t>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f);
}
std::array<std::uint8_t, 4> Bytes(const Color& color) {
    return {Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A)};
}
bool IsWhite(const Color& color) {
    return color.R == 1 && color.G == 1 && color.B == 1 && color.A == 1;
}
std::int8_t SignedByte(float part) {
    // Needs a part from -1 to 1; beyond that the product does not fit the type.
    return static_cast<std::int8_t>(part * 127);
}

}  // namespace

CardVertex CardVertex::Pack(Vector3 position, Vector3 normal, Vector2 uv, const Color& tint) {
    return {position, {SignedByte(normal.x), SignedByte(normal.y), SignedByte(normal.z), 0}, uv, Bytes(tint)};
}

glm::mat3 NormalMatrix(const Matrix4& world) {
    const glm::mat3 axes(world);
    // The cross products are the inverse transpose times the determinant, found without a
    // division, so a scale of 0 does no harm. With x stretched by 2, the normal (1, 1, 0) becomes
    // (1, 2, 0). The length is not kept; Append normalizes.
    const glm::mat3 normals(glm::cross(axes[1], axes[2]), glm::cross(axes[2], axes[0]), glm::cross(axes[0], axes[1]));
    // The dot product is the determinant, which is negative for a mirroring matrix.
    return glm::dot(axes[0], normals[0]) < 0 ? -normals : normals;  // mirrored
}

void DrawList::Build(const std::vector<const DrawItem*>& items, bool flat) {
    Vertices.clear();
    Indices.clear();
    Batches.clear();
    pieces.clear();
    for (const DrawItem* item : items) {
        const Range range = RangeOf(*item);
        if (!range.Part.Count || !item->IsVisible()) continue;
        const State state = StateOf(*item);
        if (StaysAlone(*item, range.Highest - range.Lowest + 1)) {
            Batches.push_back({state, item, range.Part.First, range.Part.Count, NONE});
            continue;
        }
        // Taken before Append lets the array grow. It may wrap around below 0 and comes right when
        // added: with 10 vertices present and a lowest index of 100, index 105 becomes 15.
        const auto shift = static_cast<std::uint32_t>(Vertices.size()) - range.Lowest;
        Rect area = Append(*item, range);
        // BatchFor ignores the area of opaque items. Transparent ones outside a flat picture get
        // one that overlaps everything, so they are not moved ahead of others that look different.
        if (!state.Transparent)
            area = {};
        else if (!flat)
            area = {Vector2(-EVERYWHERE), Vector2(EVERYWHERE)};
        Batch& batch = Batches[BatchFor(state, area)];
        batch.Count += range.Part.Count;
        // Each piece names the one before it in its batch, a chain from the latest to the first
        // that ends with NONE.
        pieces.push_back({item, static_cast<std::uint32_t>(&batch - Batches.data()), batch.LastPiece, shift, area});
        batch.LastPiece = static_cast<std::uint32_t>(pieces.size() - 1);
    }
    WriteIndices();
}

DrawList::Range DrawList::RangeOf(const DrawItem& item) {
    const Mesh& mesh = *item.Geometry;
    Mesh::Part part = item.Part;
    if (!part.Count) part = {0, static_cast<std::uint32_t>(mesh.Indices.size())};
    // From 0 to LARGEST_MERGED is one vertex more than may be merged, so StaysAlone says yes.
    if (mesh.Indices.empty()) return {part, 0, LARGEST_MERGED};      // a StoredMesh, which is drawn alone
    if (mesh.Parts.size() < 2 && part.Count == mesh.Indices.size())  // nearly always, and quickly known
        return {part, 0, static_cast<std::uint32_t>(std::max<std::size_t>(mesh.Vertices.size(), 1) - 1)};
    // A part that uses vertices 40 to 60 of a large mesh has just these 21 copied.
    const auto first = mesh.Indices.begin() + part.First;
    const auto [lowest, highest] = std::minmax_element(first, first + part.Count);
    return {part, *lowest, *highest};
}

// Moves the vertices to their place in the world, and tells the rectangle that they fill there.
Rect DrawList::Append(const DrawItem& item, const Range& range) {
    const Material& look = *item.Look;
    const Color tint = item.FullColor();
    const Matrix4& world = item.World;
    const glm::mat3 axes(world), normals = NormalMatrix(world);
    const bool shaded = Material::IsShaded(look.Shader);
    const Vector2 offset = glm::fract(look.TextureOffset);  // a long-running one would blur the picture
    const auto plainTint = Bytes(tint);                     // of most vertices, which have no colour of their own
    // Starts inside out, so that the first vertex sets both corners.
    Rect area{Vector2(EVERYWHERE), Vector2(-EVERYWHERE)};
    const std::size_t first = Vertices.size();
    Vertices.resize(first + range.Highest - range.Lowest + 1);
    CardVertex* out = Vertices.data() + first;
    for (std::uint32_t i = range.Lowest; i <= range.Highest; ++i) {
        const Vertex& vertex = item.Geometry->Vertices[i];
        const Vector3 place = axes * vertex.Position + Vector3(world[3]);
        out->Position = place;
        out->UV = vertex.UV * look.TextureScale + offset;
        out->Tint = IsWhite(vertex.Tint) ? plainTint : Bytes(vertex.Tint * tint);
        out->Normal = {};
        if (shaded) {
            const Vector3 normal = normals * vertex.Normal;
            // A normal of length 0 stays 0 instead of becoming NaN.
            const float length = glm::dot(normal, normal), unit = length > 0 ? glm::inversesqrt(length) : 0;
            out->Normal = {SignedByte(normal.x * unit), SignedByte(normal.y * unit), SignedByte(normal.z * unit), 0};
        }
        ++out;
        area.Min = glm::min(area.Min, Vector2(place));
        area.Max = glm::max(area.Max, Vector2(place));
    }
    return area;
}

// The latest batch that looks alike, unless something lies between that this one must cover; else a new one.
std::uint32_t DrawList::BatchFor(const State& state, const Rect& area) {
    // Counts across all batches looked at. When it runs out, piece is not NONE, which is taken for
    // an overlap and leads to a new batch.
    int compared = 0;
    const std::size_t stop = Batches.size() - std::min(Batches.size(), BATCHES_LOOKED_BACK);
    for (std::size_t i = Batches.size(); i-- > stop;) {
        const Batch& batch = Batches[i];
        // Overlap within the same batch doesn't matter, as its pieces are drawn in the order they
        // came.
        if (!batch.Alone && batch.Look == state) return static_cast<std::uint32_t>(i);
        if (!state.Transparent) continue;
        // A transparent item may not slip behind these: their pieces, if they have any, carry no
        // usable area to compare.
        if (batch.Alone || !batch.Look.Transparent) break;
        std::uint32_t piece = batch.LastPiece;
        while (piece != NONE && !pieces[piece].Area.Overlaps(area) && ++compared < PIECES_COMPARED) piece = pieces[piece].Previous;
        if (piece != NONE) break;
    }
    Batches.push_back({state, nullptr, 0, 0, NONE});
    return static_cast<std::uint32_t>(Batches.size() - 1);
}

void DrawList::WriteIndices() {
    std::uint32_t total = 0;
    for (Batch& batch : Batches)
        if (!batch.Alone) {
            batch.First = total;
            total += batch.Count;
            // From here on it is the place to write at and grows back to its old value below.
            // Counts of 6 and 3 give the starts 0 and 6 and a total of 9.
            batch.Count = 0;
        }
    Indices.resize(total);
    for (const Piece& piece : pieces) {
        Batch& batch = Batches[piece.Batch];
        const Mesh& mesh = *piece.Item->Geometry;
        const Mesh::Part part = piece.Item->Part.Count ? piece.Item->Part : Mesh::Part{0, static_cast<std::uint32_t>(mesh.Indices.size())};
        std::uint32_t* out = Indices.data() + batch.First + batch.Count;
        for (std::uint32_t i = 0; i < part.Count; ++i) out[i] = mesh.Indices[part.First + i] + piece.Shift;
        batch.Count += part.Count;
    }
}

}  // namespace Platform
